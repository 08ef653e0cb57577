/*
 * Lets the player pick a hero and a name, then asks the server to create the role. The rows from
 * `LoginProxy` fill the slots, and a slot number indexes both `rows` and `cards`. The choice
 * itself is kept in `LoginProxy::_selectRole` as the row's `cfg`, not as a slot; `choose` changes
 * it and `showChoice` repaints the screen from it. `start` stores the name and sex in
 * `AccountInfo`, from where the request's record is filled.
 */
#include "login/screens/role/RoleScreen.h"

#include "boot/channel/PlatformSDK.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/chance.h"
#include "engine/text/TextInput.h"
#include "heroes/roster/YLStartManager.h"
#include "login/LoginController.h"
#include "login/LoginRequest.h"
#include "login/RadomNameMgr.h"
#include "login/nameRules.h"
#include "login/screens/role/SelectRolePic.h"
#include "ui/modal/Alert.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int emptyNameText = 1105, nameText = 1115;
constexpr double descriptionLift = 7;

// Reads the name, the sex and the chosen hero from shared state, so `start` must have written its
// part before this runs.
CCMD102 newRoleRecord() {
    const CCMD101 device = deviceRecord();
    CCMD102 role;
    role.a_serverId = AccountInfo::serverId;
    role.b_userName = AccountInfo::nickName;
    role.c_sex = AccountInfo::sex;
    role.e_mobileSys = device.a_mobileSys;
    role.f_ver = device.b_ver;
    role.g_deviceName = device.c_deviceName;
    role.h_deviceType = device.d_deviceType;
    role.i_screen = device.e_screen;
    role.j_operator = device.f_operator;
    role.k_netModel = device.g_netModel;
    role.l_platformID = PlatformSDK::PLATFORM_NAME;
    role.m_role_cfg = LoginProxy::getInstance()._selectRole;
    return role;
}

} // namespace

void RoleScreen::addToStage(Sprite& host) {
    if (parent())
        return;
    host.addChild(share(this));
    // The cards' layout is loaded before the screen's own, because `onInitView` makes the cards as
    // soon as the screen's layout is there.
    loadClass(SelectRolePic::layoutFile, {this, [this] { setUiRPath(layoutFile); }});
}

void RoleScreen::removeFromStage() {
    dropHandlers();
    removeFromParent(true);
}

void RoleScreen::onInitView() {
    rows = LoginProxy::getInstance().getCreatRoleCfg();
    // Rows beyond the slots are dropped: with `mostSlots` at 5, seven rows leave the first five.
    rows.resize(std::min(rows.size(), mostSlots));

    loadSingleAndFill("_N_bgpic", "Assets/scene/resNew/login_role.png");
    addNameField();
    addDescription();
    bindTouchEvent("_N_bitmap__suijibtn", {this, &RoleScreen::drawName});
    bindTouchEvent("_N_btn_ksmx", {this, &RoleScreen::start});
    for (std::size_t slot = 0; slot < rows.size(); ++slot) {
        fillHead(slot);
        cards.push_back(make<SelectRolePic>(rows[slot]));
    }
    if (!rows.empty())
        placeCards();
    // Needed besides `choose`, which returns without painting if the drawn row is already the
    // chosen one or there are no rows.
    showChoice();
    // Draws a random hero to start with, which replaces a choice left from before.
    choose(chance::below(rows.size()));
}

void RoleScreen::addNameField() {
    setText("_N_name", LanguageConfig::Get(nameText));
    nameField = TextInput::over(*t("_N_label__nichengtext"));
    nameField->name = "nameField";
    nameField->maxChars = nameRules::mostTyped;
    nameField->setFontSize(30);
    nameField->setColor(0xFFCD00);
    nameField->setHAlign(HAlign::center);
    nameField->setText(RadomNameMgr::getInstance().getRamdomName());
    nameField->changed.add({this, &RoleScreen::onNameChanged});
}

