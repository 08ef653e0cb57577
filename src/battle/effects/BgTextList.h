// The skill and buff names over one unit. Those that come within a second stack up, and each goes after a second.
#pragma once

#include "battle/effects/BgText.h"
#include "engine/motion/Animatable.h"

#include <deque>

class BgTextList : public Sprite, public Animatable {
public:
    void setCenterAttach(double attachX, double attachY) { setPosition(attachX, attachY - 25); }
    Ref<BgText> addBgText(BgTextLook look);
    void clear();

    void advanceTime(double seconds) override;

private:
    struct Entry {
        Ref<BgText> label;
        double age = 0;
    };

    std::deque<Entry> entries; // the oldest first
};
