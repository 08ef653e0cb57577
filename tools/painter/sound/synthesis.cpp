/*
 * Renders a description tree into samples by adding its sounds into one growing buffer. Voices
 * become notes built from decaying partials, and sweeps become a gliding tone mixed with filtered
 * noise; where sounds overlap they sum. The echo comes after that, as it repeats the finished mix,
 * and scaling comes last, so the volumes of voices and sweeps count only relative to each other.
 * Starts and note steps are in beats, while envelope times and sweep lengths are in seconds.
 */
#include "sound/synthesis.h"

#include "description/formula.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>
#include <utility>

namespace {

constexpr double fullTurn = 2 * std::numbers::pi;
constexpr double tick = 1.0 / sampleRate;
constexpr double longestSound = 120; // seconds
constexpr double vibratoRate = 5;

// "A4" is 440; "C#5" and "Bb3" are a half step up and down.
double frequencyOf(const std::string& note) {
    // The position in this string is the number of half steps above C: D is 2, F is 5, A is 9.
    const auto step = std::string_view("C D EF G A B").find(note.front());
    const int shift = note.size() == 3 ? (note[1] == '#') - (note[1] == 'b') : 0;
    // Three characters are valid only with a sign in the middle: "Cx4" has shift 0 and so fails
    // the length test.
    if (step == std::string_view::npos || note.size() != (shift ? 3u : 2u) || !std::isdigit(note.back()))
        throw std::runtime_error("has the unknown note " + note);
    // "C5" gives 440 * 2^(1 - 9/12), about 523.25.
    return 440 * std::exp2(note.back() - '4' + (static_cast<int>(step) + shift - 9) / 12.0);
}

std::vector<double> numbersOf(const std::string& list) {
    std::vector<double> numbers;
    for (const auto& word : split(list))
        numbers.push_back(evaluate(word));
    return numbers;
}

struct Instrument {
    // Attack, decay and release are divisors later on, so they last at least one sample.
    explicit Instrument(const Node& voice)
        : partials(numbersOf(voice.text("partials", "1"))), volume(voice.number("volume", 1)),
          attack(std::max(voice.number("attack", 0.005), tick)), decay(std::max(voice.number("decay", 0.4), tick)),
          release(std::max(voice.number("release", 0.1), tick)), vibrato(voice.number("vibrato", 0)) {}

    std::vector<double> partials;
    double volume, attack, decay, release, vibrato;
};

class Mix {
public:
    // A tempo of 120 makes a beat of half a second.
    explicit Mix(double tempo) : beat(60 / tempo) {}

    // A group's children share the timeline of everything else; none of the group's own attributes
    // are read here.
    void add(const Node& node) {
        for (const auto& child : node.children)
            child.blame([&] {
                if (child.tag == "voice")
                    addVoice(child);
                else if (child.tag == "sweep")
                    addSweep(child);
                else if (child.tag == "group")
                    add(child);
                else
                    child.fail("makes no sound");
            });
    }

    // A few dull repeats at uneven distances sound like a small room.
    void addEcho(double strength) {
        // The copy keeps the repeats from echoing each other, and stays valid when `reserve` moves
        // the buffer.
        const auto dry = samples;
        for (const double delay : {0.043, 0.097, 0.163, 0.251, 0.337}) {
            float* wet = reserve(delay, dry.size());
            double dull = 0;
            // A low-pass filter: `dull` goes 30% of the way to each sample, so a lone 1 comes out
            // as 0.3, 0.21, 0.147.
            for (const float sample : dry)
                *wet++ += static_cast<float>(strength * (dull += 0.3 * (sample - dull)));
            strength *= 0.7;
        }
    }

    std::vector<float> atVolume(double volume) {
        float peak = 0;
        for (const float sample : samples)
            peak = std::max(peak, std::abs(sample));
        // Catches an empty buffer too, and keeps the scaling from dividing by zero.
        if (peak == 0)
            throw std::runtime_error("is silent");
        for (float& sample : samples)
            sample *= static_cast<float>(volume) / peak;
        return samples;
    }

private:
    // "C5 E5:2 - C4+G4": a note, one of two steps, a rest, a chord. Bar lines are for the reader.
    void addVoice(const Node& voice) {
        const Instrument instrument(voice);
        double time = voice.number("at", 0) * beat;
        for (int round = 0; round < voice.number("times", 1); ++round)
            for (const auto& word : split(voice.required("notes"), " \t\r\n|")) {
                const auto parts = split(word, ":");
                // At tempo 120 and step 0.5, "E5:2" lasts 0.5 * 0.5 * 2 = 0.5 seconds.
                const double length = voice.number("step", 1) * beat * (parts.size() > 1 ? evaluate(parts[1]) : 1);
                // The notes of a chord start together. Time then moves on by the length alone, so
                // their releases ring into what follows.
                for (const auto& note : split(parts.at(0), "+-"))
                    addNote(instrument, frequencyOf(note), time, length);
                time += length;
            }
    }

