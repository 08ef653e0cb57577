/*
 * Walks the display tree of a stage and gathers a sentence for each flaw that can be seen. The
 * walk judges a label by its layout, its box and the clips above it, and keeps those of which
 * something shows. A second pass works on pixels: it takes screenshots with and without these
 * texts, measures their contrast, then looks at pairs that meet. Labels are hidden for the
 * screenshots and shown again afterwards.
 */
#include "support/blemishes.h"

#include "core/display/LayerMgr.h"
#include "engine/app/Engine.h"
#include "engine/text/TextField.h"
#include "engine/text/utf.h"
#include "engine/texture/Picture.h"
#include "support/LargestValues.h"
#include "support/contrast.h"
#include "ui/view/BaseView.h"
#include "ui/widgets/BitmapEx.h"
#include "ui/widgets/textureSearch.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <regex>

namespace {

constexpr double slack = 1; // a glyph's advance includes a margin
constexpr double smallestReadableSize = 10;
// Stands for "no clip yet": large enough that the intersection with it cuts nothing off.
constexpr Rect everywhere{-1e6, -1e6, 2e6, 2e6};

// Maps two opposite corners and sorts them, so that a mirrored object still gives a positive width
// and height.
Rect onStage(const Rect& local, const DisplayObject& object) {
    const Point from = object.localToGlobal({local.x, local.y});
    const Point to = object.localToGlobal({local.right(), local.bottom()});
    return {std::min(from.x, to.x), std::min(from.y, to.y), std::abs(to.x - from.x), std::abs(to.y - from.y)};
}

// An empty inner rectangle leaves nothing, so a text that is clipped away entirely brings no
// complaint.
bool leaves(const Rect& inner, const Rect& outer) {
    const Rect room = outer.inflated(slack);
    return !inner.empty() &&
           (inner.x < room.x || inner.y < room.y || inner.right() > room.right() || inner.bottom() > room.bottom());
}

// Without the leading above the first line and below the last, which may stick out unseen.
Rect inkOf(const TextLayout& layout) {
    const double leading = layout.lineHeight - layout.size;
    // With letters of size 20, a line height of 26 and two lines in the box, the leading is 6: the
    // ink begins 3 below the top of the bounds and is at most 52 - 6 = 46 high.
    const double height = std::min(layout.bounds.height, layout.linesInBox * layout.lineHeight);
    return {layout.bounds.x, layout.bounds.y + leading / 2, layout.bounds.width, height - leading};
}

bool isChinese(char32_t letter) {
    const auto isFrom = [letter](char32_t first, char32_t last) { return letter >= first && letter <= last; };
    const bool isSign = isFrom(0x3000, 0x303F) || isFrom(0xFF00, 0xFF5E); // as in "（Lv.5）"
    // The exception for fullWidthLetters holds for ideographs only; a sign from the two ranges
    // above counts in any case.
    return isSign || (isFrom(0x4E00, 0x9FFF) && utf::decode(fullWidthLetters).find(letter) == std::u32string::npos);
}

bool losesLines(const TextLayout& layout) {
    // Lines behind the first linesInBox don't show. Blank ones among them have no width and are no
    // loss. linesInBox must not exceed the number of lines.
    return std::any_of(layout.lines.begin() + layout.linesInBox, layout.lines.end(),
                       [](const TextLayout::Line& line) { return line.width > 0; });
}

std::string sizeText(const Rect& rect) {
    return std::to_string(std::lround(rect.width)) + " x " + std::to_string(std::lround(rect.height));
}

// Does its whole work in the constructor, after which `found` is complete: first the complaints of
// the walk, then those of the comparison of pixels.
class Inspection {
public:
    explicit Inspection(Stage& stage) : stage(stage), room{0, 0, stage.stageWidth(), stage.stageHeight()} {
        look(stage, "the stage", everywhere);
        // Without a text in sight no screenshot is taken.
        if (!texts.empty())
            compareWithGround();
    }

    std::vector<std::string> found;

private:
    struct Text {
        TextField& label;
        std::string name;
        // What the clips leave of the ink; empty when they leave nothing.
        Rect seen;                        // on the stage
        const BaseView* screen = nullptr; // the window, or the page
    };

