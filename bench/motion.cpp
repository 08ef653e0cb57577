// One battle action: 100 tweens and 20 clips on the juggler, for one frame.
#include "engine/display/Sprite.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/MovieClip.h"
#include "engine/motion/Tween.h"

#include <benchmark/benchmark.h>

namespace {

void tweensAndClips(benchmark::State& state) {
    // At a thirtieth of a second for each pass, a tween would need 3e10 passes to end, so all 100
    // stay on the juggler and every pass does the same work.
    constexpr double longerThanAnyRun = 1e9;
    Juggler& juggler = Juggler::getInstance();
    const auto scene = make<Sprite>();

    std::vector<Ref<Texture>> frames;
    // Eight textures of slightly different colours, shared by all the clips; the images use the
    // first.
    for (std::uint32_t frame = 0; frame < 8; ++frame)
        frames.push_back(Texture::fromColor(64, 64, 0xFF000000 + frame));
    for (int i = 0; i < 20; ++i)
        juggler.add(scene->add<MovieClip>(frames, 50).get());
    for (int i = 0; i < 100; ++i)
        Tween::to(scene->add<Image>(frames[0]).get(), longerThanAnyRun, Easing::easeOut).moveTo(640, 960).fadeTo(0);

    for (auto _ : state)
        juggler.advanceTime(1.0 / 30);
}
BENCHMARK(tweensAndClips)->Unit(benchmark::kMicrosecond);

} // namespace
