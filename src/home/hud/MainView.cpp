/*
 * Builds the HUD from its layout and shows the figures that others push into it. `init` registers
 * the listeners and offers the view as content host, `load` starts the layout, and `onInitView`
 * then finds the controls, binds the taps and puts the content area in its place. Content may be
 * asked for before the layout is there, so the area is made on demand. The figure updates test
 * `skin()` first and are dropped, not stored, until the layout exists.
 */
#include "home/hud/MainView.h"

#include "core/color/ColorTxt.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/stage/Global.h"
#include "home/hud/hudRules.h"
#include "items/economy/EnergyBuyMgr.h"
#include "items/economy/amountTexts.h"
#include "pages/ContentType.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "social/titles/TitleMgr.h"

#include <algorithm>
#include <limits>

namespace {

constexpr int mainWindowStyle = -1, noEffect = -1;
constexpr std::string_view mainButtonPrefix = "_B_m_btn_";
constexpr Point energyCorner{353, 57}; // of the status bar: from here to its lower right a tap buys energy

// The type is the number after the prefix: "_B_m_btn_5" gives 5. The name must contain the prefix.
int contentTypeOf(const DisplayObject& button) {
    return std::atoi(button.name.c_str() + button.name.find(mainButtonPrefix) + mainButtonPrefix.size());
}

void onMainButton(const TouchEvent& event) {
    hudRules::followMainButton(contentTypeOf(*event.currentTarget));
}

void buyEnergy() {
    EnergyBuyMgr::getInstance().TryBuyEnergy();
}

void openRecharge() {
    ShowContentEvent::send(ContentType::TYPE_5, PopKey::UI_WELFARE_CZ);
}

void openSettings() {
    ShowContentEvent::send(ContentType::TYPE_SETTING);
}

void showDigit(Canvas& place, int digit) {
    place.setStyle("Canvas" + std::to_string(Global::VIP_STYLE_ARRAY.at(digit)));
}

} // namespace

void MainView::Bar::show(double share) const {
    // Clamping keeps the fill inside its frame: at a full width of 200, a share of 0.25 gives 50
    // and a share of 1.3 gives 200.
    fill->setWidth(fullWidth * std::clamp(share, 0.0, 1.0));
}

MainView::MainView() : PopContainer(mainWindowStyle) {}

void MainView::init() {
    PopContainer::init();
    popEffectID = noEffect;
    setKey(PopKey::MAINVIEW);
    background = add<BitmapEx>();
    background->setAutoSize(true);

    addEventListener(ALL_TEXTUREALTAS_RELOADED, {this, &MainView::onTexturesBack});
    GameDispatcher::addNotify(TitleEvent::TITLE_MY_CHANGE, {this, &MainView::updateTtile});
    ContentHost::provide(this);
}

void MainView::load() {
    background->load("Assets/singleTexture/jpg/mainBg.jpg");
    setUiRPath("main/mainView.ui");
}

void MainView::onInitView() {
    // The area may have joined before the layout was ready. It is taken out while controls are
    // looked up by name, or a page's control of the same name could be found instead.
    if (content)
        content->removeFromParent();
    findStatusControls();
    findMainButtons();
    bindTouches();
    showVipDigits(0);
    setVipNew(false);

    const Ref<DisplayObject> placeholder = q("_M_container");
    // The area takes the place of the layout's placeholder. This comes before the marking of the
    // chosen button, which reads the type from `content`.
    replaceElement(share(&createContentPop()), placeholder);
    markChosenButton();
}

void MainView::findStatusControls() {
    nameLabel = t("_T_txt_name");
    nameLabel->setFontName(Global::NORMAL_FONT);
    levelLabel = t("_T_txt_level");
    energyLabel = t("_T_txt_power");
    goldLabel = t("_T_txt_money");
    diamondLabel = t("_T_txt_diamond");
    crystalLabel = t("_T_txt_c");
    // The width in the layout is the full one, so it must be read before the first `show` changes
    // it.
    experienceBar = {q("_T_exp_bar"), q("_T_exp_bar")->width()};
    energyBar = {q("_T_power_bar"), q("_T_power_bar")->width()};

    vipPlate = q("_T_vip_bg");
    vipNewMark = q("_T_vip_new");
    vipDigit = c("_T_vip_num");
    vipTens = c("_T_vip_num_l");
    vipUnits = c("_T_vip_num_r");

    titles = make<ColorTxt>(t("_T_txt_title").get());
    titles->_maxWidth = std::numeric_limits<double>::max(); // a second line would run over the bar below it
}

void MainView::findMainButtons() {
    for (const Ref<DisplayObject>& button : getDisplayObjectLike(mainButtonPrefix)) {
        const int type = contentTypeOf(*button);
        // The parts of a button share its number, so type 5 has its dot in "_N_cvs_new_mainbt_5".
        // A part that isn't found stays null.
        const auto sign = [&](std::string prefix) { return getChildDeeply(prefix + std::to_string(type)); };
        buttons[type] = {.dot = sign("_N_cvs_new_mainbt_"),
                         .bubble = sign("_N_canvas_circle_bg"),
                         .chosenPlate = sign("_N_cvs_chosen_"),
                         .count = std::dynamic_pointer_cast<TextField>(sign("_N_label_circle_num"))};
        contentNewTip(type, false);
    }
}

void MainView::bindTouches() {
    // These two labels are among the tap targets bound below, so they have to accept touches
    // themselves.
    energyLabel->touchable = diamondLabel->touchable = true;
    bindTouchEventLike(mainButtonPrefix, &onMainButton);
    bindTouchEventLike("_T_vip_", {this, &MainView::onVipTap});
    bindTouchEvent("_T_cvs_bg", {this, &MainView::onStatusBarTap});
    bindTouchEvent({"_T_btn_add_power", "_T_cvs_power", "_T_txt_power"}, &buyEnergy);
    bindTouchEvent({"_T_btn_add_diamond", "_T_cvs_d", "_T_txt_diamond"}, &openRecharge);
    bindTouchEvent("_N_btn_setting", &openSettings);
}

