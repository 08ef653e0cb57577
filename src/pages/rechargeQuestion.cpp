/*
 * Compares a price with the player's diamonds or gold and, when they fall short, puts up a modal
 * question whose agreement opens the page to get more. The checks don't wait for the answer: false
 * means that this purchase is over, and nothing here resumes it after a recharge.
 */
#include "pages/rechargeQuestion.h"

#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "core/log/SLOG.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int tooFewDiamondsText = 1138, rechargeText = 1139, laterText = 1140;
constexpr int tooLittleGoldText = 1202, brewText = 1203;

} // namespace

void openStorefront() {
    ShowContentEvent::send(ContentType::TYPE_5, PopKey::UI_WELFARE_CZ);
    SLOG::DEBUG("前往充值");
}

void offerRecharge() {
    offerRecharge(LanguageConfig::Get(tooFewDiamondsText), rechargeText, laterText);
}

void offerRecharge(std::string_view question, int okText, int cancelText) {
    Alert::show(question,
                {.flags = Alert::OK | Alert::CANCEL,
                 .modal = true,
                 .para = {.OKLabel = LanguageConfig::Get(okText), .CancelLabel = LanguageConfig::Get(cancelText)},
                 .agreed = &openStorefront});
}

// An exact amount is enough: 100 diamonds pass for a price of 100, and a price of 101 brings the
// question.
bool hasDiamondsOrAsks(std::int64_t price) {
    if (AccountInfo::diamond >= price)
        return true;
    offerRecharge();
    return false;
}

void offerAlchemy() {
    Alert::show(LanguageConfig::Get(tooLittleGoldText),
                {.flags = Alert::YES | Alert::CANCEL,
                 .modal = true,
                 .para = {.YesLabel = LanguageConfig::Get(brewText)},
                 .agreed = {nullptr, [] { ShowContentEvent::send(ContentType::TYPE_LIANJI); }}});
}

bool hasGoldOrAsks(std::int64_t price) {
    if (AccountInfo::money >= price)
        return true;
    offerAlchemy();
    return false;
}
