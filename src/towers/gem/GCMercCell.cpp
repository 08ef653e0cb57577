/*
 * Draws a hero from its record and its template. The two marks are read from `GemCopyMgr` at
 * drawing time and not kept in the cell.
 */
#include "towers/gem/GCMercCell.h"

#include "core/assets/heroPictures.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/HeroSet.h"
#include "items/cards/CardFrame.h"
#include "towers/gem/GemCopyMgr.h"

void GCMercCell::showItem(const MercBaseInfo& hero) {
    name = "hero" + std::to_string(hero.mercId);
    // Without a template the cell has no picture, the plain grade and class 0, but still shows the
    // level.
    const MercInitCfgVo* kind = templateOf(hero);
    CardFrame card(*this, {"_frame", "_head", "_lv_bg", "_lv"});
    card.showPicture(kind ? heroPictures::head(kind->resId) : "", kind ? kind->star : CardFrame::plainGrade);
    card.showBadge("Lv." + std::to_string(hero.mercLv));
    heroMarks::showClass(*c("_career"), kind ? kind->zhuanzhi : 0);
    setShown("_chosen", GemCopyMgr::getInstance().isSelected(hero.mercId));
    setShown("_sent", GemCopyMgr::getInstance().isPaichu(hero.mercId));
}