    // Goes down the tree with what the ancestors hand on: the nearest name, the common part of
    // their clips in stage coordinates, and the screen. An invisible or fully transparent object
    // ends the walk for everything below it.
    void look(DisplayObject& object, const std::string& outerName, Rect clip, const BaseView* screen = nullptr) {
        if (!object.visible() || object.alpha() == 0)
            return;
        const std::string& name = object.name.empty() ? outerName : object.name;
        // The outermost view is kept, so texts of views nested in one page belong to the same
        // screen and are compared with each other.
        if (!screen)
            screen = dynamic_cast<const BaseView*>(&object);
        if (auto* label = dynamic_cast<TextField*>(&object))
            read({*label, name, onStage(inkOf(label->layout()), *label).intersection(clip), screen});
        if (const auto* holder = dynamic_cast<const BitmapEx*>(&object))
            if (!holder->texture() && textureSearch::namesAPicture(holder->textureName))
                found.push_back(name + " lacks its picture \"" + holder->textureName + '"');
        if (const auto* container = dynamic_cast<const Sprite*>(&object)) {
            // The clip narrows for the children only; the object itself has been judged by the
            // clips above it.
            if (container->clipRect())
                clip = clip.intersection(onStage(*container->clipRect(), object));
            for (const Ref<DisplayObject>& child : container->children())
                look(*child, name, clip, screen);
        }
    }

    void read(const Text& text) {
        // Catches "T12" even inside a word, "T1" only as a word of its own, and a number in braces
        // such as "{0}".
        static const std::regex placeholder(R"(T\d\d|\bT\d\b|\{\d+\})");
        // Catches "LV 5", "Lv5", "Lv:5" and "5 Lv" but lets "Lv.5" pass; catches "VIP2" but not
        // "VIP 2"; catches "x20" at the start or after a blank or a bracket, and "Gold×20" for its
        // missing blank.
        static const std::regex oddMark(R"(\b(LV|lv)\W?\d|\bLv[: ]?\d|\d Lv\b|\bVIP\d|(^|[ (])[xX] ?\d|[a-z]×\d)");
        const TextField& label = text.label;
        if (std::regex_search(label.text(), placeholder))
            complain(text, "holds a placeholder");
        if (std::regex_search(label.text(), oddMark))
            complain(text, "has another form than \"Lv.20\", \"Gold ×20\" or \"VIP 2\"");
        if (!label.isWithin(LayerMgr::LogLayer) && std::ranges::any_of(label.layout().characters, isChinese))
            complain(text, "is in Chinese");
        // Two ways to lose room: the layout has dropped whole lines, or what is seen of the ink
        // reaches beyond the box. As the seen part is used, ink that a clip hides isn't held
        // against the text here.
        if (losesLines(label.layout()) || leaves(text.seen, onStage(label.box(), label)))
            complain(text, "leaves its box (" + sizeText(label.textBounds()) + " in " + sizeText(label.box()) + ")");
        if (leaves(text.seen, room) || runsOut(text))
            complain(text, "leaves the stage");
        // An ellipsis that ends the laid-out characters but not the text itself comes from the
        // layout, which has shortened the text.
        if (label.layout().characters.ends_with(U'…') && !label.text().ends_with("…"))
            complain(text, "has lost its end");
        else if (!text.seen.empty() && label.layout().size < smallestReadableSize)
            complain(text, "has letters of only " + std::to_string(std::lround(label.layout().size)));
        // Only labels reached through visible objects get here, and they are visible themselves.
        // The later passes rely on it when they set each one back to visible.
        if (!text.seen.empty())
            texts.push_back(text);
    }

    // Behind the stage's right edge, where a page's clip hides it.
    bool runsOut(const Text& text) const {
        // On a stage 640 wide, a text seen up to 640 whose unclipped ink ends at 660 is reported.
        // One that a list cuts off at 300 is not, as it doesn't reach the edge.
        return !text.seen.empty() && text.seen.right() > room.right() - slack &&
               onStage(inkOf(text.label.layout()), text.label).right() > room.right() + slack;
    }

    void compareWithGround() {
        Engine& engine = Engine::getInstance();
        const Picture screen = engine.screenshot();
        // All are hidden before the one screenshot, so the ground of a text never holds the
        // letters of another.
        for (const Text& text : texts)
            text.label.setVisible(false);
        const Picture ground = engine.screenshot();
        for (const Text& text : texts)
            text.label.setVisible(true);

        std::vector<Text> readable;
        for (const Text& text : texts) {
            const std::uint32_t color = text.label.color();
            const std::optional<double> measured = contrastOfText(color, onScreen(text.seen), screen, ground);
            // A text without a measurement shows its own colour nowhere, so it takes no part in
            // the comparison of pairs either.
            if (measured)
                readable.push_back(text);
            // A missing measurement counts as exactly the least contrast, which isn't below
            // itself, so no complaint follows.
            const double contrast = measured.value_or(leastContrast);
            char how[80];
            std::snprintf(how, sizeof how, "stands out by only %.1f to 1 in %06X", contrast, color);
            if (contrast < leastContrast)
                complain(text, how);
        }
        compareWithEachOther(readable, ground);
    }

