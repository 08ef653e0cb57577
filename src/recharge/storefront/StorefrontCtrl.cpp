/*
 * Answers the recharge tab with one of two pages, chosen by the channel, and holds the slots of
 * the overseas payment pages. The constructor ties each slot to its key and takes over the tab's
 * event; showCZView then does the choosing each time the event arrives.
 */
#include "recharge/storefront/StorefrontCtrl.h"

#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "recharge/overseas/IngameChargeView.h"
#include "recharge/overseas/PCChargeView.h"
#include "recharge/overseas/PriceChargeView.h"
#include "recharge/overseas/chooserViews.h"
#include "recharge/storefront/CZView.h"

// tiers and platforms share one key, so both are told not to answer the tab themselves;
// showCZView, registered below for that same key, shows just one of them.
StorefrontCtrl::StorefrontCtrl()
    : tiers(PopKey::UI_WELFARE_CZ, {.answersTab = false}), platforms(PopKey::UI_WELFARE_CZ, {.answersTab = false}),
      pcTopUp(PopKey::PDOVREL_RECHARGE_PC), cardEntry(PopKey::PDOVREL_RECHARGE_INGAME),
      prices(PopKey::PDOVREL_RECHARGE_PRICE_LIST), payMethods(PopKey::PDOVREL_RECHARGE_PAY_METHOD) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::UI_WELFARE_CZ), {this, &StorefrontCtrl::showCZView});
}

bool StorefrontCtrl::hasChannelButton() {
    const int channel = ChannelFolders::PLATFORM_NAME;
    return channel == PlatformName::PLATFORM_KESTRUNE || channel == PlatformName::PLATFORM_KESTRUNEOL;
}

void StorefrontCtrl::showCZView() {
    if (ChannelFolders::PLATFORM_NAME == PlatformName::PLATFORM_DOVREL)
        platforms.show();
    else
        tiers.show();
}
