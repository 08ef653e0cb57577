// A line for developers at the foot of the log layer: frames a second, the longest frame and the texture memory.
// The layer holds it while it shows.
#pragma once

#include "engine/display/Sprite.h"
#include "engine/loop/Clock.h"

class TextField;

class FrameStats : public Sprite {
public:
    static constexpr std::string_view labelName = "frameStats";

    static void setShown(bool shown);

protected:
    void init() override;

private:
    void countFrame();

    Ref<TextField> label;
    Millis periodStart = 0, lastFrame = 0, longestFrame = 0;
    int frames = 0;
};
