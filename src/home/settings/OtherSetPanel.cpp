/*
 * Fills the settings page's panel of switches and buttons. `bindSwitch` joins a stored setting to
 * a pair of controls, reading it once for the first display and writing it back on each tap. The
 * buttons lead to the platform's user centre, to the logout question or, by notification, to the
 * bug report window.
 */
#include "home/settings/OtherSetPanel.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/game/settings/SettingManager.h"
#include "core/config/PlatformName.h"
#include "core/display/PopKey.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "tips/question.h"

using namespace SettingDefine;

namespace {

constexpr std::pair<std::string_view, int> captions[] = {
    {"_N_label_yxsy", 1440},   {"_N_label_yxyx", 1441}, {"_N_label_dstx", 1442},
    {"_N_btn_mainpage", 1443}, {"_N_btn_grzx", 1444},   {"_N_btn_zxdl", 1445},
};
constexpr int logOutQuestion = 354;

void showUserCentre() {
    SLOG::DEBUG("click");
    PlatformSDK::getInstance().spicialCall("showCenter");
}

void logOut() {
    PlatformSDK::getInstance().logout();
}

// `logOut` is handed over as the answer to the question, so the tap alone doesn't end the session.
void askToLogOut() {
    askYesOrNo(LanguageConfig::Get(logOutQuestion), &logOut);
}

} // namespace

void OtherSetPanel::init() {
    ModuleBaseView::init();
    setUiRPath("setting/settingother.ui");
}

void OtherSetPanel::onInitView() {
    for (const auto& [controlName, textId] : captions)
        setText(controlName, LanguageConfig::Get(textId));

    bindSwitch(MUSIC, "_N_checkbox_si", "_N_checkbox_so");
    bindSwitch(SOUND_EFFECTS, "_N_checkbox_ei", "_N_checkbox_eo");
    bindSwitch(REMINDERS, "_N_checkbox_ti", "_N_checkbox_to");
    bindSwitch(SKILL_EFFECTS, "_N_checkbox_gou4", "_N_checkbox_kuang4");
    bindSwitch(ULTIMATE_SHOW, "_N_checkbox_gou5", "_N_checkbox_kuang5");

    hide("_N_btn_mainpage");
    // The user centre belongs to the platform, and its button is hidden on platforms of the store
    // family.
    setShown("_N_btn_grzx", !PlatformName::isStoreFamily(PlatformSDK::PLATFORM_NAME));
    bindTouchEvent("_N_btn_grzx", {this, [] { showUserCentre(); }});
    bindTouchEvent("_N_btn_zxdl", {this, [] { askToLogOut(); }});
    bindTouchEvent("_N_btn_bugfk",
                   {this, [] { GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::BUG_REPORT)); }});
}

// The tick covers the box, so a tap reaches the box only while the switch is off.
void OtherSetPanel::bindSwitch(std::string_view key, std::string_view tick, std::string_view box) {
    // Copied into both handlers, so it outlives this call. `key` and `tick` are views, not
    // strings: their text must last as long as the handlers, as the literals passed here do.
    const auto turn = [this, key, tick](int value) {
        setShown(tick, value > 0);
        SettingManager::getInstance().changeSettingData(key, value);
    };
    // A value above 0 means on. Tapping the tick stores `STATE_UNSELECT` and tapping the box
    // stores `STATE_SELECT`, so neither handler needs to know the previous value.
    setShown(tick, SettingManager::getInstance().getSettingValue(key) > 0);
    bindTouchEvent(tick, {this, [turn] { turn(STATE_UNSELECT); }});
    bindTouchEvent(box, {this, [turn] { turn(STATE_SELECT); }});
}
