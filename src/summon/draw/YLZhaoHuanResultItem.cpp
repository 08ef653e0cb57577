/*
 * Draws one cell of the result from a `Summoned` that the rules have already worked out, so
 * nothing is looked up here.
 */
#include "summon/draw/YLZhaoHuanResultItem.h"

#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"

namespace {

constexpr int lowestShiningGrade = 4;

} // namespace

void YLZhaoHuanResultItem::onInitView() {
    // Set up ahead of the base's part, so that the frame is there for the first item drawn.
    portrait = CardFrame(*this, {"_N_canvas_imgbg_1", "_N_BitmapEx_img_1"});
    ItemCell::onInitView();
}

void YLZhaoHuanResultItem::showItem(const Summoned& cell) {
    name = "summoned" + std::to_string(cell.hero);
    setText("_N_Label_ylmc_1", cell.name);
    t("_N_Label_ylmc_1")->setColor(Color::StarColor(cell.star));
    portrait.showPicture(cell.picture, cell.star);
    c("_N_canvas_cost_1")->setStyle(Color::StarHeadTab(cell.star));
    setText("_N_label_cost_3", std::to_string(cell.cost));

    const int stars = resultRules::starsOf(cell);
    // Goes by `starsOf`, not by the `star` that colours name and frame: 3 gives a plain row, 4 a
    // golden one.
    c("_row")->setStyle(stars >= lowestShiningGrade ? "RowGold" : "Row");
    heroMarks::showStars(*this, stars, heroMarks::Unlit::dark, {}, "_N_canvas_star_");
    heroMarks::showClass(*c("_N_canvas_skill"), cell.career);
    heroMarks::showElite(*c("_N_jy"), cell.rank);
    setShown("_N_award", cell.isBonus);
}
