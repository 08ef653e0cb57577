/*
 * Turns a tree of nodes into one layer of paint. Each element derives its own frame from its
 * parent's, draws its content straight at its place on the picture and sends it through `finish`
 * for the effects; a group draws its children the same way and paints them in order. Formulas
 * count in the units of the parent's box, and `pixels` and `pixelBox` bring them to picture pixels
 * through `own.scale`, which therefore has to be set before they are called.
 */
#include "drawing/Element.h"

#include "description/formula.h"
#include "drawing/outlines.h"
#include "drawing/typefaces.h"

namespace {

constexpr int longestSide = 2048;
constexpr int outlineRoom = 16;        // paint this far outside the picture may still throw an outline into it
constexpr double capitalHeight = 0.68; // of the letter size

template <typename T>
T choice(const Node& node, const std::string& name, const std::map<std::string, T>& choices) {
    const auto found = choices.find(node.text(name));
    if (found == choices.end())
        node.fail("can't have " + name + "=\"" + node.text(name) + '"');
    return found->second;
}

Layer::Mode modeOf(const Node& node) {
    using enum Layer::Mode;
    return choice<Layer::Mode>(node, "mode", {{"", over}, {"inside", inside}, {"erase", erase}});
}

// Enlarging has blurred the edge over `blur` pixels, and an outline round a blurred edge would come out ragged.
void sharpenEdge(Layer& layer, float blur) {
    layer.area().forEach([&](int x, int y) {
        // Alpha 0.5 stays and the slope round it gets `blur` times steeper: with a blur of 4, 0.4
        // becomes 0.1 and 0.6 becomes 0.9. Clear pixels are left out, as the division needs some
        // alpha.
        if (Colour& pixel = layer.at(x, y); pixel.a > 0)
            pixel = pixel * (std::clamp((pixel.a - 0.5f) * blur + 0.5f, 0.f, 1.f) / pixel.a);
    });
}

} // namespace

Layer Element::drawPicture(const Node& picture) {
    const double size = picture.number("size", 0);
    const Area area{0, 0, rounded(picture.number("w", size)), rounded(picture.number("h", size))};
    if (area.empty() || std::max(area.right, area.bottom) > longestSide)
        picture.fail("needs a width and a height from 1 to " + std::to_string(longestSide));
    const Frame whole{{}, 1, area.box().width, area.box().height, area.grown(outlineRoom)};
    return picture.blame([&] { return Element(picture, whole).draw().cut(area); });
}

Element::Element(const Node& node, const Frame& parent) : node(node), parent(parent), own(parent) {
    const Box box = placement();
    own.scale *= number("scale", 1);
    own.width = box.width;
    own.height = box.height;
    // The scale works about the centre of the box: 20 wide at x 10 with a scale of 2 covers 0 to
    // 40 in a parent at origin 0 and scale 1.
    own.origin = parent.origin + box.centre() * parent.scale - Point{box.width, box.height} * (own.scale / 2);
    // Turning in `finish` can bring paint from outside the visible area into it, so more has to be
    // drawn before.
    if (node.has("turn") || node.has("flip"))
        own.visible = parent.visible.grown(std::max(parent.visible.width(), parent.visible.height()));
}

Box Element::placement() const {
    const auto along = [&](const std::string& start, const std::string& extent, double whole) {
        // In a parent 100 wide, w 40 alone gives 30 to 70, x 10 alone gives 10 to 100, and neither
        // gives the whole width. A start wins over a centre.
        const double length = number(extent, number("size", whole - number(start, 0)));
        return std::pair{number(start, number("c" + start, whole / 2) - length / 2), length};
    };
    const auto [x, width] = along("x", "w", parent.width);
    const auto [y, height] = along("y", "h", parent.height);
    const auto insets = split(node.text("in", "0"));
    // Left, top, right, bottom; a shorter list repeats, so "5 10" insets the sides by 5 and top
    // and bottom by 10.
    const auto inset = [&](std::size_t side) { return work(insets.at(side % insets.size())); };
    return {x + inset(0), y + inset(1), width - inset(0) - inset(2), height - inset(1) - inset(3)};
}

Layer Element::draw() const {
    if (own.width <= 0 || own.height <= 0 || own.scale <= 0 || number("alpha", 1) <= 0)
        return Layer();
    return finish(drawContent());
}

Layer Element::drawContent() const {
    if (node.tag == "group" || node.tag == "picture")
        return drawChildren();
    if (node.tag == "glyph")
        return drawGlyph();
    // Unknown tags end up here too and fail in `plainShape`.
    return node.tag == "text" ? drawText() : drawShape();
}

Layer Element::drawChildren() const {
    Layer layer;
    // The order counts: "inside" and "erase" only change what earlier children have painted.
    for (const auto& child : node.children)
        child.blame([&] { layer.paint(Element(child, own).draw(), modeOf(child)); });
    return layer;
}

Layer Element::drawShape() const {
    Shape shape = plainShape();
    if (node.tag == "polygon" || node.tag == "star")
        shape = shape.grown(pixels("r", 0));
    // Lines and arcs have used the stroke as their own width already.
    if (node.has("stroke") && node.tag != "line" && node.tag != "arc")
        shape = shape.stroked(pixels("stroke", 0));
    Layer layer = shape.mask(own.visible, std::max(pixels("soft", 0), 1.0));
    fillOver(shape.bounds).dye(layer);
    return layer;
}

