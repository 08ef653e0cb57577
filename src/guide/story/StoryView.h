// Tells the current story over the darkened screen, a bubble for each tap, and then lets the run go on. It moves by
// frames, not by time. StoryCtrl holds it, and opens it once its layouts are there; opening it again starts anew.
#pragma once

#include "engine/loop/Timer.h"
#include "guide/story/StoryItem.h"
#include "ui/windows/PopWindow.h"

class StoryView : public PopWindow {
public:
    static constexpr const char* LAYOUT = "story/story_main.ui";

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;
    void onClose() override;
    void onLogout() override { clear(); }

private:
    enum class Motion { resting, rising, pausing, sliding, shaking };

    void clear();
    void showLine();
    void addBubble();
    void begin(Motion next);

    void advance();
    void rise();
    void slide();
    void shake();

    std::vector<Ref<StoryItem>> bubbles; // oldest first
    const StoryChat* nextLine = nullptr;
    Motion motion = Motion::resting;
    int frame = 0; // of the motion, from 1
    Timer pause;
};
