/*
 * Shows the present floor's description above a strip of tower cells and opens the fight page by
 * its button. The server is asked through `GemcopyCtrl`; its answer lands in `GemCopyMgr`, and the
 * event that follows makes `updateView` read it from there.
 */
#include "towers/gem/GemCopyMainBeforeView.h"

#include "core/tables/LanguageConfig.h"
#include "towers/gem/GemCopyMainBeforeCell.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/gem/GemcopyCtrl.h"
#include "ui/virtual/CycleScrollPanel.h"

namespace {

constexpr int gemBackground = 4;
constexpr int enterMineText = 1308;

} // namespace

void GemCopyMainBeforeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setBackgroundKey(gemBackground);
    setUiRPath("copy/main_before.ui");
}

void GemCopyMainBeforeView::onInitView() {
    using Cell = GemCopyMainBeforeCell;
    strip = make<CycleScrollPanel>(Cell::width, Cell::height, q("_N_sp_container"));
    strip->setCellClass<Cell>();
    strip->setIsLockTouchMove(true);
    setText("_N_btn_enter", LanguageConfig::Get(enterMineText));
    bindTouchEvent("_N_btn_enter", {&GemcopyCtrl::getInstance(), &GemcopyCtrl::openGemCopy});
}

void GemCopyMainBeforeView::listen(Listening& on) {
    on.event(GemcopyCtrl::getInstance(), GemcopyCtrl::GEMCOPY_CHANGE, {this, &GemCopyMainBeforeView::updateView});
}

void GemCopyMainBeforeView::onActive() {
    ContentView::onActive();
    // Draws what is known already, without waiting for an answer from the server.
    updateView();
}

void GemCopyMainBeforeView::askServer() {
    GemcopyCtrl::getInstance().requestState();
}

void GemCopyMainBeforeView::dispose() {
    // The strip exists once `onInitView` has run; a page disposed of before that has none.
    if (strip)
        strip->removeEvent();
    ContentView::dispose();
}

void GemCopyMainBeforeView::updateView() {
    const GemCopyVo* floor = GemCopyMgr::getInstance().curGemCopyVo();
    // A floor that the table lacks clears the line, so that no earlier floor's text stays.
    setText("_N_label_floor", floor ? floor->description : "");
}
