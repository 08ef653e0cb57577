// A figure, known by how far any point lies outside it; that gives smooth edges, strokes and soft rims alike.
// A plain value.
#pragma once

#include "drawing/Layer.h"

#include <functional>

struct Shape {
    Box bounds;
    std::function<double(Point)> distance; // negative inside

    static Shape rectangle(const Box& box, double radius);
    static Shape ellipse(const Box& box);
    static Shape polygon(std::vector<Point> corners);
    static Shape line(std::vector<Point> points, double width);
    static Shape star(const Box& box, int tips, double innerShare);
    // A band inside the circle of the box; degrees run clockwise from the top. A tapered one is a sickle.
    static Shape arc(const Box& box, double start, double sweep, double width, bool tapered);

    Shape grown(double by) const;
    Shape stroked(double width) const; // a band just inside the edge

    // White where the shape is. The edge fades over `softness` pixels.
    Layer mask(const Area& limit, double softness = 1) const;
};
