/*
 * The detail window holds a skill page and a combo page in one horizontal list, with two tabs and
 * a lock button. It keeps no hero itself: `fill` asks `YLZiLiaoManager` and has both pages do the
 * same. Changes to hero records lead to a refresh, and when the manager has nothing left to show,
 * the window closes.
 */
#include "heroes/detail/YLZiliaoMain.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/detail/YLZiliaoCombo.h"
#include "heroes/detail/YLZiliaoSkill.h"
#include "heroes/roster/YLStartController.h"

namespace {

// The values are positions in the pager, so their order must match the list given to
// `pager->data()`.
enum Page { skills, combos };

constexpr int titleText = 15;
constexpr ListSetup onePage{.grid = {.rowSide = 865, .colSide = 640, .rowGap = 5},
                            .direction = ScrollDirection::horizontal,
                            .isTween = true,
                            .isShowScrollBar = false,
                            .barGap = 10};

} // namespace

void YLZiliaoMain::init() {
    PopWindow::init();
    // The two layouts under `classes` are those of the skill page and of the combo cells.
    setUp({.key = PopKey::YINGLING_ZILIAO,
           .layout = "yingling/yingling_ziliao_main.ui",
           .classes = {std::string(YLZiliaoSkill::LAYOUT), std::string(YLZiliaoComboItem::LAYOUT)},
           .veil = Veil::night,
           .closeButton = "_N_BitmapEx_back"});
}

void YLZiliaoMain::onInitView() {
    setText("_N_title", LanguageConfig::Get(titleText));
    bitmap("_N_bitmap_mainbg")->load("Assets/singleTexture/contentbg/23.png");

    skillPage = make<YLZiliaoSkill>();
    comboPage = make<YLZiliaoCombo>();
    pager = make<YLZiliaoList>(onePage, q("_pages"));
    pager->scrollHelp().isLock = true;
    pager->data().update({skillPage, comboPage});

    bindTouchEvent("_N_BitmapEX_sx", {this, [this] { turnTo(skills); }});
    bindTouchEvent("_N_BitmapEx_qy", {this, [this] { turnTo(combos); }});
    bindTouchEvent("_N_BitmapEx_lock", {this, &YLZiliaoMain::toggleLock});
}

// The extended record has a notification of its own, and may come after the window has opened; the
// second line then brings in the attributes.
void YLZiliaoMain::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &YLZiliaoMain::refresh});
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &YLZiliaoMain::refresh});
}

// Before the layout is there, `pager` is null and `onOpen` picks the page later. The call here
// serves a window that is already open on the combos.
void YLZiliaoMain::showHero() {
    open();
    if (pager)
        turnTo(skills);
}

// Without the slide from the page on which it was closed.
void YLZiliaoMain::onOpen() {
    pager->moveToTop(true);
    turnTo(skills);
}

void YLZiliaoMain::fill() {
    const std::optional<ShownHero> hero = YLZiLiaoManager::getInstance().shown();
    // The hero can go while the window is open; leaving here spares the pages and the lock below
    // an empty value.
    if (!hero)
        return close();
    skillPage->updateInfo();
    comboPage->updateInfo();
    setShown("_N_BitmapEx_lock", hero->isOwn);
    setTextureByName("_N_BitmapEx_lock", hero->base.isLock != 0 ? "yl_bn_lock_down" : "yl_bn_lock_up");
}

// Moves the pager and sets both tab pictures together, so that exactly one tab looks chosen.
void YLZiliaoMain::turnTo(int page) {
    pager->moveTo(page);
    setTextureByName("_N_BitmapEX_sx", page == skills ? "YL_icon_sx2" : "YL_icon_sx");
    setTextureByName("_N_BitmapEx_qy", page == combos ? "YL_icon_QY2" : "YL_icon_QY");
}

// The hero is asked for at the moment of the tap, not remembered from `fill`. The button's picture
// isn't touched here: it follows `isLock` at the next `fill`.
void YLZiliaoMain::toggleLock() {
    if (const std::optional<ShownHero> hero = YLZiLiaoManager::getInstance().shown(); hero && hero->isOwn)
        YLStartController::getInstance().changeMercLock(hero->base.mercId);
}
