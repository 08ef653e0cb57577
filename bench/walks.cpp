// The whole client with the sample pack, measured on the walks of the tests: processor time of its event thread,
// without the graphics driver and the practice server. Every screen has a walk, so a new feature is measured by itself;
// and each walk is a process of its own, so that whatever it opens is opened for the first time.
#include "walkRuns.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <cstdio>

namespace {

constexpr std::string_view screens = "screens_tests", tour = "tour_tests";

void enterToTheHomePage(benchmark::State& state) {
    for (auto _ : state)
        state.SetIterationTime(walkRuns::run(screens, "Screen.veteransHome").milliseconds("login") / 1000);
}
BENCHMARK(enterToTheHomePage)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

void longestFrameOf(benchmark::State& state, const std::string& walk) {
    for (auto _ : state)
        state.SetIterationTime(walkRuns::run(screens, walk).milliseconds("longestFrame") / 1000);
}
BENCHMARK_CAPTURE(longestFrameOf, rosterOf200Heroes, "LargeList.rosterOf200Heroes")
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(longestFrameOf, bagOf500Items, "LargeList.bagOf500Items")
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);

// With the five slowest by name.
void longestFrameOfAnyScreen(benchmark::State& state) {
    std::vector<std::string> walks = walkRuns::listOf(screens);
    std::erase_if(walks, [](const std::string& name) { return name.find('/') != name.npos; }); // those test the walks
    for (auto _ : state) {
        std::vector<WalkRun> runs = walkRuns::runAll(screens, walks);
        const auto longestFrame = [](const WalkRun& run) { return run.milliseconds("longestFrame"); };
        std::ranges::sort(runs, std::ranges::greater(), longestFrame);
        std::string slowest;
        for (std::size_t place = 0; place < std::min<std::size_t>(runs.size(), 5); ++place) {
            char text[80];
            std::snprintf(text, sizeof text, "%s %.1f ms  ", runs[place].name.c_str(), longestFrame(runs[place]));
            slowest += text;
        }
        state.SetLabel(slowest);
        state.SetIterationTime(longestFrame(runs.front()) / 1000);
    }
}
BENCHMARK(longestFrameOfAnyScreen)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Every page and ten battles, ten times: what is resident after the first round, and how much more after the tenth than
// after the second.
void megabytesOfATour(benchmark::State& state) {
    constexpr int rounds = 10;
    setenv("CORVALLIN_ROUNDS", std::to_string(rounds).c_str(), 1);
    for (auto _ : state) {
        const WalkRun run = walkRuns::run(tour, "Tour.KeepsTheTexturesWithinTheirBudget");
        const auto megabytesAfter = [&](int round) {
            return run.figures["round" + std::to_string(round)].toNumber() / 1024;
        };
        state.counters["first"] = megabytesAfter(1);
        state.counters["second"] = megabytesAfter(2);
        state.counters["growth"] = megabytesAfter(rounds) - megabytesAfter(2);
    }
}
BENCHMARK(megabytesOfATour)->Iterations(1)->Unit(benchmark::kSecond);

} // namespace
