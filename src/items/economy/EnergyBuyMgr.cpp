/*
 * Asks the server for an energy offer with 2502, turns the answer into a question for the player
 * and sends 2503 if the player agrees. Two flags steer this: `notEnoughEnergy` makes the next
 * offer speak of an action that fell short, and `isOfferShown` keeps a second question from
 * opening over the first.
 */
#include "items/economy/EnergyBuyMgr.h"

#include "core/log/SLOG.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "net/CustomSocket.h"
#include "pages/rechargeQuestion.h"
#include "ui/modal/Alert.h"
#include "vip/VipManager.h"

namespace {

constexpr int energyPerPurchaseValue = 112;

const std::string& text(int id) {
    return LanguageConfig::Get(id);
}

std::string energyPerPurchase() {
    return EntryMgr::getInstance().getSysValue(energyPerPurchaseValue).value_or("");
}

// These texts name the amount as "100", whatever it is today.
std::string withAmount(std::string words) {
    // Only the first "100" is replaced: with an amount of 120, it becomes "120". Words without it
    // come back unchanged.
    constexpr std::string_view written = "100";
    if (const auto at = words.find(written); at != words.npos)
        words.replace(at, written.size(), energyPerPurchase());
    return words;
}

// At VIP level 3 with 2 further purchases, the text names level 4 and the number 2. With none to
// gain, it names the level alone.
std::string noPurchasesLeftText(int furtherPurchases) {
    const std::string nextVipLevel = std::to_string(VipManager::getInstance().vipLev() + 1);
    if (furtherPurchases == 0)
        return text(1145) + nextVipLevel + text(1146);
    return text(1147) + nextVipLevel + text(1148) + std::to_string(furtherPurchases) + text(1149);
}

} // namespace

EnergyBuyMgr::EnergyBuyMgr() : _Socket(CustomSocket::getInstance()) {
    _Socket.addCmdListener(2503, {this, &EnergyBuyMgr::onBought});
}

void EnergyBuyMgr::TryBuyEnergy() {
    // A request of the player's own follows no failed action, so the answer must be worded by its
    // result type.
    notEnoughEnergy = false;
    _Socket.sendMessage(2502);
}

void EnergyBuyMgr::offerDiamonds() {
    notEnoughEnergy = false;
    offerRecharge();
}

void EnergyBuyMgr::onOffer(const SCMD2502& offer) {
    const std::string cost = std::to_string(offer.d_Cost);
    // The flag goes before the server's result: while it is set, the purchase is offered whatever
    // that result says.
    if (notEnoughEnergy)
        return offerPurchase(text(1153) + cost + withAmount(text(1154)));

    switch (offer.a_ResultType.value) {
    case SCMD2502::RESULT_NO_DIAMOND: return offerRecharge();
    case SCMD2502::RESULT_HAS_ENERGY:
        return offerPurchase(text(1141) + cost + LanguageConfig::substitute(1142, energyPerPurchase()));
    case SCMD2502::RESULT_NO_ENERGY: return offerPurchase(text(1143) + cost + withAmount(text(1144)));
    case SCMD2502::RESULT_NO_TIME_CAN_CHARGE:
        return offerRecharge(noPurchasesLeftText(offer.c_AddedTime.value), 1150, 1151);
    // The one result that offers nothing, only a message.
    case SCMD2502::RESULT_NO_TIME_NO_CHARGE: Alert::show(text(1152));
    }
}

void EnergyBuyMgr::onBought() {
    SLOG::DEBUG("购买体力成功");
}

void EnergyBuyMgr::offerPurchase(const std::string& question) {
    // The exchange tests and sets the flag in one step. An offer that comes while a question is
    // open is dropped, not queued.
    if (std::exchange(isOfferShown, true))
        return;
    Alert::show(
        question,
        {.flags = Alert::OK | Alert::CANCEL, .modal = true, .closeHandler = {this, &EnergyBuyMgr::onPurchaseAnswer}});
}

void EnergyBuyMgr::onPurchaseAnswer(const CloseEvent& answer) {
    // Cleared before the answer is looked at, so that a refusal also lets the next offer through.
    isOfferShown = false;
    if (answer.detail != Alert::OK)
        return;
    // Dropped only on a purchase; after a refusal, the next offer is still worded for the action
    // that fell short.
    notEnoughEnergy = false;
    _Socket.sendMessage(2503);
}
