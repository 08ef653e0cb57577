/*
 * Binds the four screens to their pop keys and answers two notifications. One toggles the hero
 * bag; the other compares the model's latest news with what was last announced for the role, and
 * passes only a difference on to the home page.
 */
#include "growth/materials/YLCailiaoCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "growth/bag/YLBagMainView.h"
#include "growth/materials/YLChipView.h"
#include "growth/materials/YLDecomposeView.h"
#include "growth/materials/YLEquipView.h"
#include "growth/materials/YLStuffView.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "items/bag/ItemEvent.h"
#include "items/materials/YLCailiaoMgr.h"

YLCailiaoCtrl::YLCailiaoCtrl()
    : decompose(PopKey::YINGLING_DECOMPOSE), fragments(PopKey::YINGLING_CHIP), materials(PopKey::YINGLING_STUFF),
      equipment(PopKey::YINGLING_EQUIP) {
    GameDispatcher::addNotify(YLCommonEvent::MERC_SHOW_BAG, {this, &YLCailiaoCtrl::toggleBag});
    GameDispatcher::addNotify(ItemEvent::ITEM_CHANGE, {this, &YLCailiaoCtrl::onItemsChanged});
}

void YLCailiaoCtrl::toggleBag() {
    YLShengJiMrg::getInstance().TYPE = YLShengJiMrg::LEVEL_UP;
    bag->toggle();
}

// The home page stays up beneath the bag, so it doesn't count again by itself.
void YLCailiaoCtrl::onItemsChanged() {
    const int news = YLCailiaoMgr::getInstance().get_new();
    // The exchange stores the new number as it compares: after 2, another 2 is silent, while 3 or
    // 0 sends one notification.
    if (std::exchange<int>(announcedNews, news) != news)
        GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
}
