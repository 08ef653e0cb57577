// At most one looping clip at a time, which takes itself away when its time is over. A member of the view it plays on.
#pragma once

#include "core/display/EffectMovie.h"

class EffectSlot : public Owner {
public:
    struct Play {
        Point place;          // of the clip's anchor, or else of its middle
        bool centred = false; // of its middle in any case
        double seconds = 1;
        double frameRate = EffectMovie::EFFECT_FRAME_RATE;
        Point scale{1, 1};
        bool touchable = false; // it keeps the touches from what lies beneath it
    };

    void play(Sprite& parent, std::string_view path, const Play& how); // in place of the one before
    void stop();
    bool isPlaying() const { return clip != nullptr; }
    EffectMovie* movie() const { return clip.get(); } // to move or hide it; null unless it plays

private:
    Ref<EffectMovie> clip;
};
