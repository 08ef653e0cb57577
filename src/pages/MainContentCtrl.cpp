/*
 * Subscribes one handler to the notification name of each type in the tab table. When one arrives,
 * the type is recovered from that name, since the payload carries only the tab's key.
 */
#include "pages/MainContentCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "pages/ContentHost.h"
#include "pages/ContentPopDic.h"
#include "pages/ShowContentEvent.h"

MainContentCtrl::MainContentCtrl() {
    for (const auto& [type, row] : ContentPopDic::KEY_MAP_DIC())
        GameDispatcher::addNotify(ShowContentEvent::nameOf(type), {this, &MainContentCtrl::onShowContent});
}

void MainContentCtrl::onShowContent(const Event& event) {
    // A key of 0 or less becomes `noKey`; while no host is provided, the request is dropped.
    const int key = event.data.toInt();
    if (ContentHost* host = ContentHost::provider())
        host->setContentType(ShowContentEvent::getType(event.type), key > 0 ? key : ContentPopDic::noKey);
}
