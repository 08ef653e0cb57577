// One frame of the busiest screen: juggler, traversal and batching, without the graphics driver's share.
#include "support/BattleScene.h"
#include "engine/app/Engine.h"
#include "engine/loop/EventLoop.h"
#include "engine/render/Gpu.h"
#include "engine/texture/Picture.h"

#include <benchmark/benchmark.h>

namespace {

struct CountingGpu : Gpu {
    GpuTexture makeTexture(int, int) override { return ++textures; }
    GpuTexture makeEtc2Texture(int, int, ByteView) override { return ++textures; }
    void fillTexture(GpuTexture, int, int, const Picture&) override {}
    void dropTexture(GpuTexture) override {}
    void beginFrame(int, int, std::uint32_t, std::span<const Vertex> vertices) override {
        quads += static_cast<double>(vertices.size() / 4);
    }
    void setClip(const Rect&) override {}
    void draw(const VertexRun&) override { ++draws; }
    Picture readPixels() override { return {}; }
    void present() override {}

    GpuTexture textures = 0;
    double quads = 0, draws = 0;
};

void battleSceneFrame(benchmark::State& state) {
    const auto clock = std::make_shared<ManualClock>();
    EventLoop::getInstance().setClock(clock);
    Engine& engine = Engine::getInstance();
    auto made = std::make_unique<CountingGpu>();
    const CountingGpu& gpu = *made;
    engine.setGpu(std::move(made));
    engine.stage().add<BattleScene>();
    engine.start();

    for (auto _ : state) {
        clock->advance(1000 / Engine::frameRate);
        engine.frame();
    }
    state.counters["quads"] = {gpu.quads, benchmark::Counter::kAvgIterations};
    state.counters["draws"] = {gpu.draws, benchmark::Counter::kAvgIterations};
    engine.shutDown();
}
BENCHMARK(battleSceneFrame)->Unit(benchmark::kMillisecond);

} // namespace
