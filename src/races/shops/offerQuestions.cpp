/*
 * Puts the questions before a purchase or a replacement, and hands `agreed` on to be run on the
 * player's consent.
 */
#include "races/shops/offerQuestions.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "races/shops/SmShopVO.h"
#include "tips/question.h"
#include "tips/warn.h"

namespace {

constexpr int tooFewDiamondsText = 811, replaceText = 1712;
constexpr int replacementFee = 164; // a system value

} // namespace

void offerQuestions::askToBuy(const SmShopVO& offer, const Handler<>& agreed) {
    // Owning exactly the price is enough. With less, the return comes before the question, so
    // `agreed` is never handed on.
    if (EconomyManager::getInstance().economy().diamond < offer.price)
        return warn(tooFewDiamondsText);
    constexpr int okText = 395, cancelText = 396;
    askWide(LanguageConfig::phrase("确认花费{0}钻石购买{1}", offer.price, offer.name), okText, cancelText, agreed);
}

void offerQuestions::askToReplace(const Handler<>& agreed) {
    constexpr int okText = 723, cancelText = 724;
    // The fee is looked up each time the question is put, so the text names the value then in the
    // system table.
    askWide(LanguageConfig::substitute(replaceText, EntryMgr::getInstance().getSysInt(replacementFee)), okText,
            cancelText, agreed);
}
