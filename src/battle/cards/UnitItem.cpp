/*
 * Fills one unit's panel on a battle screen with its face, level and health. Health is drawn by
 * two bars, a front one and a trail that lags behind it, and the three health methods first stop
 * the tweens still running on both. Shares run from 0 to 1 and are not clamped here.
 */
#include "battle/cards/UnitItem.h"

#include "battle/run/StepHandOut.h"
#include "core/color/Color.h"
#include "core/stage/Global.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"

#include <cmath>

namespace {

constexpr double barPace = 150, trailPace = 50; // pixels a second
constexpr double secondsWithoutChange = 0.1;

Rect placeOf(const DisplayObject& control) {
    return {control.x(), control.y(), control.width(), control.height()};
}

// At 150 pixels a second, 90 pixels take 0.6 seconds, and half that when the multiple is 2.
// Without a change it still runs briefly, so that a completion handler gets its call.
Tween& drain(DisplayObject& bar, double width, double pace) {
    const double way = std::abs(bar.width() - width);
    return Tween::to(&bar, (way > 0 ? way / pace : secondsWithoutChange) / StepHandOut::multiple)
        .animate("width", width);
}

} // namespace

// The head's place and the bar's full width are measured now, before a picture or a health value
// changes them.
UnitItem::UnitItem(const BaseView& screen, std::string_view itemName)
    : sprite(screen.container(itemName)), effectRect(placeOf(*screen.q("_N_bitmapex_head", sprite))), screen(screen),
      bar(screen.q("_greenline", sprite)), trail(screen.q("_bg", sprite)), fullWidth(bar->width()) {
    sprite->setVisible(false);
    sprite->touchable = false;
}

void UnitItem::showFace(const UnitFace& face) {
    sprite->setVisible(true);
    part<TextField>("_N_label_name")->setText(face.name);
    part<TextField>("_N_label_name")->setColor(face.nameColor);
    part<Canvas>("_N_canvas_tab")->setStyle(Color::StarFightTab(face.plateGrade));
    part<Canvas>("_N_canvas_circle")->setStyle(Color::StarRankTab(face.ringGrade));
    part<Canvas>("_up")->setStyle(Color::getAdvanUp(face.advance));
    part<Canvas>("_down")->setStyle(Color::getAdvanDown(face.advance));

    const auto rank = part<Canvas>("_N_canvas_jingying");
    rank->setStyle(Color::rankStytle(face.rank));
    rank->setVisible(face.rank > 0);

    const auto mark = part<BitmapEx>("_N_bitmapex_boss");
    mark->setVisible(!face.mark.empty());
    if (mark->visible())
        mark->autoSearchTexture(face.mark, "minorFight");

    const auto career = part<Canvas>("_N_canvas_career");
    // Career 0 and numbers beyond the icon list hide the sign, which also keeps the lookup below
    // in range.
    career->setVisible(face.career > 0 && face.career < std::ssize(Global::CAREER_ICON));
    if (career->visible())
        career->setStyle(Global::CAREER_ICON[std::size_t(face.career)]);

    part<BitmapEx>("_N_bitmapex_head")->load(face.head, {this, &UnitItem::placeHead});
}

// Runs when the picture has loaded. The head takes its natural size first, then its lower right
// corner is put on the marker: a 40 by 50 head with the marker at (60, 80) goes to (20, 30).
void UnitItem::placeHead() {
    const auto head = part<BitmapEx>("_N_bitmapex_head");
    const auto corner = part<DisplayObject>("_headIconPoint");
    head->setAutoSize(true);
    head->setPosition(corner->x() - head->width(), corner->y() - head->height());
}

void UnitItem::showLevel(int level) {
    part<TextField>("_N_label_level")->setText("Lv." + std::to_string(level));
}

void UnitItem::stopBars() {
    Juggler::getInstance().removeTweens(bar.get());
    Juggler::getInstance().removeTweens(trail.get());
}

void UnitItem::setHealth(double share) {
    stopBars();
    bar->setWidth(fullWidth * share);
    trail->setWidth(fullWidth * share);
}

// The front bar jumps and the trail follows in the given time, which is not divided by the
// multiple.
void UnitItem::dropHealth(double share, double trailSeconds) {
    stopBars();
    bar->setWidth(fullWidth * share);
    Tween::to(trail.get(), trailSeconds).animate("width", fullWidth * share);
}

// `drained` hangs on the trail: from equal widths it needs three times as long as the front bar,
// so both are down by then.
void UnitItem::drainHealth(double share, Handler<> drained) {
    stopBars();
    drain(*bar, fullWidth * share, barPace);
    drain(*trail, fullWidth * share, trailPace).onComplete = std::move(drained);
}
