/*
 * Plays sounds through SDL_mixer in two ways: decoded whole and played on a channel, or streamed
 * as the mixer's one piece of music. `start` chooses between them, and both paths end in
 * `started`, which sets the volume before it begins to play. Decoded samples stay in a map keyed
 * by weak references to the compressed bytes, which `prepare` fills from side work and `decoded`
 * fills on the spot. A channel or the stream is free again once the voice that holds its token is
 * gone. The finished mix passes through the limiter on the audio thread.
 */
#include "engine/sound/MixerOutput.h"

#include "engine/base/numbers.h"
#include "engine/base/singleton.h"
#include "engine/loop/SideWork.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <limits>
#include <mutex>

namespace {

constexpr int SAMPLE_RATE = 44'100;
constexpr int SPEAKERS = 2;
constexpr int BYTES_PER_FRAME = SPEAKERS * sizeof(float);
// About 23 ms at 44,100 frames a second.
constexpr int BUFFER_FRAMES = 1024;

// Held by whoever decodes, on either thread, and by whoever opens or closes the device, without which nothing can be.
std::mutex& decoding() {
    static auto& mutex = forever(new std::mutex);
    return mutex;
}

// Whole-number samples would be cut off while they are added up, before the limiter sees them.
bool openDevice() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0)
        return false;
    const std::lock_guard lock(decoding());
    Mix_Init(MIX_INIT_MP3); // or the first to decode would, on either thread
    // The final 0 allows the device no other format, so SDL converts where it must and `limit` can
    // count on floats.
    if (Mix_OpenAudioDevice(SAMPLE_RATE, AUDIO_F32SYS, SPEAKERS, BUFFER_FRAMES, nullptr, 0) == 0)
        return true;
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    return false;
}

bool openSilentDevice() {
    // The driver is chosen while the audio subsystem starts, so the hint has to stand during
    // `openDevice` and can go right after it.
    SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
    const bool opened = openDevice();
    SDL_ResetHint(SDL_HINT_AUDIODRIVER);
    return opened;
}

// Works on the mixer's buffer in place. A full one of 1024 frames is 8192 bytes, or 2048 samples
// with both speakers interleaved.
void limit(void* limiter, Uint8* mix, int bytes) {
    static_cast<Limiter*>(limiter)->apply({reinterpret_cast<float*>(mix), bytes / sizeof(float)});
}

// 0.5 gives 64 of 128. Without the clamp a negative volume would be taken by the mixer as a
// question and change nothing.
int mixerVolume(double volume) {
    return toInt32(roundHalfUp(std::clamp(volume, 0.0, 1.0) * MIX_MAX_VOLUME));
}

// Copies nothing: the bytes must outlive the reader and whatever still reads through it.
SDL_RWops* reader(const Bytes& bytes) {
    return SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
}

// Needs the open device, to whose format the samples are converted. Gives null when the bytes
// cannot be decoded; the reader is freed either way.
std::shared_ptr<Mix_Chunk> decode(const Bytes& mp3) {
    const std::lock_guard lock(decoding());
    return {Mix_LoadWAV_RW(reader(mp3), SDL_TRUE), Mix_FreeChunk};
}

// The size has to fit the int that `reader` casts it to.
bool isPlayable(const Sound& sound) {
    return sound.mp3 && !sound.mp3->empty() && sound.mp3->size() <= std::numeric_limits<int>::max();
}

class StreamVoice : public Voice {
public:
    explicit StreamVoice(SharedBytes given)
        : mp3(std::move(given)), music(Mix_LoadMUSType_RW(reader(*mp3), MUS_MP3, SDL_TRUE)) {}
    ~StreamVoice() override { Mix_FreeMusic(music); } // halts it first

    // Music counts whole passes, so `passes` goes in as it is, unlike on a channel. The position
    // is in seconds: 1500 ms becomes 1.5.
    bool play(Millis start, int passes) {
        return music && Mix_FadeInMusicPos(music, passes, 0, static_cast<double>(start) / 1000) == 0;
    }
    bool ended() const override { return !Mix_PlayingMusic(); }
    void setVolume(double volume) override { Mix_VolumeMusic(mixerVolume(volume)); }

    const std::shared_ptr<void> token = std::make_shared<char>();

private:
    // Declared before `music`, whose initialiser reads it, and kept because the stream is decoded
    // from these bytes while it plays.
    SharedBytes mp3;
    Mix_Music* music;
};

class SampleVoice : public Voice {
public:
    SampleVoice(std::shared_ptr<Mix_Chunk> whole, int channel) : whole(std::move(whole)), channel(channel) {}
    // Halted before the members go, since the audio thread reads `part` and the samples of
    // `whole`.
    ~SampleVoice() override { Mix_HaltChannel(channel); }

