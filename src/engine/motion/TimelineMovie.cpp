/*
 * Builds a movie from its XML description and poses the pictures for one frame at a time. The
 * constructor turns each layer into an image on the canvas and a list of keys, and `init` attaches
 * the canvas, clips the movie to its own size and shows frame 1. `showFrame` then works out each
 * visible layer's pose from the keys and the frame number alone, so frames can be shown in any
 * order. Wrong numbers, pictures or key orders throw while building, not while showing.
 */
#include "engine/motion/TimelineMovie.h"

#include "engine/display/Image.h"
#include "engine/texture/TextureAtlas.h"

#include <pugixml.hpp>

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

namespace {

constexpr int usualBeat = 16;

// A missing attribute gives `otherwise`. Infinity and NaN are refused, as they would spread into
// the poses.
double numberOf(const pugi::xml_node& node, const char* attribute, double otherwise) {
    const double value = node.attribute(attribute).as_double(otherwise);
    if (!std::isfinite(value))
        throw std::runtime_error(std::string("a movie's ") + attribute + " is no number");
    return value;
}

// Without a default a missing attribute counts as 0 and is refused, which makes it a required one.
// Results are at least 1 because some become divisors, such as the canvas size and the beat.
int countOf(const pugi::xml_node& node, const char* attribute, int otherwise = 0) {
    const int value = node.attribute(attribute).as_int(otherwise);
    if (value < 1)
        throw std::runtime_error(std::string("a movie's ") + attribute + " must be 1 or more");
    return value;
}

} // namespace

TimelineMovie::TimelineMovie(const pugi::xml_node& description, const TextureAtlas& pictures)
    : ownWidth_(countOf(description, "width")), ownHeight_(countOf(description, "height")),
      totalFrames_(countOf(description, "frames")) {
    // A movie 730 high on a canvas of 800 gets the scale 730 / 800 = 0.9125; the factor 1.0
    // prevents an integer division.
    canvas->setScaleX(1.0 * ownWidth_ / countOf(description, "canvasWidth", ownWidth_));
    canvas->setScaleY(1.0 * ownHeight_ / countOf(description, "canvasHeight", ownHeight_));
    for (const pugi::xml_node& layer : description.children("layer"))
        addLayer(layer, pictures);
}

void TimelineMovie::init() {
    Sprite::init();
    addChild(canvas);
    setClipRect(hitArea());
    showFrame(1);
}

std::optional<Rect> TimelineMovie::hitArea() const {
    return Rect{0, 0, static_cast<double>(ownWidth_), static_cast<double>(ownHeight_)};
}

void TimelineMovie::addLayer(const pugi::xml_node& layer, const TextureAtlas& pictures) {
    const std::string pictureName = layer.attribute("picture").value();
    const Ref<Texture> picture = pictures.getTexture(pictureName);
    if (!picture)
        throw std::runtime_error("a movie's atlas lacks the picture \"" + pictureName + '"');
    const auto image = canvas->add<Image>(picture);
    image->name = pictureName;
    // Scaling and turning work around the pivot, so they leave the picture's middle in place.
    image->setPivot(image->width() / 2, image->height() / 2);
    layers.push_back({image, countOf(layer, "from", 1), countOf(layer, "to", totalFrames_),
                      countOf(layer, "beat", usualBeat), readKeys(layer)});
}

std::vector<TimelineMovie::Key> TimelineMovie::readKeys(const pugi::xml_node& layer) {
    std::vector<Key> keys;
    for (const pugi::xml_node& key : layer.children("key")) {
        // A copy, since `push_back` may move the keys before the order is checked. The first key
        // falls back on the defaults of `Key`, whose frame 0 lets it start at any frame from 1.
        // The frame itself is not inherited: left out, it is 1.
        const Key last = keys.empty() ? Key() : keys.back();
        keys.push_back({countOf(key, "frame", 1), numberOf(key, "x", last.x), numberOf(key, "y", last.y),
                        numberOf(key, "scale", last.scale), numberOf(key, "turn", last.turn),
                        numberOf(key, "alpha", last.alpha), numberOf(key, "hop", last.hop)});
        if (keys.back().frame <= last.frame)
            throw std::runtime_error("a movie's keys are out of order");
    }
    if (keys.empty())
        throw std::runtime_error("a movie's layer has no key");
    return keys;
}

// Every move starts and ends gently, as a hand moves a puppet.
TimelineMovie::Key TimelineMovie::Layer::poseAt(int frame) const {
    // The first key after the frame. Before the first key its pose holds, and from the last key on
    // that one's does.
    const auto next = std::ranges::upper_bound(keys, frame, {}, &Key::frame);
    if (next == keys.begin())
        return keys.front();
    Key pose = *(next - 1);
    if (next == keys.end())
        return pose;
    // The divisor is at least 1, since `readKeys` accepts only rising frames. From y 500 at frame
    // 1 to y 200 at frame 40, frame 14 has the time 13 / 39 = 1/3 and the weight 1/9 * (3 - 2/3) =
    // 7/27, so y is about 422.
    const double time = 1.0 * (frame - pose.frame) / (next->frame - pose.frame);
    for (const auto number : {&Key::x, &Key::y, &Key::scale, &Key::turn, &Key::alpha, &Key::hop})
        pose.*number = std::lerp(pose.*number, (*next).*number, time * time * (3 - 2 * time));
    return pose;
}

void TimelineMovie::showFrame(int frame) {
    using std::numbers::pi;
    currentFrame_ = std::clamp(frame, 1, totalFrames_);
    for (const Layer& layer : layers) {
        layer.image->setVisible(layer.from <= currentFrame_ && currentFrame_ <= layer.to);
        if (!layer.image->visible())
            continue;
        const Key pose = layer.poseAt(currentFrame_);
        // One arch of the sine per beat: with a beat of 16 the picture is down at frames 16 and 32
        // and highest at 8 and 24. The movie's frame counts, not the layer's, so layers with the
        // same beat hop together.
        layer.image->setPosition(pose.x, pose.y - pose.hop * std::abs(std::sin(pi * currentFrame_ / layer.beat)));
        layer.image->setScale(pose.scale);
        layer.image->setRotation(pose.turn * pi / 180);
        layer.image->setAlpha(pose.alpha);
    }
}
