/*
 * Toggles the parcel window on its interface event as long as there are parcels. With none left it
 * closes the window and sends MAINPAGE_OPEN_CHANGE instead.
 */
#include "welfare/box/WelfareBoxCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/box/WelfareBoxView.h"

WelfareBoxCtrl::WelfareBoxCtrl() {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::WELFARE_BOX), {this, &WelfareBoxCtrl::toggle});
}

void WelfareBoxCtrl::toggle() {
    if (!WelfareBoxManager::getInstance().isEmpty())
        return window->toggle();
    window.close();
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
}
