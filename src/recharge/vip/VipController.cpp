/*
 * Reacts to changes of the VIP level and guards the purchase of a pack. The constructor registers
 * for the model's events, which lead to a congratulation, a refresh of the activity hints or the
 * contact form. offerPack checks that the pack can be bought, asks with the price in the question,
 * and has the price checked again once the player agrees.
 */
#include "recharge/vip/VipController.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "recharge/vip/VIPView.h"
#include "recharge/vip/VipMemberView.h"
#include "recharge/vip/VipRewardListView.h"
#include "recharge/vip/vipRules.h"
#include "tips/ifUnchanged.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"
#include "vip/VipManager.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int newLevelText = 866, lookText = 867;
constexpr int buyQuestionStart = 839, buyQuestionEnd = 840, notReachedText = 1359;

void congratulate() {
    Alert::show(LanguageConfig::Get(newLevelText),
                {.flags = Alert::YES | Alert::CANCEL,
                 .para = {.YesLabel = LanguageConfig::Get(lookText)},
                 .agreed = {nullptr, [] { GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::VIP)); }}});
}

// Nothing for one that the player can't buy.
std::optional<std::string> packPrice(int level) {
    const VipManager& vip = VipManager::getInstance();
    const SCMDVIPAWARD* pack = vip.getVipAwardsById(level);
    if (!pack || !vipRules::mayBuy(*pack, vip.vipLev()))
        return std::nullopt;
    return vipRules::priceText(pack->b_price,
                               WelfareManager::getInstance().getHDValue(VipController::PACK_PRICE_FACTOR));
}

} // namespace

VipController::VipController() : screen(PopKey::VIP) {
    VipManager::getInstance();
    GameDispatcher::addNotify(MGEvents::EVENT_VIP_LEV_CHANGE, {this, [] { congratulate(); }});
    GameDispatcher::addNotify(MGEvents::EVENT_VIP_CHANGE,
                              {this, [] { WelfareManager::getInstance().refreshHDTips(); }});
    GameDispatcher::addNotify(MGEvents::EVENT_VIP_MEMBER_RECORD, {this, [this] { contactForm.open(); }});
}

void VipController::disposeViewResource() {
    packList.dispose();
    screen.dispose();
    contactForm.dispose();
}

void VipController::offerPack(int level) {
    // Kept as a function and not as a text, so that the price can be worked out afresh when the
    // answer comes.
    const auto price = [level] { return packPrice(level); };
    if (!price())
        return warn(notReachedText);
    const Handler<> buy{this, [level] { VipManager::getInstance().buyPack(level); }};
    Alert::show(LanguageConfig::Get(buyQuestionStart) + *price() + LanguageConfig::Get(buyQuestionEnd),
                {.flags = Alert::YES | Alert::CANCEL,
                 .modal = true,
                 .agreed = ifUnchanged(price, buy, {this, [this, level] { offerPack(level); }})});
}
