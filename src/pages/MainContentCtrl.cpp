#include "pages/MainContentCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "engine/base/singleton.h"
#include "pages/ContentHost.h"
#include "pages/ContentPopDic.h"
#include "pages/ShowContentEvent.h"

namespace {

Ref<MainContentCtrl>& instance() {
    static auto& held = forever(new Ref<MainContentCtrl>);
    return held;
}

} // namespace

MainContentCtrl& MainContentCtrl::getInstance() {
    if (!instance())
        instance() = make<MainContentCtrl>();
    return *instance();
}

void MainContentCtrl::init() {
    MGController::init();
    for (const auto& [type, row] : ContentPopDic::KEY_MAP_DIC())
        GameDispatcher::addNotify(ShowContentEvent::nameOf(type), {this, &MainContentCtrl::onShowContent});
}

void MainContentCtrl::disposeStatic() {
    dropHandlers();
    instance().reset();
}

void MainContentCtrl::onShowContent(const Event& event) {
    const int key = event.data.toInt();
    if (ContentHost* host = ContentHost::provider())
        host->setContentType(ShowContentEvent::getType(event.type), key > 0 ? key : ContentPopDic::noKey);
}
