// Stands in for the audio device: notes every play, and lets a test end one by hand.
// `auto audio = RecordingAudio::install();` and `Audio` shares it from then on.
#pragma once

#include "engine/sound/AudioOutput.h"

class RecordingAudio : public AudioOutput {
public:
    struct Play {
        std::string name;  // of the sound, without its folder
        Playback playback; // the volume follows the channel's
        bool sounding = true;
    };

    static std::shared_ptr<RecordingAudio> install();

    std::vector<std::string> started() const;  // every play so far, in order
    std::vector<std::string> sounding() const; // those that were neither stopped nor ended
    const Play& last() const { return *plays.at(plays.size() - 1); }

    // Lets the sounds of that name reach their end; their channels complete in the next turn.
    void finish(std::string_view name);

    std::unique_ptr<Voice> start(const Sound& sound, const Playback& playback) override;

private:
    std::vector<std::shared_ptr<Play>> plays;
};
