/*
 * Connects the home page with the notifications and the server. A preset takes a detour: the
 * record 1562 is stored in MainpageMrg, and UPDATE_ZHENGRONG then tells the view to read it there.
 * Dots and titles go straight to the view.
 */
#include "home/mainpage/MainpageCtrl.h"

#include "battle/run/MinorController.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "home/mainpage/MainpageMrg.h"
#include "home/mainpage/MainpageView.h"
#include "home/mainpage/team/ZhengRongSelectView.h"
#include "net/CustomSocket.h"
#include "net/records/mainpage.h"
#include "pages/MainpageEvent.h"

MainpageCtrl::MainpageCtrl() : page(PopKey::UI_MAIN_PAGE, {.life = PageLife::kept, .answersTab = false}) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::UI_MAIN_PAGE), {this, &MainpageCtrl::showPage});
    GameDispatcher::addNotify(MainpageEvent::MAINPAGE_NEW_TIP_STATUS_CHANGE, {this, &MainpageCtrl::onIconDot});
    GameDispatcher::addNotify(MainpageEvent::ZHENG_RONG_SELCT, {this, [this] { chooser->toggle(); }});
    _Socket.addCmdListener(4801, {this, &MainpageCtrl::onNewTitle});
    _Socket.addCmdListener(1562, {this, &MainpageCtrl::onPreset});
}

void MainpageCtrl::toGetZhengRong() {
    send(1562, CCMD1562{});
}

void MainpageCtrl::toSelectZhengRong(int zhengrongId) {
    // The id travels as an Int8, so it has to fit into that range.
    send(1563, CCMD1563{Int8(zhengrongId)});
}

void MainpageCtrl::disposeViewResource() {
    page.dispose();
}

void MainpageCtrl::showPage() {
    MinorController::getInstance().setFree();
    page.show();
}

void MainpageCtrl::onIconDot(Event& event) {
    const auto* dot = event.data.find<IconDot>();
    // Nothing is stored here: a dot that comes before the page has been made is dropped, and so is
    // a new title below.
    if (dot && page.get())
        page.get()->setNewTip(dot->type, dot->show);
}

void MainpageCtrl::onNewTitle() {
    if (MainpageView* view = page.get())
        view->setTitleBoxVisble();
}

void MainpageCtrl::onPreset(const SCMD1562& record) {
    // Stored before the notification goes out, because the view reads the value from MainpageMrg
    // when it hears of it.
    MainpageMrg::getInstance().currentZhengrong = record.a_zhengrongId.value;
    GameDispatcher::sendNotify(MainpageEvent::UPDATE_ZHENGRONG);
}