    // Plays a window into `whole`, so that repeats also begin at `start`: 500 ms skips 22,050
    // frames, or 176,400 bytes. A start past the end leaves nothing to play, which counts as
    // success, and `ended` holds at once. The mixer counts repeats after the first pass, hence one
    // less.
    bool play(Millis start, int passes) {
        const Uint32 frames = whole->alen / BYTES_PER_FRAME;
        const Uint32 skipped = toUint32(std::clamp<double>(start * (SAMPLE_RATE / 1000.0), 0, frames));
        part = {.abuf = whole->abuf + skipped * BYTES_PER_FRAME,
                .alen = (frames - skipped) * BYTES_PER_FRAME,
                .volume = MIX_MAX_VOLUME};
        return part.alen == 0 || Mix_PlayChannel(channel, &part, passes - 1) == channel;
    }
    bool ended() const override { return !Mix_Playing(channel); }
    void setVolume(double volume) override { Mix_Volume(channel, mixerVolume(volume)); }

    const std::shared_ptr<void> token = std::make_shared<char>();

private:
    std::shared_ptr<Mix_Chunk> whole;
    Mix_Chunk part{};
    int channel;
};

template <class Kind>
std::unique_ptr<Voice> started(std::unique_ptr<Kind> voice, const Playback& playback) {
    // Set first, because a channel keeps the volume of the voice before.
    voice->setVolume(playback.volume);
    if (!voice->play(playback.start, std::max(playback.loops, 1)))
        return nullptr;
    return voice;
}

} // namespace

MixerOutput::MixerOutput() : open(openDevice() || openSilentDevice()) {
    if (open)
        Mix_SetPostMix(&limit, &limiter);
}

MixerOutput::~MixerOutput() {
    if (!open)
        return;
    // First of all, so that the audio thread no longer calls into the limiter, a member of this
    // object.
    Mix_SetPostMix(nullptr, nullptr);
    // The samples are freed while the mixer is still open. The lock below then waits for a
    // decoding that is under way.
    sounds->clear();
    const std::lock_guard lock(decoding());
    Mix_CloseAudio();
    Mix_Quit();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void MixerOutput::useAmbientMode() {
    SDL_SetHint(SDL_HINT_AUDIO_CATEGORY, "ambient");
}

// True means that there is nothing to wait for, also when the sound cannot be played at all.
bool MixerOutput::prepare(const Sound& sound, const Handler<>& later) {
    if (!open || !isPlayable(sound))
        return true;
    const auto [entry, isNew] = sounds->try_emplace(sound.mp3);
    // The work holds the bytes, because the map's key does not keep them alive. The handler shares
    // the map, so a late result has a place to go even when this object is gone.
    if (isNew)
        SideWork::getInstance().run([mp3 = sound.mp3] { return decode(*mp3); },
                                    {nullptr, [sounds = sounds, mp3 = sound.mp3, later](Samples& samples) {
                                         (*sounds)[mp3] = samples;
                                         later();
                                     }});
    return entry->second.has_value();
}

std::unique_ptr<Voice> MixerOutput::start(const Sound& sound, const Playback& playback) {
    if (!open || !isPlayable(sound))
        return nullptr;
    // The mixer repeats a stream from its very beginning only.
    const bool streamFits = streamToken.expired() && (playback.start <= 0 || playback.loops <= 1);
    return playback.streamed && streamFits ? startStream(sound, playback) : startSamples(sound, playback);
}

std::unique_ptr<Voice> MixerOutput::startStream(const Sound& sound, const Playback& playback) {
    auto voice = std::make_unique<StreamVoice>(sound.mp3);
    // Taken before playing. If that fails, the voice is destroyed and the token expires with it.
    streamToken = voice->token;
    return started(std::move(voice), playback);
}

std::unique_ptr<Voice> MixerOutput::startSamples(const Sound& sound, const Playback& playback) {
    auto samples = decoded(sound);
    if (!samples)
        return nullptr;
    const int channel = freeChannel();
    auto voice = std::make_unique<SampleVoice>(std::move(samples), channel);
    channelTokens[channel] = voice->token;
    return started(std::move(voice), playback);
}

// Drops the entries whose bytes nobody holds any more. An entry without samples, new or still in
// side work, is decoded here and now; a null result is kept too, so a broken file is not tried
// again.
MixerOutput::Samples MixerOutput::decoded(const Sound& sound) {
    std::erase_if(*sounds, [](const auto& entry) { return entry.first.expired(); });
    std::optional<Samples>& samples = (*sounds)[sound.mp3];
    if (!samples)
        samples = decode(*sound.mp3);
    return *samples;
}

// The index of a token is the number of its channel. With three channels all taken, number 3 is
// added and the mixer is told to have four.
int MixerOutput::freeChannel() {
    const auto free = std::ranges::find_if(channelTokens, [](const auto& token) { return token.expired(); });
    const int channel = static_cast<int>(free - channelTokens.begin());
    if (free == channelTokens.end()) {
        channelTokens.emplace_back();
        Mix_AllocateChannels(channel + 1);
    }
    return channel;
}
