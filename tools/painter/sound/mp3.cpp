/*
 * Encodes mono samples into mp3 bytes at a constant bit rate, in memory and in one go. Each call
 * opens its own LAME encoder, feeds it the samples, flushes what it still holds and returns only
 * the bytes written.
 */
#include "sound/mp3.h"

#include <lame/lame.h>
#include <memory>
#include <mutex>
#include <stdexcept>

namespace {

constexpr int kilobitsPerSecond = 64, quickQuality = 7;

using Encoder = std::unique_ptr<lame_global_flags, decltype(&lame_close)>;

Encoder openEncoder(int rate) {
    // Setting an encoder up fills tables that all encoders share.
    static std::mutex setUp;
    const std::scoped_lock lock(setUp);
    Encoder encoder(lame_init(), lame_close);
    lame_set_num_channels(encoder.get(), 1);
    lame_set_mode(encoder.get(), MONO);
    lame_set_in_samplerate(encoder.get(), rate);
    lame_set_out_samplerate(encoder.get(), rate);
    lame_set_brate(encoder.get(), kilobitsPerSecond);
    lame_set_quality(encoder.get(), quickQuality);
    // Else LAME starts the stream with an info frame, which the caller would have to fill in after
    // encoding.
    lame_set_bWriteVbrTag(encoder.get(), 0);
    if (lame_init_params(encoder.get()) < 0)
        throw std::runtime_error("the mp3 encoder doesn't start");
    return encoder;
}

} // namespace

std::string encodeMp3(const std::vector<float>& samples, int rate) {
    const auto encoder = openEncoder(rate);
    const int count = static_cast<int>(samples.size());
    // One second at 44100 gives 55125 + 14400 = 69525 bytes of room.
    const int room = count * 5 / 4 + 2 * 7200; // the encoder's stated worst case, with its last frames
    std::vector<unsigned char> file(static_cast<std::size_t>(room));
    const int body =
        lame_encode_buffer_ieee_float(encoder.get(), samples.data(), samples.data(), count, file.data(), room);
    // A failed body passes its negative code on as the tail, so that one check covers both steps.
    const int tail = body < 0 ? body : lame_encode_flush(encoder.get(), file.data() + body, room - body);
    if (tail < 0)
        throw std::runtime_error("the mp3 encoder failed");
    return {file.begin(), file.begin() + body + tail};
}
