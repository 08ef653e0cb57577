/*
 * Opens the output when a sound is first prepared or played, and holds each channel until a poll
 * of the event loop finds it no longer playing. That same poll posts the completions and may close
 * the output.
 */
#include "engine/sound/Audio.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "engine/sound/MixerOutput.h"

Audio::Audio() {
    EventLoop::getInstance().polling.add({this, &Audio::reportEnds});
}

Audio::~Audio() = default;

Audio& Audio::getInstance() {
    static auto& instance = forever(new Audio);
    return instance;
}

AudioOutput& Audio::openOutput() {
    if (!output)
        output = standIn ? standIn : std::make_shared<MixerOutput>();
    return *output;
}

bool Audio::prepare(const Sound& sound) {
    const bool ready = openOutput().prepare(sound, {this, [this] {
                                                        decoding = false;
                                                        prepared.send();
                                                    }});
    // A sound that is ready must not wipe out the wait for another.
    decoding |= !ready;
    return ready;
}

Ref<SoundChannel> Audio::play(const Sound& sound, const Playback& playback) {
    return channels.emplace_back(make<SoundChannel>(openOutput().start(sound, playback), playback.volume));
}

void Audio::useAmbientMode() {
    MixerOutput::useAmbientMode();
}

void Audio::close() {
    // The list is emptied before the first `stop`, and the output goes only after the channels
    // have stopped.
    for (const auto& channel : std::exchange(channels, {}))
        channel->stop();
    output.reset();
    decoding = false;
}

// Takes effect at the next opening; null brings the mixer back.
void Audio::setOutput(std::shared_ptr<AudioOutput> replacement) {
    close();
    standIn = std::move(replacement);
}

// Asking the voices from here keeps their completions off the audio thread.
void Audio::reportEnds() {
    // Stopped channels leave first, so they never complete. Completions are posted, not called, so
    // they cannot alter the list during the loop.
    std::erase_if(channels, [](const auto& channel) { return !channel->playing(); });
    for (const auto& channel : channels)
        if (channel->reachedEnd())
            EventLoop::getInstance().post({channel.get(), &SoundChannel::complete});
    // An output still decoding is kept, as somebody waits for `prepared`.
    if (closesWhenSilent && channels.empty() && !decoding)
        output.reset();
}
