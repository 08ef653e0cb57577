/*
 * Adds to the requests page a button that sends the `SHOW_HJYB` notice and a clock in a label;
 * both overrides run the base's version first.
 */
#include "social/chat/ChatHelpView.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/GuildEvent.h"
#include "core/tables/LanguageConfig.h"

namespace {

constexpr int callText = 1326;

} // namespace

void ChatHelpView::onInitView() {
    RequestsPage::onInitView();
    setText("_N_btn_callhelp", LanguageConfig::Get(callText));
    bindTouchEvent("_N_btn_callhelp", {this, [] { GameDispatcher::sendNotify(GuildEvent::SHOW_HJYB); }});
}

void ChatHelpView::listen(Listening& on) {
    RequestsPage::listen(on);
    untilNextCall.show(t("_N_label_time"), on);
}
