/*
 * Shows the help layout over a veil and closes by notification: a tap on "_close" sends
 * AUTO_BATTLE_CLOSE, which the window listens for itself, so the same notification from elsewhere
 * closes it too.
 */
#include "growth/advance/YLAdvanceInfoView.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

namespace {

constexpr std::uint32_t dimmer = 0x77000000;

} // namespace

void YLAdvanceInfoView::init() {
    PopWindow::init();
    setUp({.layout = "yingling/yingling_jinjie_info.ui", .layer = PopLayer::tips, .veil = dimmer});
}

void YLAdvanceInfoView::onInitView() {
    bindTouchEvent("_close", {this, [] { GameDispatcher::sendNotify(XMLEventDefine::AUTO_BATTLE_CLOSE); }});
}

void YLAdvanceInfoView::listen(Listening& on) {
    on.notification(XMLEventDefine::AUTO_BATTLE_CLOSE, {this, &YLAdvanceInfoView::close});
}
