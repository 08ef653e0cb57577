/*
 * Turns touches on the plots into a tap or a drag of a building. A touch makes a grip, and a long
 * press on a building lifts it: its plot is hidden and a loose copy follows the finger. Two
 * carrier cells play the swap as the copy passes over plots, one bringing the hovered building
 * home, the other taking the previous one back. All this is display only; a move is requested
 * once, when the finger lets go. Both a drop and a cancel go through breakOff, which puts the
 * plots back.
 */
#include "village/town/PlotDrag.h"

#include "core/notify/GameDispatcher.h"
#include "engine/base/chance.h"
#include "village/VillageCtrl.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"

namespace {

constexpr double copyScale = 1.1, copyOffset = -10;
constexpr double dropSquareInset = 8, dropSquareSide = 200;
constexpr double carrySeconds = 0.2;
constexpr int shakePeriod = 5, secondShakeStep = 2;
constexpr double widestShake = 0.03; // radians

Ref<VillageBuildingItem> addLooseCell(Sprite& grid, std::string_view name) {
    const auto cell = grid.add<VillageBuildingItem>();
    cell->name = name;
    cell->touchable = false;
    cell->hide();
    return cell;
}

void openWindowOf(int pos) {
    if (const SCMD5020Info* building = village().getBuildingByPos(pos)) {
        village()._curBuilding = building->a_id;
        GameDispatcher::sendNotify(VillageInstance::VILLAGE_BUILDING_INFO_OPEN);
    } else {
        village()._curPos = pos;
        GameDispatcher::sendNotify(VillageInstance::VILLAGE_CHOOSE_BUILD_VIEW_OPEN);
    }
}

} // namespace

PlotDrag::PlotDrag(Sprite& grid, Plots plots, Handler<> changed)
    : grid(grid), plots(std::move(plots)), changed(std::move(changed)) {
    goingBack.cell = addLooseCell(grid, "goingBack");
    makingWay.cell = addLooseCell(grid, "makingWay");
    copy = addLooseCell(grid, "lifted");
    copy->setScale(copyScale);
    for (int pos = 1; pos <= villageRules::plotCount; ++pos)
        plot(pos).addTouchListener({this, [this, pos](TouchEvent& event) { onTouch(event, pos); }});
}

void PlotDrag::onTouch(TouchEvent& event, int pos) {
    for (const Touch* touch : event.getTouches(event.currentTarget)) {
        // A second finger is ignored while one grips, but a new touch by the gripping finger
        // starts over.
        const bool grips = grip && grip->finger == touch->id;
        if (touch->phase == TouchPhase::began && (!grip || grips))
            begin(*touch, pos);
        else if (touch->phase == TouchPhase::moved && grips)
            follow(*touch);
        else if (touch->phase == TouchPhase::ended && grips)
            end(*touch);
    }
}

void PlotDrag::begin(const Touch& touch, int pos) {
    breakOff();
    // An empty plot gets a grip too, without a building, so that letting go counts as a tap. No
    // press begins for it, so nothing can be lifted.
    grip = Grip{.finger = touch.id, .pos = pos, .buildingId = {}};
    const SCMD5020Info* building = village().getBuildingByPos(pos);
    if (!building)
        return;
    grip->buildingId = building->a_id;
    copy->setInfo(building);
    copy->setPosition(plot(pos).x() + copyOffset, plot(pos).y() + copyOffset);
    press.begin({this, &PlotDrag::lift});
}

void PlotDrag::lift() {
    copy->show();
    plot(grip->pos).hide();
    changed();
}

void PlotDrag::follow(const Touch& touch) {
    const Point movement = touch.getMovement(&grid);
    // The copy moves even while it is hidden, so it has kept up with the finger when the press
    // lifts it.
    copy->setPosition(copy->x() + movement.x, copy->y() + movement.y);
    if (const int pos = plotUnderCopy();
        press.isHeld() && pos != 0 && pos != grip->hoveredPos && !makingWay.isUnderWay())
        hover(pos);
}

// A plot's centre must lie strictly inside a square set in from the copy's corner: with the copy
// at x 100, between 108 and 308, and likewise for y. The lowest matching plot wins.
int PlotDrag::plotUnderCopy() const {
    const auto isInside = [](double centre, double corner) {
        return centre > corner + dropSquareInset && centre < corner + dropSquareInset + dropSquareSide;
    };
    constexpr Point centre = VillageBuildingItem::CENTRE;
    for (int pos = 1; pos <= villageRules::plotCount; ++pos)
        if (isInside(plot(pos).x() + centre.x, copy->x()) && isInside(plot(pos).y() + centre.y, copy->y()))
            return pos;
    return 0;
}

// Say home is 3 and the finger goes from 4 to 5: building 4 travels from 3 back to 4, and building
// 5 from 5 to 3. Plot 4 shows again on arrival unless it is hovered once more. Back over home,
// only the return trip is played.
void PlotDrag::hover(int pos) {
    const int home = grip->pos, left = std::exchange(grip->hoveredPos, pos);
    plot(pos).hide();
    plot(home).hide();
    if (left != 0 && left != home)
        carry(goingBack, left, home, left, {this, [this, left] { plot(left).setVisible(grip->hoveredPos != left); }});
    if (pos != home)
        carry(makingWay, pos, pos, home, {this, [this, pos, home] {
                                              plot(home).setInfo(village().getBuildingByPos(pos));
                                              plot(home).show();
                                          }});
}

void PlotDrag::carry(Carrier& carrier, int ownerPos, int fromPos, int toPos, const Handler<>& arrived) {
    // The carrier has one cell, about to be reused, so a trip under way is finished first.
    if (carrier.isUnderWay())
        carrier.way->complete();
    VillageBuildingItem* cell = carrier.cell.get();
    cell->setInfo(village().getBuildingByPos(ownerPos));
    cell->setPosition(plot(fromPos).x(), plot(fromPos).y());
    cell->show();
    carrier.way = share(&Tween::to(cell, carrySeconds, Easing::easeOut).moveTo(plot(toPos).x(), plot(toPos).y()));
    carrier.way->onComplete = {cell, [cell, arrived] {
                                   cell->hide();
                                   arrived();
                               }};
}

void PlotDrag::Carrier::stop() {
    if (way)
        way->stop();
    cell->hide();
}

void PlotDrag::end(const Touch& touch) {
    // These must be read first, since breakOff clears the grip and the press.
    const Grip ended = *grip;
    const bool wasLifted = press.isHeld();
    const int dropPos = plotUnderCopy();
    breakOff();
    if (touch.lost)
        return;
    if (!wasLifted)
        openWindowOf(ended.pos);
    else if (dropPos != 0)
        VillageCtrl::getInstance().move(*ended.buildingId, dropPos);
}

void PlotDrag::breakOff() {
    const bool held = holdsBuilding();
    // The grip goes before changed() is called, or holdsBuilding would still be true and the view
    // would refuse to redraw.
    grip.reset();
    if (!held)
        return;
    press.cancel();
    makingWay.stop();
    goingBack.stop();
    copy->hide();
    for (const Ref<VillageBuildingItem>& each : plots) {
        each->show();
        each->setRotation(0);
    }
    changed();
}

void PlotDrag::shake() {
    if (!press.isHeld())
        return;
    // The step runs 1, 2, 3, 4, 0 and the angles change at 2 and 0, so after two and three frames
    // in turn.
    shakeStep = (shakeStep + 1) % shakePeriod;
    if (shakeStep == 0 || shakeStep == secondShakeStep)
        for (const Ref<VillageBuildingItem>& each : plots)
            each->setRotation(chance::fraction() * widestShake);
}
