/*
 * Probes the stage with hit tests on a grid, so a control counts only where a touch would really
 * reach it. On top of that it lists the buttons that lie under two fixed strips in which news
 * appears, leaving out those in a narrower clipped list or in certain upper layers.
 */
#include "support/controlsOnShow.h"

#include "core/config/AccountInfo.h"
#include "core/display/LayerMgr.h"
#include "engine/display/Stage.h"
#include "login/GameScreenSource.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double scanStep = 12; // no control is smaller
constexpr Rect marquee{0, 810, 640, 44}, banner{8, 115, 624, 44};
constexpr double rim = 1.0 / 8; // of a button's height

bool isScrolled(const DisplayObject* object) {
    constexpr double pageWidth = 640; // a page is cut too, but is no list
    for (; object; object = object->parent())
        if (const auto* list = dynamic_cast<const Sprite*>(object);
            list && list->clipRect() && list->clipRect()->width < pageWidth)
            return true;
    return false;
}

bool liesAboveTheNews(const DisplayObject& object) {
    return object.isWithin(LayerMgr::TopLayer) || object.isWithin(LayerMgr::GuideLayer) ||
           object.isWithin(LayerMgr::TipsLayer);
}

} // namespace

// Climbs to the nearest ancestor that has a name. If there is none, it ends at the root and the
// name stays empty.
std::string ShownControl::name() const {
    const DisplayObject* named = control;
    while (named->name.empty() && named->parent())
        named = named->parent();
    return named == control ? named->name : "a part of " + named->name;
}

std::vector<ShownControl> controlsOnShow(Stage& stage, const Rect& area) {
    const auto distance = [&](const DisplayObject& control, Point place) {
        const Point middle = control.getBounds(&stage).center();
        return std::hypot(place.x - middle.x, place.y - middle.y);
    };
    std::vector<ShownControl> found;
    // Probes the middle of each cell of the grid: a strip 44 high that begins at 810 is tried at
    // 816, 828, 840 and 852.
    for (double y = area.y + scanStep / 2; y < area.bottom(); y += scanStep)
        for (double x = area.x + scanStep / 2; x < area.right(); x += scanStep) {
            const Point place{x, y};
            DisplayObject* hit = stage.hitTest(place);
            // A hit on some part is traced to the control it belongs to; the stage itself counts
            // as a miss.
            DisplayObject* control = hit ? hit->control() : nullptr;
            if (!control || control == &stage)
                continue;
            const auto known = std::ranges::find(found, control, &ShownControl::control);
            // Each control is listed once, in the order of the first hits. Later hits only move
            // its place closer to its middle, so the place is one where the control was really
            // hit, even if its middle is covered.
            if (known == found.end())
                found.push_back({control, place});
            else if (distance(*control, place) < distance(*control, known->place))
                known->place = place;
        }
    return found;
}

std::vector<std::string> buttonsUnderTheNews(Stage& stage) {
    std::vector<std::string> hidden;
    if (AccountInfo::level == 0 || GameScreenSource::isBattleShown())
        return hidden; // no news comes then
    for (const Rect& news : {marquee, banner})
        for (const ShownControl& each : controlsOnShow(stage, news)) {
            const Rect place = each.control->getBounds(&stage);
            // Only the height counts: a button 80 high may reach 10 into the strip, and is
            // reported from there on.
            if (place.intersection(news).height > rim * place.height && !isScrolled(each.control) &&
                !liesAboveTheNews(*each.control))
                hidden.push_back("the news hides " + each.name() + " at y " + std::to_string(std::lround(place.y)));
        }
    return hidden;
}
