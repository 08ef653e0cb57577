/*
 * Runs one hero's place in the comparison: the head, the text of the change, a red square and an
 * arrow. The last two are added here on top of the layout's controls. showHero and showComparison
 * do not touch each other's parts, so a new hero needs both.
 */
#include "items/compose/CompareSlot.h"

#include "core/assets/ColorImageMgr.h"
#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/roster/YLStartManager.h"
#include "items/cards/VerdictArrow.h"

namespace {

constexpr std::string_view frameName = "_L_canvas_pmcbg_1";
constexpr double squareSize = 80;

Point middleOf(const Rect& box) {
    return {box.x + box.width / 2, box.y + box.height / 2};
}

} // namespace

// The arrow's place is measured before the square and the arrow become children, which could widen
// the container's bounds.
CompareSlot::CompareSlot(BaseView& view, const Ref<Sprite>& container)
    : card(view, {frameName, "_L_bitmapex_playericon"}, container), value(view.t("_L_value", container)),
      redSquare(ColorImageMgr::getColorImage(squareSize, squareSize, ColorImageMgr::ALPHA_RED_77)),
      arrow(make<VerdictArrow>(middleOf(container->getBounds(container.get())))) {
    const Point head = middleOf(view.q(frameName, container)->bounds());
    redSquare->name = "redSquare";
    redSquare->setPosition(head.x - squareSize / 2, head.y - squareSize / 2);
    container->addChild(redSquare);
    container->addChild(arrow);
}

void CompareSlot::showHero(const MercBaseInfo* hero) {
    // No hero and a hero without a template both give the plain empty frame.
    if (const MercInitCfgVo* row = hero ? YLStartManager::getInstance().getMercInitCfgVo(hero->mercCfgId) : nullptr)
        card.showPicture(heroPictures::head(row->resId), row->star);
    else
        card.showPicture({}, CardFrame::plainGrade);
}

void CompareSlot::showComparison(const compareRules::Comparison& comparison) {
    redSquare->setVisible(comparison.barred);
    value->setText(comparison.text);
    // An equal piece is green too; only a worse one is red.
    value->setColor(comparison.verdict == equipRules::Verdict::worse ? Color::COLOR_RED : Color::COLOR_GREEN);
    arrow->show(comparison.verdict);
}
