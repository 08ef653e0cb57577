/*
 * Lets the player type a new name, choose whether the change is announced, and confirm. `confirm`
 * runs the tests in order and stops at the first that fails; a name that passes goes to the price
 * question, and from there to `SettingViewCtrl`. The announcement choice lives in
 * `SettingManager`, not in the panel.
 */
#include "home/settings/ChangeNamePanel.h"

#include "boot/game/settings/SettingManager.h"
#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/text/TextInput.h"
#include "home/settings/SettingViewCtrl.h"
#include "login/LoginRequest.h"
#include "login/nameRules.h"
#include "pages/rechargeQuestion.h"
#include "tips/priceQuestion.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int price = 100; // diamonds
constexpr int inputFontSize = 30;
constexpr std::string_view placeholderLabel = "_N_label_input", placeholder = "输入昵称", tick = "_N_canvas_gou";
constexpr int noNameText = 1105, unknownCharacterText = 1682;

void refuse(int textId) {
    Alert::show(LanguageConfig::Get(textId), {.modal = true});
}

// The name is copied into the callback, so later typing can't alter what is paid for. The
// announcement setting is read when the callback runs and may have changed since the question was
// asked.
void askToPayFor(const std::string& name) {
    const auto change = [name] {
        SettingViewCtrl::getInstance().ToChangeName(name, SettingManager::getInstance().isNoticWorld);
    };
    askDiamondPrice(price, {&SettingViewCtrl::getInstance(), change});
}

} // namespace

void ChangeNamePanel::init() {
    ModuleBaseView::init();
    setUiRPath("setting/changename.ui");
}

void ChangeNamePanel::onInitView() {
    buildInput();
    // The tick must not take taps, or it would block the box that toggles it.
    q(tick)->touchable = false;
    setShown(tick, SettingManager::getInstance().isNoticWorld == 1);
    bindTouchEvent("_N_canvas_chose", {this, &ChangeNamePanel::toggleAnnouncement});
    bindTouchEvent("_N_btn_yes", {this, &ChangeNamePanel::confirm});
    bindTouchEvent("_N_btn_no",
                   {this, [] { GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::CHANGE_NAME_CLOSE)); }});
}

void ChangeNamePanel::buildInput() {
    // The canvas only marks the place: the input becomes its sibling, with the same position and
    // size.
    const Ref<Canvas> field = c("_N_canvas_input");
    input = field->parent()->add<TextInput>(field->width(), field->height());
    input->name = "nameInput";
    input->setPosition(field->x(), field->y());
    input->setFontSize(inputFontSize);
    input->setColor(0xFFFFFF);
    input->setHAlign(HAlign::center);
    input->maxChars = nameRules::mostTyped;
    input->focusIn.add({this, [this] { setText(placeholderLabel, ""); }});
    input->focusOut.add({this, &ChangeNamePanel::onFocusOut});
    clearInput();
}

// Text that the name rules reduce to nothing is wiped, so that the placeholder returns instead of
// a field that looks blank.
void ChangeNamePanel::onFocusOut() {
    if (nameRules::nickname(input->text()).empty())
        clearInput();
}

void ChangeNamePanel::clearInput() {
    input->setText("");
    setText(placeholderLabel, LanguageConfig::phrase(placeholder));
}

// The reference writes straight into the settings. A value other than 1 counts as off and turns
// into 1.
void ChangeNamePanel::toggleAnnouncement() {
    int& announces = SettingManager::getInstance().isNoticWorld;
    announces = announces == 1 ? 0 : 1;
    setShown(tick, announces == 1);
}

// The price is tested before the name: with 99 diamonds even an empty name leads to the recharge
// offer, with 100 the name is looked at. The tests and the request use the name as `nameRules`
// returns it, not the raw text.
void ChangeNamePanel::confirm() {
    const std::string newNickName = nameRules::nickname(input->text());
    if (AccountInfo::diamond < price)
        offerRecharge();
    else if (newNickName.empty())
        refuse(noNameText);
    else if (!LoginRequest::IsNickNameValid(newNickName))
        refuse(unknownCharacterText);
    else
        askToPayFor(newNickName);
}
