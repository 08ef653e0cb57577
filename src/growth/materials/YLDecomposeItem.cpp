/*
 * Draws a hero's row from its record, its template and the shared selection. The row keeps no tick
 * of its own, so a changed selection appears only when the list is filled again.
 */
#include "growth/materials/YLDecomposeItem.h"

#include "growth/materials/decomposeRules.h"
#include "growth/materials/decomposing.h"
#include "growth/materials/heroHeader.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/HeroSet.h"
#include "items/materials/YLCailiaoMgr.h"

bool YLDecomposeItem::isPortraitTouched(const TouchEvent& event) const {
    return skin() && event.getTouch(q("portrait").get(), TouchPhase::ended);
}

void YLDecomposeItem::onInitView() {
    bindTouchEvent("portrait", {this, [this] { YLZiLiaoManager::getInstance().setCurMecrId(data().value().mercId); }});
    ItemCell::onInitView();
}

void YLDecomposeItem::showItem(const MercBaseInfo& hero) {
    name = "hero" + std::to_string(hero.mercId);
    const MercInitCfgVo* kind = templateOf(hero);
    showHeroHeader(*this, "_L_head", kind);
    setText("_L_lv", "Lv." + std::to_string(hero.mercLv));
    // A hero without a template still gets a row, with an empty description.
    setText("_L_des", kind ? YLCailiaoMgr::getInstance().getDecomposeDes(kind->star) : "");
    setShown("_L_czz", hero.isChuZhan > MercBaseInfo::BENCH);

    const bool eligible = decomposeRules::isEligible(hero);
    // The selection can still hold a hero that has since gained a level or joined the line-up, as
    // dropGoneAndLocked() doesn't look at that. Such a hero shows no tick.
    const bool ticked = eligible && decomposing::isSelected(hero.mercId);
    setShown("_N_canvas_choosebg_1", eligible);
    setShown("_N_canvas_choosebg_3", eligible);
    setShown("_N_gou", ticked);
    c("row")->setStyle(ticked ? "RowGold" : "Row");
}
