// The copy screen with the sample pack in its busiest battle: timers, loading, juggler, traversal and batching, without
// the graphics driver's share. The first two measure the first battle and the first ultimate of the program's run.
#include "core/display/LayerMgr.h"
#include "engine/app/Engine.h"
#include "engine/files/Folders.h"
#include "engine/loop/EventLoop.h"
#include "engine/loop/SideWork.h"
#include "engine/render/Gpu.h"
#include "engine/texture/Picture.h"
#include "support/StagedBattle.h"
#include "ui/style/uiKit.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <ctime>

namespace {

// Stands in for the graphics driver: it draws nothing and only counts. Texture handles come from a
// counter, so each is new and the first is 1. `beginFrame` sets `draws` back to zero, while the
// two maxima last until `Theatre` clears them.
struct CountingGpu : Gpu {
    GpuTexture makeTexture(int, int) override { return ++textures; }
    GpuTexture makeEtc2Texture(int, int, ByteView) override { return ++textures; }
    void fillTexture(GpuTexture, int, int, const Picture&) override {}
    void dropTexture(GpuTexture) override {}
    void beginFrame(int, int, std::uint32_t, std::span<const Vertex> vertices) override {
        // Four vertices make a quad, so 400 vertices count as 100 quads.
        mostQuads = std::max(mostQuads, vertices.size() / 4);
        draws = 0;
    }
    void setClip(const Rect&) override {}
    void draw(const VertexRun&) override { mostDraws = std::max(mostDraws, ++draws); }
    Picture readPixels() override { return {}; }
    void present() override {}

    GpuTexture textures = 0;
    std::size_t draws = 0, mostDraws = 0, mostQuads = 0;
};

// The processor time of the event thread, which other programs don't lengthen.
double secondsOfWork() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

// The engine with the open copy screen and ten heroes on it.
class Theatre {
public:
    Theatre() {
        static CountingGpu& device = startEngine();
        gpu = &device;
        battle.open(10);
        // The battle opens through the loop's work, so frames have to pass here before anything
        // can be played.
        while (!battle.isOpen())
            frame();
        // Otherwise the frames of the opening would count towards the maxima that `report` gives.
        gpu->mostDraws = gpu->mostQuads = 0;
    }

    // With all the loading that is due before it.
    static void frame() {
        EventLoop& loop = EventLoop::getInstance();
        // A whole number of milliseconds: a rate of 30 would give 33, without the fraction.
        clock()->advance(1000 / Engine::frameRate);
        // Turns at least once, then again for as long as the loop has no idle time left, so a
        // frame starts with nothing due. The manual clock stands still meanwhile.
        do
            loop.turn();
        while (loop.idleTime(1) == 0);
        Engine::getInstance().frame();
    }

    void report(benchmark::State& state) const {
        state.counters["mostQuads"] = static_cast<double>(gpu->mostQuads);
        state.counters["mostDraws"] = static_cast<double>(gpu->mostDraws);
    }

    StagedBattle battle;

private:
    static const std::shared_ptr<ManualClock>& clock() {
        static const auto manual = std::make_shared<ManualClock>();
        return manual;
    }

    // Runs once for the process, through the static reference in the constructor. Later theatres
    // share this engine and device and add only a battle of their own.
    static CountingGpu& startEngine() {
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        Folders::getInstance().install = Folders::getInstance().storage = SAMPLE_PACK;
        // The same clock that `frame` advances; with another one, timers would not follow the
        // frames.
        EventLoop::getInstance().setClock(clock());
        SideWork::getInstance().holdsTheLoop = true;
        auto made = std::make_unique<CountingGpu>();
        // Taken before the engine becomes the owner, since `made` is null after the move.
        CountingGpu& device = *made;
        Engine::getInstance().setGpu(std::move(made));
        Engine::getInstance().start();
        LayerMgr::getInstance();
        bool hasKit = false;
        // The callback writes to a local variable, so this function may not return before the kit
        // has come; the loop below sees to that.
        uiKit::load({nullptr, [&] { hasKit = true; }});
        while (!hasKit)
            frame();
        return device;
    }

    CountingGpu* gpu = nullptr;
};

void longestFrameOf(benchmark::State& state, int skill) {
    constexpr int frames = 4 * Engine::frameRate;
    Theatre theatre;
    for (auto _ : state) {
        double longest = 0;
        for (int frame = 0; frame < frames; ++frame) {
            // Read before the battle is started, so the first frame includes the cost of
            // `playBusiest`.
            const double start = secondsOfWork();
            if (frame == 0)
                theatre.battle.playBusiest(skill, 10);
            Theatre::frame();
            longest = std::max(longest, secondsOfWork() - start);
        }
        // In seconds, as the library expects. With manual time this one frame is the result, not
        // the whole run.
        state.SetIterationTime(longest);
    }
    theatre.report(state);
}
BENCHMARK_CAPTURE(longestFrameOf, battle, StagedBattle::blizzard)
    ->UseManualTime()
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(longestFrameOf, ultimate, StagedBattle::wintersTale)
    ->UseManualTime()
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);

void busiestBattleFrame(benchmark::State& state) {
    constexpr int untilTheWeatherIsFull = 15 * Engine::frameRate;
    Theatre theatre;
    theatre.battle.playBusiest(StagedBattle::blizzard, 48);
    // Fifteen seconds of frames pass untimed, so the loop below measures the full scene and not
    // its build-up.
    for (int frame = 0; frame < untilTheWeatherIsFull; ++frame)
        Theatre::frame();
    for (auto _ : state)
        Theatre::frame();
    theatre.report(state);
}
BENCHMARK(busiestBattleFrame)->Iterations(25 * Engine::frameRate)->Unit(benchmark::kMillisecond);

} // namespace