Shape Element::plainShape() const {
    if (node.tag == "rect")
        return Shape::rectangle(pixelBox(), pixels("r", 0));
    if (node.tag == "disc")
        return Shape::ellipse(pixelBox());
    if (node.tag == "polygon")
        return Shape::polygon(points());
    if (node.tag == "line")
        return Shape::line(points(), pixels("stroke", 1));
    if (node.tag == "star")
        return Shape::star(pixelBox(), rounded(number("tips", 5)), number("inner", 0.5));
    // Without a stroke the band is wider than the radius, which makes an untapered arc a full
    // slice of the disc.
    if (node.tag == "arc")
        return Shape::arc(pixelBox(), number("start", 0), number("sweep", 90), pixels("stroke", own.width),
                          number("taper", 0) != 0);
    node.fail("can't be drawn");
}

Layer Element::drawGlyph() const {
    const Layer glyph = glyphOf(node.required("is"));
    const Box box = pixelBox(), natural = glyph.area().box();
    const double scale = std::min(box.width / natural.width, box.height / natural.height);
    const int width = rounded(natural.width * scale), height = rounded(natural.height * scale);
    const int left = rounded(box.centre().x - width / 2.0);
    // Dividing by 1 puts all the spare height above the glyph so that it stands on the box's lower
    // edge; dividing by 2 centres it.
    const int top = rounded(box.y + (box.height - height) / (number("stand", 0) != 0 ? 1 : 2));
    const bool enlargedFlat = node.has("fill") && scale > 1;
    Layer layer = glyph.resized(Area{0, 0, width, height}.moved(left, top), enlargedFlat);
    if (scale > 1)
        sharpenEdge(layer, static_cast<float>(enlargedFlat ? scale * 1.5 : scale));
    if (node.has("fill"))
        fillOver(layer.area().box()).dye(layer);
    return layer;
}

Layer Element::drawText() const {
    const Box box = pixelBox();
    double size = box.height;
    Layer layer = letteringOf(node.required("is"), size, pixels("spacing", 0));
    // Lettering too wide is set again in a smaller size rather than scaled as pixels: 400 wide
    // with room for 300 turns size 100 into 75. Without "fit" the room is infinite.
    if (const double room = pixels("fit", HUGE_VAL); layer.area().width() > room) {
        size *= room / layer.area().width();
        layer = letteringOf(node.required("is"), size, pixels("spacing", 0));
    }
    // The lettering's baseline lies at y 0. Half a capital's height below the centre, 17 pixels at
    // size 50, it centres capitals whatever letters the text has.
    layer.moveBy(rounded(box.centre().x - layer.area().box().centre().x),
                 rounded(box.centre().y + size * capitalHeight / 2));
    fillOver(layer.area().box()).dye(layer);
    return layer;
}

// The order matters: the clip turns with the content, outlines keep their width and go round the
// clipped edge, the shadow falls straight down whatever the turn, and the fading takes in all of
// them.
Layer Element::finish(Layer layer) const {
    if (node.has("clip")) {
        Layer window = Shape::rectangle(pixelBox(), pixels("clip", 0)).mask(layer.area());
        window.area().forEach([&](int x, int y) { window.at(x, y) = layer.get(x, y) * window.at(x, y).a; });
        layer = std::move(window);
    }
    if (node.has("turn") || node.has("flip"))
        layer = layer.turned(pixelBox().centre(), number("turn", 0),
                             choice<Point>(node, "flip", {{"", {1, 1}}, {"x", {-1, 1}}, {"y", {1, -1}}}));
    if (node.has("outline")) {
        std::vector<Band> bands;
        // "3 000000;2 FFFFFF" at scale 2 gives a black band of 6 pixels and a white one of 4 round
        // it.
        for (const auto& band : split(node.text("outline"), ";"))
            bands.push_back({work(split(band).at(0)) * own.scale, Fill(split(band).at(1))});
        layer = outlined(layer, bands);
    }
    if (const auto shadow = split(node.text("shadow")); !shadow.empty() && work(shadow[0]) != 0)
        layer = shadowed(layer, rounded(work(shadow[0]) * own.scale), Fill(shadow.at(1)));
    if (node.has("alpha"))
        layer.fade(static_cast<float>(std::min(number("alpha", 1), 1.0)));
    return layer;
}

// Points count in the element's own box.
std::vector<Point> Element::points() const {
    Element inner = *this;
    // `work` takes w and h from the parent, so `own` in its place makes them mean this element's
    // size.
    inner.parent = own;
    std::vector<Point> points;
    for (const auto& pair : split(node.required("points"))) {
        const auto parts = split(pair, ",");
        if (parts.size() != 2)
            node.fail("has the point \"" + pair + "\", which isn't x,y");
        points.push_back(own.origin + Point{inner.work(parts[0]), inner.work(parts[1])} * own.scale);
    }
    return points;
}

// A gradient's "from" and "to" count from the start of the painted bounds, or from their centre when it runs outwards.
Fill Element::fillOver(const Box& bounds) const {
    using enum Fill::Direction;
    const auto direction = choice<Fill::Direction>(node, "along", {{"", down}, {"x", across}, {"radius", outwards}});
    const double way = direction == down ? bounds.height : direction == across ? bounds.width : bounds.width / 2;
    Fill fill(node.required("fill"));
    fill.spread(bounds, direction, pixels("from", 0) / way, node.has("to") ? pixels("to", 0) / way : 1);
    return fill;
}

Box Element::pixelBox() const {
    return {own.origin.x, own.origin.y, own.width * own.scale, own.height * own.scale};
}

double Element::work(const std::string& formula) const {
    return evaluate(formula, [&](const std::string& name) -> std::optional<double> {
        if (name == "w" || name == "h")
            return name == "w" ? parent.width : parent.height;
        return std::nullopt;
    });
}

double Element::number(const std::string& name, double fallback) const {
    return node.has(name) ? work(node.required(name)) : fallback;
}