void RoleScreen::addDescription() {
    // The coloured text is made over the label, then it and the summary move up by the same 7,
    // which keeps the distance between them.
    description = make<ColorTxt>(&*t("_N_jscontent"), 0);
    description->name = "description";
    description->setY(description->y() - descriptionLift);
    const Control<DisplayObject> summary = q("_N_cardescribe");
    summary->setY(summary->y() - descriptionLift);
}

Control<Sprite> RoleScreen::head(std::size_t slot) const {
    // Slots count from 0 and the layout's names from 1, so slot 0 is "_merc1".
    return container("_merc" + std::to_string(slot + 1));
}

void RoleScreen::fillHead(std::size_t slot) {
    const Control<Sprite> holder = head(slot);
    // Bound before the hero is looked up, so a row without hero data can still be chosen; its
    // picture and tab just stay as the layout has them.
    chooseOnTouch(*holder, slot);
    if (const MercInitCfgVo* hero = YLStartManager::getInstance().getMercInitCfgVo(rows[slot].cfg)) {
        loadSingleAndFill(q("_N_pic", holder), heroPictures::head(hero->resId));
        c("_N_tab", holder)->setStyle(Color::StarHeadTab(hero->star));
    }
}

void RoleScreen::chooseOnTouch(DisplayObject& target, std::size_t slot) {
    target.useHandCursor = true;
    target.addTouchListener({this, [this, slot](TouchEvent& event) {
                                 if (TouchEventCheck::isRelease(event))
                                     choose(slot);
                             }});
}

void RoleScreen::choose(std::size_t slot) {
    int& chosen = LoginProxy::getInstance()._selectRole;
    // Turns down a slot without a row, and a repeated tap on the chosen hero, which would repaint
    // for nothing.
    if (slot >= rows.size() || rows[slot].cfg == chosen)
        return;
    chosen = rows[slot].cfg;
    showChoice();
}

void RoleScreen::showChoice() {
    std::optional<std::size_t> chosenSlot;
    // Goes through all slots, so the old mark goes away in the same pass that sets the new one.
    for (std::size_t slot = 0; slot < rows.size(); ++slot) {
        const bool chosen = rows[slot].cfg == LoginProxy::getInstance()._selectRole;
        q("_N_gou", head(slot))->setVisible(chosen);
        q("_N_canvas_choose", head(slot))->setVisible(chosen);
        markSlot(slot, chosen);
        if (chosen)
            chosenSlot = slot;
    }
    // If `_selectRole` matches no row, `chosenSlot` stays empty: the texts are cleared, the tip
    // shows and the start button takes no touch.
    setText("_N_jsjs", "");
    setText("_N_cardescribe", chosenSlot ? rows[*chosenSlot].des2 : "");
    description->setTxt(chosenSlot ? rows[*chosenSlot].des : "");
    setShown("_N_tips", !chosenSlot);
    allowStart(chosenSlot.has_value());
    if (chosenSlot)
        showChosen(*chosenSlot);
}

void RoleScreen::allowStart(bool allowed) {
    q("_N_btn_ksmx")->touchable = allowed;
}

void RoleScreen::drawName() {
    nameField->setText(RadomNameMgr::getInstance().getRamdomName());
    // A drawn name gets the same follow-up as a typed one.
    onNameChanged();
}

void RoleScreen::start() {
    // The check below is on the result of `nickname`, not on the typed text. An empty result has
    // by then already replaced the stored name.
    AccountInfo::nickName = nameRules::nickname(nameField->text());
    // The sex is drawn by chance: 0 gives 2, and 1 gives 1.
    AccountInfo::sex = chance::below(2) == 0 ? 2 : 1;
    if (AccountInfo::nickName.empty()) {
        Alert::show(LanguageConfig::Get(emptyNameText), {.modal = true});
        return;
    }
    // Set before the request goes out, so that it already holds when the answer comes.
    LoginController::getInstance().isFirstLogin = true;
    LoginRequest::getInstance().createRole(newRoleRecord());
}