    void addNote(const Instrument& instrument, double frequency, double start, double length) {
        const auto count = countOf(length + instrument.release);
        float* out = reserve(start, count);
        auto strengths = instrument.partials;
        // After `decay` seconds the first partial is down to 1/e. Each further one adds 0.6 to the
        // exponent of the loss, so the third dies 2.2 times as fast as the first.
        const double fading = std::exp(-tick / instrument.decay), dulling = std::pow(fading, 0.6);
        double phase = 0;
        for (std::size_t i = 0; i < count; ++i) {
            const double time = i * tick;
            const double waver =
                instrument.vibrato == 0 ? 0 : instrument.vibrato * std::sin(fullTurn * vibratoRate * time);
            // Summing the phase sample by sample lets the vibrato bend the pitch without jumps in
            // the wave.
            phase += fullTurn * frequency * (1 + waver) * tick;
            // Each partial's sine follows from the two before it, and the higher ones die sooner.
            const double twiceCosine = 2 * std::cos(phase);
            double sine = std::sin(phase), sineBefore = 0, loss = fading, sum = 0;
            for (double& strength : strengths) {
                sum += (strength *= loss) * sine;
                // sin((n+1)x) = 2 cos(x) sin(nx) - sin((n-1)x). At 30 degrees the sines run 0.5,
                // 0.866, 1. The new value is worked out before either variable changes.
                sineBefore = std::exchange(sine, twiceCosine * sine - sineBefore);
                loss *= dulling;
            }
            // The lowest of rise, plateau and fall counts. The fall is 1 at `length` and 0 at the
            // end of the release; halfway through it the squared envelope is 0.25.
            const double envelope = std::min({time / instrument.attack, 1.0, 1 - (time - length) / instrument.release});
            out[i] += static_cast<float>(sum * envelope * envelope * instrument.volume);
        }
    }

    // A tone that glides from the first pitch to the last, mixed with noise filtered around that pitch.
    void addSweep(const Node& sweep) {
        const auto pitches = numbersOf(sweep.required("pitch"));
        // Pitches above 0 keep the ratio and the division by the root of `turn` defined. The upper
        // limit holds `turn` below pi / 4, where the filter is stable.
        if (pitches.empty() || std::ranges::min(pitches) <= 0 || std::ranges::max(pitches) > sampleRate / 8)
            sweep.fail("needs pitches from 1 to " + std::to_string(sampleRate / 8));
        const double length = sweep.number("length", 0.2), attack = std::max(sweep.number("attack", 0.003), tick);
        const double noise = sweep.number("noise", 0), volume = sweep.number("volume", 1);
        const auto count = countOf(length);
        float* out = reserve(sweep.number("at", 0) * beat, count);
        double phase = 0, low = 0, band = 0;
        for (std::size_t i = 0; i < count; ++i) {
            const double share = 1.0 * i / count;
            // The glide is even in musical steps: from 200 to 800 it passes 400 halfway.
            const double turn = fullTurn * tick * pitches.front() * std::pow(pitches.back() / pitches.front(), share);
            const double hiss = 2.0 * random() / random.max() - 1;
            // A state-variable filter that resonates at the current pitch; `band` uses the `low`
            // just updated.
            low += turn * band;
            band += turn * (hiss - low - 0.7 * band);
            // Noise 0 is the bare tone and 1 the bare hiss. The band's power grows with its pitch,
            // so the root evens out its loudness.
            const double wave = std::lerp(std::sin(phase += turn), band / std::sqrt(turn), noise);
            out[i] += static_cast<float>(wave * volume * std::min(i * tick / attack, 1.0) * (1 - share) * (1 - share));
        }
    }

    static std::size_t countOf(double seconds) {
        // Written as a negation so that NaN is refused too.
        if (!(seconds >= 0 && seconds <= longestSound))
            throw std::runtime_error("lies outside the time that a sound may take");
        return static_cast<std::size_t>(seconds * sampleRate);
    }

    // Only ever lengthens the buffer, with silence. The pointer holds until the next call, which
    // may move the samples.
    float* reserve(double start, std::size_t count) {
        samples.resize(std::max(samples.size(), countOf(start) + count));
        return samples.data() + countOf(start);
    }

    double beat;
    std::vector<float> samples;
    // It starts from the default seed, so a description gives the same noise on each run.
    std::minstd_rand random;
};

} // namespace

std::vector<float> synthesise(const Node& sound) {
    Mix mix(sound.number("tempo", 60));
    mix.add(sound);
    if (sound.has("echo"))
        mix.addEcho(sound.number("echo", 0));
    return mix.atVolume(sound.number("volume", 0.4));
}