    // A text that another one covers with its own ground, as in a menu, doesn't count.
    void compareWithEachOther(const std::vector<Text>& readable, const Picture& ground) {
        // Holds addresses of elements of `readable`, which must not change while the pairs are in
        // use.
        std::vector<std::pair<const Text*, const Text*>> pairs; // the lower one first
        for (auto lower = readable.begin(); lower != readable.end(); ++lower)
            for (auto upper = lower + 1; upper != readable.end(); ++upper) {
                // A window may lie over the texts of a page, so only texts of the same screen are
                // held against each other.
                if (lower->screen != upper->screen)
                    continue;
                if (overlap(lower->seen, upper->seen))
                    pairs.emplace_back(&*lower, &*upper);
                else if (touch(*lower, *upper))
                    complain(*lower, "touches that of " + upper->name + " (\"" + upper->label.text() + "\")");
            }
        if (pairs.empty())
            return;
        // With the upper texts hidden, a pixel of the shared area that still differs from the bare
        // ground shows a letter left standing there. If none differs, the lower text is blank or
        // covered at that place and the pair is let go.
        for (const auto& [lower, upper] : pairs)
            upper->label.setVisible(false);
        const Picture lowerOnes = Engine::getInstance().screenshot();
        for (const auto& [lower, upper] : pairs)
            upper->label.setVisible(true);
        for (const auto& [lower, upper] : pairs)
            if (differ(lowerOnes, ground, onScreen(lower->seen.intersection(upper->seen))))
                complain(*lower, "runs into that of " + upper->name + " (\"" + upper->label.text() + "\")");
    }

    static bool overlap(const Rect& one, const Rect& other) {
        // Both directions must exceed this: a shared strip 40 wide and 3 high is no overlap, but
        // goes on to the test for touching.
        constexpr double closeness = 3;
        const Rect shared = one.intersection(other);
        return shared.width > closeness && shared.height > closeness;
    }

    // Side by side in one row, where those of two controls read as one word.
    static bool touch(const Text& one, const Text& other) {
        constexpr double narrowestGap = 2;
        const Rect &first = one.seen, &second = other.seen;
        // Texts from 10 to 50 and from 51 to 90 have a gap of 1 and touch; the gap is negative
        // when they overlap sideways. They count as one row only if they share more than half the
        // height of the lower of the two.
        const double gap = std::max(first.x, second.x) - std::min(first.right(), second.right());
        const double sharedHeight = std::min(first.bottom(), second.bottom()) - std::max(first.y, second.y);
        return one.name != other.name && !bringsABlank(one) && !bringsABlank(other) && gap < narrowestGap &&
               2 * sharedHeight > std::min(first.height, second.height);
    }

    // A blank at either end already parts the words, so such a text may stand close to its
    // neighbour.
    static bool bringsABlank(const Text& text) {
        return text.label.text().starts_with(' ') || text.label.text().ends_with(' ');
    }

    static bool differ(const Picture& one, const Picture& other, const Rect& place) {
        for (int y = static_cast<int>(place.y); y < place.bottom(); ++y)
            for (int x = static_cast<int>(place.x); x < place.right(); ++x)
                if (one.pixel(x, y) != other.pixel(x, y))
                    return true;
        return false;
    }

    Rect onScreen(const Rect& place) const {
        const Engine& engine = Engine::getInstance();
        // Screenshots are measured in pixels of the screen, `seen` in units of the stage. Only the
        // engine's own stage is converted; for another one the two are taken as equal.
        if (&stage != &engine.stage())
            return place;
        const Point from = engine.toScreen({place.x, place.y}), to = engine.toScreen({place.right(), place.bottom()});
        return {from.x, from.y, to.x - from.x, to.y - from.y};
    }

    void complain(const Text& text, const std::string& how) {
        found.push_back("the text of " + text.name + ' ' + how + ": \"" + text.label.text() + '"');
    }

    const Stage& stage;
    const Rect room;
    // In the order of the walk. They refer to the labels themselves, so the tree must stay as it
    // is during the inspection.
    std::vector<Text> texts;
};

} // namespace

std::vector<std::string> blemishesOn(Stage& stage) {
    return Inspection(stage).found;
}
