/*
 * Builds figures as functions that tell a point's distance from the edge, negative inside, and
 * turns them into masks. `grown` and `stroked` wrap such a function in a new one, and `mask` asks
 * it once for each pixel centre. The functions hold copies of what they need, so a shape can
 * outlive the one it was made from.
 */
#include "drawing/Shape.h"

#include <numbers>
#include <stdexcept>

namespace {

constexpr double pi = std::numbers::pi;

Box boundsOf(const std::vector<Point>& points) {
    if (points.size() < 2)
        throw std::runtime_error("needs two points or more");
    const auto [left, right] = std::ranges::minmax(points, {}, &Point::x);
    const auto [top, bottom] = std::ranges::minmax(points, {}, &Point::y);
    return {left.x, top.y, right.x - left.x, bottom.y - top.y};
}

double distanceToSegment(Point point, Point start, Point end) {
    const Point way = end - start;
    // Two equal points have no direction; `tiny` keeps the division going and the distance counts
    // from that point.
    const double share = std::clamp((point - start).dot(way) / std::max(way.dot(way), tiny), 0.0, 1.0);
    return (point - start - way * share).length();
}

double distanceToPath(Point point, const std::vector<Point>& path) {
    double nearest = HUGE_VAL;
    for (std::size_t i = 1; i < path.size(); ++i)
        nearest = std::min(nearest, distanceToSegment(point, path[i - 1], path[i]));
    return nearest;
}

bool encloses(const std::vector<Point>& ring, Point point) {
    bool inside = false;
    for (std::size_t i = 1; i < ring.size(); ++i) {
        const Point a = ring[i - 1], b = ring[i];
        // Each edge crossed to the right of the point flips the answer. The comparison skips level
        // edges, where the division would be by zero. The ring has to repeat its first corner at
        // the end.
        if ((a.y > point.y) != (b.y > point.y) && point.x < a.x + (point.y - a.y) / (b.y - a.y) * (b.x - a.x))
            inside = !inside;
    }
    return inside;
}

} // namespace

Shape Shape::rectangle(const Box& box, double radius) {
    radius = std::min({radius, box.width / 2, box.height / 2});
    return {box, [=](Point point) {
                const Point offset = point - box.centre();
                // Folds the four corners into one and measures from the centre of its rounding.
                // The middle of a 20 by 10 box with radius 2 gives -8 and -3, so -3 - 2 = -5, the
                // way to the nearest edge.
                const double x = std::abs(offset.x) - box.width / 2 + radius;
                const double y = std::abs(offset.y) - box.height / 2 + radius;
                return (x > 0 && y > 0 ? Point{x, y}.length() : std::max(x, y)) - radius;
            }};
}

Shape Shape::ellipse(const Box& box) {
    const Point radii{std::max(box.width / 2, tiny), std::max(box.height / 2, tiny)};
    return {box, [=](Point point) {
                const Point offset = point - box.centre();
                const Point unit{offset.x / radii.x, offset.y / radii.y};
                const double reach = unit.length(), slope = Point{unit.x / radii.x, unit.y / radii.y}.length();
                // An estimate that is exact for a circle, where it comes to the distance from the
                // centre less the radius. At the centre the slope is 0 and can't divide.
                return reach < tiny ? -std::min(radii.x, radii.y) : reach * (reach - 1) / slope;
            }};
}

Shape Shape::polygon(std::vector<Point> corners) {
    const Box bounds = boundsOf(corners);
    corners.push_back(corners.front());
    return {bounds, [=](Point point) { return distanceToPath(point, corners) * (encloses(corners, point) ? -1 : 1); }};
}

Shape Shape::line(std::vector<Point> points, double width) {
    return Shape{boundsOf(points), [=](Point point) { return distanceToPath(point, points); }}.grown(width / 2);
}

Shape Shape::star(const Box& box, int tips, double innerShare) {
    std::vector<Point> corners;
    for (int i = 0; i < 2 * tips; ++i) {
        // Five tips make ten corners, 36 degrees apart from the top, outer and inner by turns.
        const Point unit = Point{0, i % 2 ? -innerShare : -1}.turned(180.0 * i / tips);
        corners.push_back(box.centre() + Point{unit.x * box.width / 2, unit.y * box.height / 2});
    }
    return polygon(corners);
}

Shape Shape::arc(const Box& box, double start, double sweep, double width, bool tapered) {
    const double radius = std::min(box.width, box.height) / 2, half = std::max(sweep * pi / 360, tiny);
    const Point middle = Point{0, -1}.turned(start + sweep / 2), side = middle.turned(90);
    return {box, [=](Point point) {
                const Point offset = point - box.centre();
                const double reach = offset.length();
                const double angle = std::abs(std::atan2(offset.dot(side), offset.dot(middle)));
                // Tapered, the band has its full width in the middle and none at both ends.
                const double band = tapered ? width * std::cos(std::min(angle / half, 1.0) * pi / 2) : width;
                // Past 90 degrees the sine would shrink again, so the angle stops there.
                const double pastEnd = reach * std::sin(std::clamp(angle - half, -pi / 2, pi / 2));
                return std::max({reach - radius, radius - band - reach, pastEnd});
            }};
}

Shape Shape::grown(double by) const {
    return {{bounds.x - by, bounds.y - by, bounds.width + 2 * by, bounds.height + 2 * by},
            [by, plain = distance](Point point) { return plain(point) - by; }};
}

Shape Shape::stroked(double width) const {
    // With a width of 4, distances 0 and -4 lie on an edge of the band, and -2, its middle, stays
    // -2.
    return {bounds, [width, plain = distance](Point point) { return std::abs(plain(point) + width / 2) - width / 2; }};
}

Layer Shape::mask(const Area& limit, double softness) const {
    // Half of the fading lies outside the edge, so the layer needs that much room.
    Layer layer(Area::around(grown(softness / 2).bounds).within(limit));
    layer.area().forEach([&](int x, int y) {
        const auto cover = static_cast<float>(std::clamp(0.5 - distance({x + 0.5, y + 0.5}) / softness, 0.0, 1.0));
        layer.at(x, y) = {cover, cover, cover, cover};
    });
    return layer;
}
