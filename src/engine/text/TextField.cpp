/*
 * Shows a text as quads and puts off the work until it is needed. A change that affects measures
 * drops the layout and asks for a redraw; layout() makes it again when it is wanted, and
 * validate() draws it for the pixels that the field then covers. If glyphs were made for those
 * pixels, a frame listener watches the grid and has them redrawn when it has changed and come to
 * rest.
 */
#include "engine/text/TextField.h"

#include "engine/app/Engine.h"
#include "engine/display/Matrix.h"
#include "engine/text/fonts.h"

#include <algorithm>
#include <cmath>

namespace {

// Coarse enough that a move by whole pixels gives the same number again.
double fractionOf(double place) {
    constexpr double steps = 256;
    // Rounded before the floor is taken, so 10.999 counts as 11 and gives 0, not nearly 1.
    const double rounded = std::round(place * steps) / steps;
    return rounded - std::floor(rounded);
}

// Maps a stage onto a rectangle: with 400 units on 800 pixels from x = 10, place 100 lands at 210.
Matrix stretching(const Stage& stage, const Rect& over) {
    return {over.width / stage.stageWidth(), 0, 0, over.height / stage.stageHeight(), over.x, over.y};
}

} // namespace

TextField::TextField(double width, double height, std::string_view text, std::string_view fontName, double fontSize,
                     std::uint32_t color, bool bold)
    : TextField(width, height, text,
                TextFormat{.fontName = std::string(fontName), .size = fontSize, .color = color, .bold = bold}) {}

TextField::TextField(double width, double height, std::string_view text, TextFormat format)
    : text_(text), format_(std::move(format)), box_{0, 0, width, height} {
    invalidate();
}

template <class Member, class Value>
void TextField::change(Member& member, const Value& value) {
    if (member == value)
        return;
    member = value;
    layout_.reset();
    invalidate();
}

void TextField::setText(std::string_view value) {
    change(text_, value);
}

void TextField::setFormat(const TextFormat& value) {
    change(format_, value);
}

void TextField::setFontName(std::string_view value) {
    change(format_.fontName, value);
}

void TextField::setFontSize(double value) {
    change(format_.size, value);
}

void TextField::setColor(std::uint32_t value) {
    // Colour moves no letter, so the layout stays.
    if (std::exchange(format_.color, value) != value)
        invalidate();
}

void TextField::setHAlign(HAlign value) {
    change(format_.hAlign, value);
}

void TextField::setVAlign(VAlign value) {
    change(format_.vAlign, value);
}

void TextField::setWordWrap(bool value) {
    change(format_.wordWrap, value);
}

void TextField::setAutoScale(bool value) {
    change(format_.autoScale, value);
}

void TextField::setWidth(double value) {
    change(box_.width, value);
}

void TextField::setHeight(double value) {
    change(box_.height, value);
}

const TextLayout& TextField::layout() const {
    if (!layout_)
        layout_.emplace(text_, fonts::named(format_.fontName), format_, box_.width, box_.height);
    return *layout_;
}

void TextField::validate() {
    reset();
    drawnGrid = lastGrid = gridOnScreen();
    if (fonts::named(format_.fontName).draw(*this, layout(), format_, drawnGrid))
        addFrameListener({this, &TextField::followScreen});
    else
        removeFrameListener({this, &TextField::followScreen});
}

PixelGrid TextField::gridOnScreen() const {
    const Engine& engine = Engine::getInstance();
    Matrix toScreen = transformTo(nullptr);
    // A field on the engine's stage passes through the viewport first and then, like the others,
    // through the window.
    if (stage() == &engine.stage())
        toScreen = toScreen.then(stretching(engine.stage(), engine.viewport()));
    toScreen = toScreen.then(stretching(engine.nativeStage(), engine.windowArea()));
    // The longer axis counts, so a text stretched one way is not too coarse in that direction;
    // lengths hold under rotation too.
    return {std::max(std::hypot(toScreen.a, toScreen.b), std::hypot(toScreen.c, toScreen.d)),
            {fractionOf(toScreen.tx), fractionOf(toScreen.ty)}};
}

// A text that moves or grows keeps its glyphs; it gets sharp ones once it has stood still for a frame.
void TextField::followScreen() {
    const PixelGrid grid = gridOnScreen();
    // Drawn at scale 1 and seen at 1.5, 2 and 2 in three frames, it is redrawn at the third.
    if (std::exchange(lastGrid, grid) == grid && grid != drawnGrid)
        invalidate();
}
