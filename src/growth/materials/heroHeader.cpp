/*
 * Fills the shared header of a cell from a hero's template, and blanks the same controls when
 * there is none, so that nothing of an earlier hero stays behind.
 */
#include "growth/materials/heroHeader.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "items/cards/CardFrame.h"

void showHeroHeader(BaseView& cell, std::string_view portraitName, const MercInitCfgVo* kind) {
    const int grade = kind ? kind->star : CardFrame::plainGrade;
    CardFrame(cell, {"_L_tab", portraitName}).showPicture(kind ? heroPictures::head(kind->resId) : "", grade);
    cell.setText("_L_name", kind ? kind->name : "");
    cell.t("_L_name")->setColor(Color::StarColor(grade));
    cell.c("_L_rank_tab")->setStyle(Color::StarHeadTab(grade));
    cell.setText("_L_cost", kind ? std::to_string(kind->cost) : "");
    heroMarks::showElite(*cell.c("_L_jy"), kind ? kind->rank : 0);
    heroMarks::showClass(*cell.c("_L_career"), kind ? kind->zhuanzhi : 0);
    // A material card shows no stars, though its grade still colours the frame, the name and the
    // rank tab.
    heroMarks::showStars(cell, kind && !kind->isMaterialCard() ? grade : 0, heroMarks::Unlit::hidden, {}, "_L_star");
}
