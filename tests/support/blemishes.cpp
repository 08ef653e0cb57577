#include "support/blemishes.h"

#include "engine/display/Stage.h"
#include "engine/text/TextField.h"
#include "ui/widgets/BitmapEx.h"
#include "ui/widgets/textureSearch.h"

#include <algorithm>
#include <cmath>
#include <regex>

namespace {

constexpr double slack = 1; // a glyph's advance includes a margin
constexpr Rect everywhere{-1e6, -1e6, 2e6, 2e6};

Rect onStage(const Rect& local, const DisplayObject& object) {
    const Point from = object.localToGlobal({local.x, local.y});
    const Point to = object.localToGlobal({local.right(), local.bottom()});
    return {std::min(from.x, to.x), std::min(from.y, to.y), std::abs(to.x - from.x), std::abs(to.y - from.y)};
}

bool leaves(const Rect& inner, const Rect& outer) {
    const Rect room = outer.inflated(slack);
    return !inner.empty() &&
           (inner.x < room.x || inner.y < room.y || inner.right() > room.right() || inner.bottom() > room.bottom());
}

// Without the leading above the first line and below the last, which may stick out unseen.
Rect inkOf(const TextLayout& layout) {
    const double leading = layout.lineHeight - layout.size;
    const double height = std::min(layout.bounds.height, layout.linesInBox * layout.lineHeight);
    return {layout.bounds.x, layout.bounds.y + leading / 2, layout.bounds.width, height - leading};
}

bool losesLines(const TextLayout& layout) {
    return std::any_of(layout.lines.begin() + layout.linesInBox, layout.lines.end(),
                       [](const TextLayout::Line& line) { return line.width > 0; });
}

std::string sizeText(const Rect& rect) {
    return std::to_string(std::lround(rect.width)) + " x " + std::to_string(std::lround(rect.height));
}

class Inspection {
public:
    explicit Inspection(const Stage& stage) : screen{0, 0, stage.stageWidth(), stage.stageHeight()} {
        look(stage, "the stage", everywhere);
    }

    std::vector<std::string> found;

private:
    void look(const DisplayObject& object, const std::string& outerName, Rect clip) {
        if (!object.visible() || object.alpha() == 0)
            return;
        const std::string& name = object.name.empty() ? outerName : object.name;
        if (const auto* label = dynamic_cast<const TextField*>(&object))
            read(*label, name, clip);
        if (const auto* holder = dynamic_cast<const BitmapEx*>(&object))
            if (!holder->texture() && textureSearch::namesAPicture(holder->textureName))
                found.push_back(name + " lacks its picture \"" + holder->textureName + '"');
        if (const auto* container = dynamic_cast<const Sprite*>(&object)) {
            if (container->clipRect())
                clip = clip.intersection(onStage(*container->clipRect(), object));
            for (const Ref<DisplayObject>& child : container->children())
                look(*child, name, clip);
        }
    }

    void read(const TextField& label, const std::string& name, const Rect& clip) {
        static const std::regex placeholder(R"(T\d\d|\bT\d\b|\{\d+\})");
        const auto complain = [&](const std::string& how) {
            found.push_back("the text of " + name + ' ' + how + ": \"" + label.text() + '"');
        };
        const Rect seen = onStage(inkOf(label.layout()), label).intersection(clip);
        if (std::regex_search(label.text(), placeholder))
            complain("holds a placeholder");
        if (losesLines(label.layout()) || leaves(seen, onStage(label.box(), label)))
            complain("leaves its box (" + sizeText(label.textBounds()) + " in " + sizeText(label.box()) + ")");
        if (leaves(seen, screen))
            complain("leaves the stage");
    }

    Rect screen;
};

} // namespace

std::vector<std::string> blemishesOn(const Stage& stage) {
    return Inspection(stage).found;
}
