/*
 * Acts as the root of the tree: it answers for points that nothing inside takes and sends the
 * frame event.
 */
#include "engine/display/Stage.h"

#include "engine/loop/EventLoop.h"

Stage::Stage(double width, double height) : size{0, 0, width, height} {}

void Stage::setStageSize(double width, double height) {
    size = {0, 0, width, height};
    redraw();
}

void Stage::setColor(std::uint32_t value) {
    // Drops the top byte: 0xFF336699 becomes 0x336699.
    color_ = value & 0xFFFFFF;
    redraw();
}

DisplayObject* Stage::hitTest(Point local, bool forTouch) {
    if ((forTouch && !(visible() && touchable)) || !size.contains(local))
        return nullptr;
    DisplayObject* child = Sprite::hitTest(local, forTouch);
    return child ? child : this;
}

void Stage::sendFrame(double seconds) {
    // The list's memory is used again, so that a frame allocates nothing.
    Objects objects = std::move(listening);
    // `Sprite` makes this method private, so it is called through the base class; the override
    // still runs. Objects are collected before the first listener can change the tree.
    static_cast<DisplayObject*>(this)->collectFrameListeners(objects);
    for (const auto& object : objects)
        EventLoop::getInstance().runEvent([&] { object->framePassed.send(seconds); });
    objects.clear();
    listening = std::move(objects);
}
