// An audio device for long sessions: the usual stand-in remembers every sound and ends none.
#pragma once

#include "engine/sound/Audio.h"
#include "engine/sound/AudioOutput.h"

struct ForgetfulAudio : AudioOutput {
    struct ShortVoice : Voice {
        bool ended() const override { return true; }
        void setVolume(double) override {}
    };

    static void install() { Audio::getInstance().setOutput(std::make_shared<ForgetfulAudio>()); }

    std::unique_ptr<Voice> start(const Sound&, const Playback&) override { return std::make_unique<ShortVoice>(); }
};
