// The marquee: runs the server's notices from right to left above the bottom bar, one after another.
// It lives for the whole run and is on the top layer while it has something to show.
#pragma once

#include "engine/display/Sprite.h"
#include "login/notices/NoticeQueue.h"

class ColorTxt;

class SysNotic : public Sprite {
public:
    static SysNotic& getInstance();

    void stackNotic(std::string_view text); // in the markup of `ColorTxt`

protected:
    void init() override;

private:
    void next();
    void step();
    void onShownChange(Event& event);

    Ref<ColorTxt> line;
    NoticeQueue queue;
    bool running = false;
};
