/*
 * Shows a table row as an item cell and can send a light from it across the tips layer. `setInfo`
 * and `setBlick` store their value and redraw. `fly` starts a frame counter, `flyOn` acts on its
 * milestones, and `land` ends the flight at the last frame or when the cell leaves the stage.
 */
#include "treasures/cards/FairyCfgItem.h"

#include "core/display/LayerMgr.h"
#include "items/bag/ItemCfg.h"

#include <cmath>

namespace {

constexpr std::string_view lightFile = "Assets/Ui/fairy/effect/jlq.atf";
constexpr double lightFrameRate = 21, lightSeconds = 5;
constexpr int appearFrame = 10, startFrame = 20, flightFrames = 20, lastFrame = 41;
constexpr Point startOffset{-45, 190}, goal{110, 110}; // from the cell's place on its page; on the tips layer

} // namespace

void FairyCfgItem::init() {
    FairyCard::init();
    addEventListener(DisplayEvent::removedFromStage, {this, &FairyCfgItem::land});
}

void FairyCfgItem::setInfo(const ItemCfg* row) {
    _vo = row;
    draw();
}

void FairyCfgItem::setBlick(bool value) {
    isTicked = value;
    draw();
}

FairyCard::Face FairyCfgItem::face() const {
    const bool isFairy = _vo && _vo->type_1 == ItemType::FAIRY;
    // Nobody owns this item, so a fairy is shown at level 1. An empty cell stays without a tick
    // even if one was set.
    return {.row = _vo, .level = isFairy ? std::optional(1) : std::nullopt, .isTicked = _vo && isTicked};
}

void FairyCfgItem::fly() {
    // Counting from 0 again lets a call during a flight start the sequence over.
    flightFrame = 0;
    addFrameListener({this, &FairyCfgItem::flyOn});
}

void FairyCfgItem::flyOn() {
    const Point start{x() + startOffset.x, y() + startOffset.y};
    if (++flightFrame == appearFrame) {
        light.play(*LayerMgr::TipsLayer, lightFile,
                   {.place = start, .seconds = lightSeconds, .frameRate = lightFrameRate});
    } else if (flightFrame == lastFrame) {
        land();
    } else if (flightFrame >= startFrame && light.isPlaying()) {
        // The share of the way covered: frame 20 gives 1 / 20 = 0.05, and frame 39 gives 20 / 20 =
        // 1, which is the goal.
        const double flown = (flightFrame - startFrame + 1.0) / flightFrames;
        light.movie()->setPosition(std::lerp(start.x, goal.x, flown), std::lerp(start.y, goal.y, flown));
    }
}

void FairyCfgItem::land() {
    // This also runs when a cell leaves the stage without a flight.
    removeFrameListener({this, &FairyCfgItem::flyOn});
    light.stop();
}
