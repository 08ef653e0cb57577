/*
 * Shows one of three panels below the head picture and the buttons, and changes between them
 * through `enter`, which makes a panel the first time its mode is asked for and hides the other
 * two. The head button has two jobs, told apart by `headButtonReverts`: it opens the head chooser
 * first and reverts the choice on a later tap, until `returnToSwitches` clears the flag. The
 * page's own return button and the closing of the rename panel both lead to `returnToSwitches`.
 */
#include "home/settings/SettingMainView.h"

#include "boot/game/settings/SettingManager.h"
#include "core/assets/heroPictures.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "home/settings/ChangeNamePanel.h"
#include "home/settings/HeadSelectPanel.h"
#include "home/settings/OtherSetPanel.h"

namespace {

constexpr std::string_view headButton = "_N_btn_ghtx";
// The first three label the head button in turn: 355 when the page is built, 357 once the chooser
// opens, 356 after a return to the switches.
constexpr int changeHeadText = 355, changeHeadAgainText = 356, revertText = 357, bulletinsText = 1439;

} // namespace

void SettingMainView::init() {
    ContentView::init();
    key = PopKey::SYSSETTING;
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("setting/settingmain.ui");
}

void SettingMainView::onInitView() {
    setText(headButton, LanguageConfig::Get(changeHeadText));
    setText("_N_btn_ckgg", LanguageConfig::Get(bulletinsText));
    hide("_N_btn_ghmm");
    bindTouchEvent(headButton, {this, &SettingMainView::onHeadButton});
    bindTouchEvent("_N_btn_ckgg",
                   {this, [] { GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::ENTER_GAME_NOTICE)); }});
    bindTouchEvent("_N_btn_ghnc", {this, [this] { enter(Mode::rename); }});
    enter(Mode::switches);
    addEventListener(EXTEND_BTN_CLICK, {this, &SettingMainView::returnToSwitches});
}

void SettingMainView::listen(Listening& on) {
    on.notification(MGUIEvent::getUIEvent(PopKey::CHANGE_NAME_CLOSE), {this, &SettingMainView::returnToSwitches});
}

void SettingMainView::onActive() {
    ContentView::onActive();
    showHead();
    // A hidden chooser can wait: `onHeadButton` updates its icons when it opens.
    if (heads && heads->visible())
        heads->updateHeadIcons();
}

void SettingMainView::OnGetFromPool() {
    logGesture.start();
    if (heads)
        heads->headList().AddListener();
}

void SettingMainView::OnPutIntoPool() {
    logGesture.stop();
    if (heads)
        heads->headList().RemoveListener();
}

void SettingMainView::enter(Mode mode) {
    if (mode == Mode::switches && !switches)
        switches = add<OtherSetPanel>();
    if (mode == Mode::rename && !rename)
        rename = add<ChangeNamePanel>();
    if (mode == Mode::heads && !heads) {
        heads = add<HeadSelectPanel>();
        // Subscribed together with the making of the panel, so that one change redraws the picture
        // once, however often the mode is entered.
        heads->addEventListener(HeadSelectPanel::CHANGE, {this, &SettingMainView::showHead});
    }
    // A panel that has not been needed yet is still null here.
    setShown(switches, mode == Mode::switches);
    setShown(heads, mode == Mode::heads);
    setShown(rename, mode == Mode::rename);
    setBtnStyle(mode == Mode::heads ? ContentBtnType::BTN_SURE : ContentBtnType::BTN_RETURN);
}

void SettingMainView::returnToSwitches() {
    headButtonReverts = false;
    setText(headButton, LanguageConfig::Get(changeHeadAgainText));
    enter(Mode::switches);
}

void SettingMainView::onHeadButton() {
    // `exchange` gives back the old value: false on the first tap, which goes on to open the
    // chooser, and true on the next, which reverts. The flag turns true only on the way to
    // `enter(Mode::heads)`, so `heads` is set whenever this branch is taken.
    if (std::exchange(headButtonReverts, true))
        return heads->revertBtnTouchHandler();
    setText(headButton, LanguageConfig::Get(revertText));
    enter(Mode::heads);
    heads->updateHeadIcons();
}

void SettingMainView::showHead() {
    bitmap("_N_icon_sztx")->load(heroPictures::head(SettingManager::getInstance().headId()));
}
