/*
 * Fills the shared line-up page from the stored player, with the cost hidden and the select button
 * made unusable.
 */
#include "heroes/lineup/YLSeeOtherView.h"

#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/lineup/YLSeeOtherMgr.h"
#include "ui/widgets/usable.h"

void YLSeeOtherView::onInitView() {
    LineUpView::onInitView();
    hide("_costCaption", "_N_label_cost_num");
    setUsable(*b("_N_btn_select"), false);
}

const HeroSet& YLSeeOtherView::heroes() const {
    return YLSeeOtherMgr::getInstance();
}

void YLSeeOtherView::showFigures() {
    const YLSeeOtherMgr& player = YLSeeOtherMgr::getInstance();
    setText("_N_label_info_2", player._name);
    showCost(player._cost, player._tot_cost);
    showPoint(player._point);
}

void YLSeeOtherView::onCellTouch(YLMateItem& cell, const Touch& touch) {
    // Acts when the finger lifts, but not for a lost touch, an empty cell or a page that is no
    // longer active.
    if (touch.phase == TouchPhase::ended && !touch.lost && cell._vo && isActive())
        YLZiLiaoManager::getInstance().showOthersHero(cell.heroId());
}
