// An element of a picture, placed in its parent's box and able to draw itself and its children.
// Lives while it is drawn; the node belongs to the caller.
#pragma once

#include "description/Node.h"
#include "drawing/Fill.h"
#include "drawing/Shape.h"

class Element {
public:
    // Draws a node that has a size of its own.
    static Layer drawPicture(const Node& picture);

private:
    // The box in which formulas count, and where it lies on the picture.
    struct Frame {
        Point origin;
        double scale;
        double width, height;
        Area visible;
    };

    Element(const Node& node, const Frame& parent);

    Layer draw() const;
    Layer drawContent() const;
    Layer drawChildren() const;
    Layer drawShape() const;
    Layer drawGlyph() const;
    Layer drawText() const;
    Layer finish(Layer layer) const;

    Box placement() const;
    Shape plainShape() const;
    std::vector<Point> points() const;
    Fill fillOver(const Box& bounds) const;
    Box pixelBox() const;

    double work(const std::string& formula) const;
    double number(const std::string& name, double fallback) const;
    double pixels(const std::string& name, double fallback) const { return number(name, fallback) * own.scale; }

    const Node& node;
    Frame parent, own;
};
