// The whole client with the sample pack, measured on the walks of the tests: processor time of its event thread,
// without the graphics driver and the practice server. Every screen has a walk, so a new feature is measured by itself;
// and each walk is a process of its own, so that whatever it opens is opened for the first time.
#include "walkRuns.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <iomanip>
#include <ranges>
#include <sstream>

namespace {

constexpr std::string_view screens = "screens_tests", tour = "tour_tests";

double longestFrame(const WalkRun& run) {
    return run.milliseconds("longestFrame");
}

void enterToTheHomePage(benchmark::State& state) {
    for (auto _ : state)
        state.SetIterationTime(walkRuns::run(screens, "Screen.veteransHome").milliseconds("login") / 1000);
}
BENCHMARK(enterToTheHomePage)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

void longestFrameOf(benchmark::State& state, const std::string& walk) {
    for (auto _ : state)
        state.SetIterationTime(longestFrame(walkRuns::run(screens, walk)) / 1000);
}
BENCHMARK_CAPTURE(longestFrameOf, rosterOf200Heroes, "LargeList.rosterOf200Heroes")
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(longestFrameOf, bagOf500Items, "LargeList.bagOf500Items")
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);

// The least of a few runs, one at a time, since whatever else the machine does can lengthen a frame, but not shorten
// it.
WalkRun measuredAgain(const WalkRun& first) {
    std::vector<WalkRun> runs{first};
    while (runs.size() < 5)
        runs.push_back(walkRuns::run(screens, first.name));
    return std::ranges::min(runs, {}, longestFrame);
}

// With the five slowest by name. Those that seemed slow while all ran side by side are measured again.
void longestFrameOfAnyScreen(benchmark::State& state) {
    constexpr int suspects = 30, named = 5;
    std::vector<std::string> walks = walkRuns::listOf(screens);
    std::erase_if(walks, [](const std::string& name) { return name.find('/') != name.npos; }); // those test the walks
    for (auto _ : state) {
        std::vector<WalkRun> runs = walkRuns::runAll(screens, walks);
        std::ranges::sort(runs, std::ranges::greater(), longestFrame);
        runs.resize(std::min<std::size_t>(runs.size(), suspects));
        std::ranges::transform(runs, runs.begin(), measuredAgain);
        std::ranges::sort(runs, std::ranges::greater(), longestFrame);

        std::ostringstream slowest;
        slowest << std::fixed << std::setprecision(1);
        for (const WalkRun& run : runs | std::views::take(named))
            slowest << run.name << ' ' << longestFrame(run) << " ms  ";
        state.SetLabel(slowest.str());
        state.SetIterationTime(longestFrame(runs.front()) / 1000);
    }
}
BENCHMARK(longestFrameOfAnyScreen)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Every page and ten battles, ten times over: the megabytes that are resident after the first round, and how many more
// are resident and in use after the tenth than after the second.
void tenTours(benchmark::State& state) {
    constexpr int rounds = 10;
    setenv("CORVALLIN_ROUNDS", std::to_string(rounds).c_str(), 1);
    for (auto _ : state) {
        const WalkRun run = walkRuns::run(tour, "Tour.KeepsTheTexturesWithinTheirBudget");
        const auto megabytes = [&](const std::string& kind, int round) {
            return run.figures[kind + std::to_string(round)].toNumber() / 1024;
        };
        state.counters["resident"] = megabytes("resident", 1);
        state.counters["moreResident"] = megabytes("resident", rounds) - megabytes("resident", 2);
        state.counters["moreInUse"] = megabytes("inUse", rounds) - megabytes("inUse", 2);
    }
}
BENCHMARK(tenTours)->Iterations(1)->Unit(benchmark::kSecond);

} // namespace
