/*
 * Stores the mode, then requests the picker page, which is shown when the notification for its
 * page key arrives.
 */
#include "heroes/picker/YLSelectCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/picker/YLSelectView.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"

YLSelectCtrl::YLSelectCtrl() : page(PopKey::YINGLING_SELECT, {.answersTab = false}) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::YINGLING_SELECT), {this, &YLSelectCtrl::showPage});
}

void YLSelectCtrl::openPicker(int mode) {
    // The mode has to be set before the page is requested, since `showPage` and the page read it
    // from the manager.
    YLSelectManager::getInstance().setTYPE(mode);
    ShowContentEvent::send(ContentType::TYPE_YLSL, PopKey::YINGLING_SELECT);
}

void YLSelectCtrl::showPage() {
    if (YLSelectManager::getInstance().TYPE() == YLSelectInstance::MERC_SELECT_MATE)
        YLMateMgr::getInstance()._mainpageBlick = false;
    page.show();
}
