// The client's own main loop, with the system's clock and real drawing, on the walks below live/.
#include "walkRuns.h"

#include <benchmark/benchmark.h>

#include <cstdlib>

namespace {

WalkRun liveRun(const std::string& name) {
    WalkRun run = walkRuns::run("live_walks", name);
    if (!run.passed)
        throw std::runtime_error("the walk failed: " + name);
    return run;
}

// Until everything in sight has its picture; `all` counts what is out of view too, such as other tabs.
void picturesOf(benchmark::State& state, const std::string& page) {
    setenv("CORVALLIN_FRAME_RATE", std::to_string(state.range(0)).c_str(), 1);
    for (auto _ : state) {
        const WalkRun run = liveRun("LateFrames." + page);
        state.SetIterationTime(run.figures["inSight"].toNumber() / 1000);
        state.counters["all"] = run.figures["all"].toNumber();
    }
}

// A second of doing nothing: the processor time that it takes, how often the loop wakes and the screen is drawn.
void rest(benchmark::State& state, const std::string& page) {
    for (auto _ : state) {
        const WalkRun run = liveRun("AtRest." + page);
        state.SetIterationTime(run.milliseconds("processorTime") / 1000);
        for (const char* count : {"wakeUps", "drawn"})
            state.counters[count] = run.figures[count].toNumber();
    }
}

void slowly(benchmark::internal::Benchmark* benchmark) {
    benchmark->ArgName("framesPerSecond")
        ->Arg(20)
        ->Arg(10)
        ->UseManualTime()
        ->Iterations(1)
        ->Unit(benchmark::kMillisecond);
}

void once(benchmark::internal::Benchmark* benchmark) {
    benchmark->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);
}

BENCHMARK_CAPTURE(picturesOf, village, "village")->Apply(slowly);
BENCHMARK_CAPTURE(picturesOf, bag, "bag")->Apply(slowly);
BENCHMARK_CAPTURE(picturesOf, heroes, "heroes")->Apply(slowly);
BENCHMARK_CAPTURE(rest, loginPage, "loginPage")->Apply(once);
BENCHMARK_CAPTURE(rest, stillPage, "stillPage")->Apply(once);
BENCHMARK_CAPTURE(rest, homePage, "homePage")->Apply(once);
BENCHMARK_CAPTURE(rest, village, "village")->Apply(once);

} // namespace
