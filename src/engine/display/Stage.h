// A root of the display tree; the engine owns both. It takes the touches within its size that no child takes.
// Its own place and scale are never used: the engine's viewport decides where it shows.
#pragma once

#include "engine/display/Sprite.h"

class Stage : public Sprite {
public:
    Stage(double width, double height);

    double stageWidth() const { return size.width; }
    double stageHeight() const { return size.height; }
    void setStageSize(double width, double height);

    std::uint32_t color() const { return color_; } // RGB; the engine's stage clears the screen with it
    void setColor(std::uint32_t value);

    DisplayObject* hitTest(Point local, bool forTouch = true) override;

    // The frame event: every listener on this stage, parents before children. An error ends one object's turn only.
    void sendFrame(double seconds);

private:
    Rect size;
    std::uint32_t color_ = 0;
    std::vector<Ref<DisplayObject>> listening;
};
