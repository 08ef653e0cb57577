// A sound as its file holds it, and the ways to play one. Plain values: copies share the compressed bytes,
// and nothing is decoded before the sound is played.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/loop/Clock.h"

#include <string>

struct Sound {
    std::string name;
    SharedBytes mp3;
};

struct Playback {
    Millis start = 0;  // where every pass begins
    int loops = 1;     // the number of passes; anything below 1 plays once
    double volume = 1; // from 0 to 1

    // For long tracks: decoded piece by piece on the audio thread instead of whole at the first play.
    // There is one stream; while it is taken, the wish is ignored.
    bool streamed = false;
};
