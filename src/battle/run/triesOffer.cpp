/*
 * Shows one box that offers more tries at the price last told by the server, or warns with the
 * refusal's own words while no offer is known. Agreeing sends the purchase for the refused copy
 * and then asks for the next price.
 */
#include "battle/run/triesOffer.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/StageRequests.h"
#include "core/tables/LanguageConfig.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "tips/ifUnchanged.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int triesCommand = 2013, buyTriesCommand = 2014;

bool isOpen = false;

// Reads the offer afresh on each call, which lets `ifUnchanged` notice a price that has moved
// while the box was up.
std::optional<int> price() {
    const auto& offer = MSSceneManger::getInstance().buyInfo();
    return offer ? std::optional(offer->a_diamond) : std::nullopt;
}

std::string question(const SCMD2013& offer) {
    const auto text = &LanguageConfig::Get;
    return text(1256) + std::to_string(offer.a_diamond) + text(338) + text(838) + offer.b_add_tiems.toString() +
           text(337) + "?";
}

} // namespace

void offerTries(const SCMD9002& refusal) {
    if (isOpen)
        return;
    const auto& offer = MSSceneManger::getInstance().buyInfo();
    if (!offer)
        return warn(refusal.b_Content);
    // The copy is captured when the box opens, so a later refusal cannot change which copy the
    // purchase is for.
    const auto buy = [copyId = StageRequests::refusedCopy()] {
        CustomSocket::getInstance().sendMessage(buyTriesCommand, copyId);
        CustomSocket::getInstance().sendMessage(triesCommand); // with the next price
    };
    Alert::show(question(*offer),
                {.flags = Alert::YES | Alert::CANCEL,
                 .modal = true,
                 .para = {.YesLabel = LanguageConfig::Get(838)},
                 .agreed = ifUnchanged(&price, {nullptr, buy}, {nullptr, [refusal] { offerTries(refusal); }}),
                 .closeHandler = {nullptr, [] { isOpen = false; }}});
    isOpen = true;
}
