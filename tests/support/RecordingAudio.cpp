/*
 * Every sound started becomes one record, held both by the recorder's list and by the voice that
 * the engine receives. Ending a sound, by dropping its voice or by `finish`, clears the flag in
 * that shared record. Records are not removed, so the list keeps the full history in order.
 */
#include "support/RecordingAudio.h"

#include "engine/sound/Audio.h"

namespace {

class RecordedVoice : public Voice {
public:
    explicit RecordedVoice(std::shared_ptr<RecordingAudio::Play> play) : play(std::move(play)) {}
    // A dropped voice counts as stopped; its record lives on in the list.
    ~RecordedVoice() override { play->sounding = false; }

    bool ended() const override { return !play->sounding; }
    void setVolume(double volume) override { play->playback.volume = volume; }

private:
    std::shared_ptr<RecordingAudio::Play> play;
};

} // namespace

std::shared_ptr<RecordingAudio> RecordingAudio::install() {
    auto audio = std::make_shared<RecordingAudio>();
    Audio::getInstance().setOutput(audio);
    return audio;
}

std::vector<std::string> RecordingAudio::started() const {
    std::vector<std::string> names;
    for (const auto& play : plays)
        names.push_back(play->name);
    return names;
}

std::vector<std::string> RecordingAudio::sounding() const {
    std::vector<std::string> names;
    for (const auto& play : plays)
        if (play->sounding)
            names.push_back(play->name);
    return names;
}

void RecordingAudio::finish(std::string_view name) {
    for (const auto& play : plays)
        if (play->name == name)
            play->sounding = false;
}

std::unique_ptr<Voice> RecordingAudio::start(const Sound& sound, const Playback& playback) {
    // Keeps what follows the last slash: "a/b" becomes "b". Without a slash, `npos + 1` wraps to 0
    // and the whole name stays.
    plays.push_back(std::make_shared<Play>(Play{sound.name.substr(sound.name.rfind('/') + 1), playback}));
    return std::make_unique<RecordedVoice>(plays.back());
}
