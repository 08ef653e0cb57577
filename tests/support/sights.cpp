/*
 * Walks down the display tree and notes what each visible object looks like, under the path of
 * names that leads to it. Sights is a set, so equal things at the same path count once, unless
 * their places are told and differ. Two such sets can then be compared with unlike.
 */
#include "support/sights.h"

#include "engine/display/Sprite.h"
#include "engine/text/TextField.h"
#include "engine/text/TextInput.h"
#include "ui/widgets/BitmapEx.h"
#include "ui/widgets/Canvas.h"

#include <algorithm>
#include <cmath>
#include <regex>

namespace {

constexpr double pageWidth = 640; // a page is cut too, but is no list

// "Ends in 01:30" becomes "Ends in #", while a plain number such as 20 stays and still counts as a
// difference.
std::string withoutTime(const std::string& text) {
    static const std::regex time(R"(\d+[dhms]\b|\d+(:\d\d)+)");
    return std::regex_replace(text, time, "#");
}

// An empty answer means that the object has no look of its own, and collect then enters nothing
// for it.
std::string lookOf(const DisplayObject& object) {
    if (const auto* label = dynamic_cast<const TextField*>(&object))
        return withoutTime(label->text());
    if (const auto* input = dynamic_cast<const TextInput*>(&object))
        return input->text();
    if (const auto* picture = dynamic_cast<const BitmapEx*>(&object))
        return picture->path() + picture->textureName;
    if (const auto* background = dynamic_cast<const Canvas*>(&object))
        return std::string(background->styleName());
    return "";
}

// A list keeps some cells beyond its ends, by the way that it was scrolled.
bool isClippedAway(const DisplayObject& object) {
    for (const Sprite* around = object.parent(); around; around = around->parent())
        if (const auto& clip = around->clipRect(); clip && !clip->intersects(object.getBounds(around)))
            return true;
    return false;
}

std::string placeInItsList(const DisplayObject& object) {
    // The nearest ancestor with a clip narrower than a page counts as the list.
    for (const Sprite* around = object.parent(); around; around = around->parent())
        if (around->clipRect() && around->clipRect()->width < pageWidth) {
            // Measured from the list's own corner, so moving the whole list changes nothing: 150,
            // 300 in a list at 100, 200 gives " at 50, 100".
            const Point place = object.localToGlobal({}), corner = around->localToGlobal({});
            return " at " + std::to_string(std::lround(place.x - corner.x)) + ", " +
                   std::to_string(std::lround(place.y - corner.y));
        }
    return "";
}

void collect(const DisplayObject& object, const std::string& around, Places places, Sights& sights) {
    if (!object.visible() || object.alpha() == 0)
        return;
    const std::string name = object.name.empty() ? around : around + "/" + object.name;
    if (const std::string look = lookOf(object); !look.empty() && !isClippedAway(object))
        sights.insert(name + ": " + look + (places == Places::told ? placeInItsList(object) : ""));
    // Children are visited even when the object has a look of its own or is clipped away.
    if (const auto* container = dynamic_cast<const Sprite*>(&object))
        for (const Ref<DisplayObject>& child : container->children())
            collect(*child, name, places, sights);
}

} // namespace

Sights sightsOn(const DisplayObject& root, Places places) {
    Sights sights;
    collect(root, "", places, sights);
    return sights;
}

Sights unlike(const Sights& one, const Sights& other) {
    Sights inOneAlone;
    // Takes from both sides: {a, b} and {b, c} give {a, c}, and equal sets give none. Both inputs
    // must be sorted, as sets are.
    std::ranges::set_symmetric_difference(one, other, std::inserter(inOneAlone, inOneAlone.end()));
    return inOneAlone;
}