void MainView::dispose() {
    // The area is a shared single instance, so it is just detached here. The member is emptied
    // first, so code run by the removal no longer finds it.
    if (const Ref<MainContent> area = std::exchange(content, nullptr))
        area->removeFromParent();
    setIsPop(false);
    if (ContentHost::provider() == this)
        ContentHost::provide(nullptr);
    dropHandlers();
    PopContainer::dispose();
}

void MainView::onLogout() {
    if (content)
        content->closePanel();
}

void MainView::setContentType(int type, int panelKey) {
    // Works before the layout is built too: there are no buttons to mark yet, and `onInitView`
    // marks the right one later.
    createContentPop().setType(type, panelKey);
    markChosenButton();
}

MainContent& MainView::createContentPop() {
    // Later calls return the area already held, so it is added as a child once.
    if (!content) {
        content = share(&MainContent::getInstance());
        addChild(content);
    }
    return *content;
}

void MainView::markChosenButton() {
    for (const auto& [type, signs] : buttons)
        setShown(signs.chosenPlate, type == content->type());
}

void MainView::onTexturesBack() {
    if (content)
        content->activeCurrentPanel();
}

void MainView::contentNewTip(int type, ButtonMark::Show show) {
    const auto button = buttons.find(type);
    if (button == buttons.end())
        return;
    const ButtonSigns& signs = button->second;
    // True lights the dot, a positive number shows the bubble with that number, and false or 0
    // clears both. The number 1 doesn't light the dot, because the variant compares the kind of
    // value before the value.
    const int count = std::holds_alternative<int>(show) ? std::get<int>(show) : 0;
    setShown(signs.dot, show == ButtonMark::Show(true));
    setShown(signs.bubble, count > 0);
    setShown(signs.count, count > 0);
    if (signs.count)
        signs.count->setText(std::to_string(count));
}

void MainView::forgetMarks() {
    for (const auto& [type, signs] : buttons)
        contentNewTip(type, false);
    updateVipLev(0);
    // The call above leaves 0 as the last level shown. Were it kept, a new role arriving at level
    // 5 would count as a rise and light the mark.
    shownVipLevel.reset(); // the new role's own level is no rise
}

void MainView::updateName(std::string_view roleName) {
    if (skin())
        nameLabel->setText(roleName);
}

void MainView::updateTtile() {
    if (!skin())
        return;
    titles->setTxtArr(TitleMgr::getInstance().getMyTitle());
    const DisplayObject& room = *q("_T_txt_title");
    // Long titles shrink to fit and short ones are not enlarged: a text 250 wide in a room of 200
    // is scaled to 0.8. The next line then centres it, so a room 20 high moves it down by 2.
    titles->setScale(room.width() / std::max(room.width(), titles->_width));
    titles->setY(room.y() + room.height() * (1 - titles->scaleY()) / 2);
}

void MainView::updateLevelExp(int level, double ratio) {
    if (!skin())
        return;
    levelLabel->setText(std::to_string(level));
    experienceBar.show(ratio);
}

void MainView::updatePower(int power, int max) {
    if (!skin())
        return;
    // The text gives the real figures even above the maximum, while the bar stops at full width.
    energyLabel->setText(std::to_string(power) + "/" + std::to_string(max));
    energyBar.show(hudRules::energyShare(power, max));
}

void MainView::updateEconomy(int gold, int diamond, int crystal) {
    if (!skin())
        return;
    goldLabel->setText(amountTexts::gold(gold));
    diamondLabel->setText(amountTexts::diamonds(diamond));
    crystalLabel->setText(amountTexts::crystals(crystal));
}

void MainView::updateVipLev(int lev) {
    if (!skin())
        return;
    // The first level shown has nothing to compare with and lights no mark; going from 3 to 4
    // does. A fall to a level above 0 leaves the mark as it was.
    if (lev <= 0)
        setVipNew(false);
    else if (shownVipLevel && lev > *shownVipLevel)
        setVipNew(true);
    shownVipLevel = lev;
    showVipDigits(lev);
}

// A player who is no VIP sees the first level in grey.
void MainView::showVipDigits(int lev) {
    // Level 0 is drawn as 1 and anything over 99 as 99. Level 12 uses the tens and units canvases,
    // level 7 the single one; the tens digit is then 0 and hidden.
    const int number = std::clamp(lev, 1, 99);
    const bool twoDigits = number >= 10;
    vipPlate->setGrey(lev <= 0);
    vipDigit->setVisible(!twoDigits);
    vipTens->setVisible(twoDigits);
    vipUnits->setVisible(twoDigits);
    showDigit(*vipTens, number / 10);
    showDigit(twoDigits ? *vipUnits : *vipDigit, number % 10);
}

void MainView::setVipNew(bool isNew) {
    if (skin())
        vipNewMark->setVisible(isNew);
}

void MainView::onVipTap() {
    // Opening the VIP window counts as having seen the new level, so the mark goes out at the tap.
    setVipNew(false);
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::VIP));
}

void MainView::onStatusBarTap(const TouchEvent& event) {
    // The point is measured within the bar itself, so it can be compared with the corner wherever
    // the bar stands. A tap at (400, 60) buys energy; one at (400, 50) does nothing.
    const Point place = event.touch(TouchPhase::ended)->getLocation(event.currentTarget);
    if (place.x > energyCorner.x && place.y > energyCorner.y)
        buyEnergy();
}
