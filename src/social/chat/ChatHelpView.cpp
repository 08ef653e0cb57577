#include "social/chat/ChatHelpView.h"

#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "guild/GuildManager.h"

namespace {

constexpr int callText = 1326, waitText = 1628, readyText = 1629;

} // namespace

void ChatHelpView::onInitView() {
    RequestsPage::onInitView();
    setText("_N_btn_callhelp", LanguageConfig::Get(callText));
    bindTouchEvent("_N_btn_callhelp", {this, [] { GameDispatcher::sendNotify(GuildEvent::SHOW_HJYB); }});
}

void ChatHelpView::listen(Listening& on) {
    RequestsPage::listen(on);
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &ChatHelpView::showCallTime});
}

void ChatHelpView::onActive() {
    RequestsPage::onActive();
    showCallTime();
}

void ChatHelpView::showCallTime() {
    const std::optional<SCMD1100>& membership = GuildManager::getInstance().helpInfo();
    if (!membership)
        return;
    const Ref<TextField> label = t("_N_label_time");
    const bool waits = membership->h_callTime > TimeMgr::getInstance().serverTimeSec();
    label->setColor(waits ? Color::COLOR_RED : Color::COLOR_GREEN);
    if (waits) {
        untilNextCall.start(label, membership->h_callTime,
                            {.wording = [](const std::string& left) { return LanguageConfig::Get(waitText) + left; },
                             .ended = {this, &ChatHelpView::showCallTime}});
    } else {
        untilNextCall.stop();
        label->setText(LanguageConfig::Get(readyText));
    }
}
