/*
 * Presents the controller's current hero with its card, texts and combos, and fades in over a
 * fixed number of frames. News calls fadeIn, perhaps again after an interruption. A tap on close
 * takes the next hero and refreshes the open window; it closes only when none waits, so for News a
 * whole series is one item.
 */
#include "summon/share/YingLingShareView.h"

#include "core/tables/LanguageConfig.h"
#include "engine/display/EndlessMotion.h"
#include "heroes/cards/YLSMercView.h"
#include "heroes/roster/YLStartManager.h"
#include "summon/share/YingLingShareController.h"
#include "summon/share/sharing.h"
#include "ui/widgets/usable.h"

#include <algorithm>

namespace {

constexpr int pointsText = 1611;
constexpr int framesToFadeIn = 20;
constexpr double raysTurnPerSecond = 0.25;
constexpr ListSetup comboRows{.grid = {.row = 5, .rowSide = 80, .colSide = 320}, .isTween = true, .barGap = 10};

// Looked up anew on each call, since takeNext changes the id while the window stays open. Null
// without a row for that template.
const MercInitCfgVo* sharedHero() {
    return YLStartManager::getInstance().getMercInitCfgVo(YingLingShareController::getInstance().currentCfgId);
}

void shareHero() {
    // The handler is bound once for the window's life, so the hero is determined at the tap.
    if (const MercInitCfgVo* hero = sharedHero())
        sharing::post(*hero);
}

} // namespace

void YingLingShareView::init() {
    PopWindow::init();
    setUp({.layout = "yingLingShare/yl_share.ui",
           .classes = {std::string(YingLingCombo::LAYOUT)},
           .layer = PopLayer::tips,
           .veil = Veil::dusk});
}

void YingLingShareView::onInitView() {
    card = make<YLSMercView>();
    replaceElement(card, q("_N_YLSelect_yingling_mersmall"));
    combos = make<YingLingComboList>(comboRows, q("_N_shareitem"));
    setText("_N_label_point_1", LanguageConfig::Get(pointsText));
    bindTouchEvent("_N_btn_close", {this, &YingLingShareView::onCloseTapped});
    bindTouchEvent("_N_btn_share", &shareHero);
}

void YingLingShareView::listen(Listening& on) {
    on.frame({this, &YingLingShareView::onFrame});
}

void YingLingShareView::fadeIn() {
    // Both are reset before opening, so that no frame shows the window at its former opacity.
    framesShown = 0;
    setAlpha(0);
    open();
}

void YingLingShareView::onFrame(double seconds) {
    framesShown = std::min(framesShown + 1, framesToFadeIn);
    // Frame 5 of 20 gives 0.25, and from frame 20 on it stays at 1. Without the cast, integer
    // division would give 0 until the last step.
    setAlpha(static_cast<double>(framesShown) / framesToFadeIn);
    const EndlessMotion motion;
    DisplayObject& rays = *q("_rays");
    // Scaled by the elapsed time, so the rays turn equally fast at any frame rate, unlike the
    // fade, which counts frames.
    rays.setRotation(rays.rotation() + raysTurnPerSecond * seconds);
}

void YingLingShareView::fill() {
    setUsable(*b("_N_btn_share"), sharing::isPossible());
    const MercInitCfgVo* hero = sharedHero();
    if (!hero)
        return;
    card->setCfgInfo(hero);
    setText("_N_label_name", sharing::titleOf(*hero));
    setText("_N_label_point", std::to_string(hero->point));
    setText("_N_label_intro", hero->des);

    std::vector<ComboLine> lines;
    for (const MercComboVo* combo : YLStartManager::getInstance().getComboArr(hero->id))
        lines.push_back(comboLineRules::describe(*combo, hero->mainId, comboLineRules::Counted::everybody));
    // Asked before the lines are moved into the list.
    setShown("_noCombo", lines.empty());
    combos->moveToTop(true);
    combos->data().update(std::move(lines));
}

void YingLingShareView::onCloseTapped() {
    if (YingLingShareController::getInstance().takeNext())
        refresh();
    else
        close();
}
