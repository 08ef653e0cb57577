// From the command to the login screen, with the assets unpacked by an earlier start. The logo and the update screen
// are drawn before that, so the first picture comes sooner still.
#include "support/ClientProcess.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace {

void warmStartToTheLoginScreen(benchmark::State& state) {
    const auto build = std::filesystem::path(SAMPLE_PACK "..").lexically_normal();
    std::filesystem::remove_all(build / "bench-client");
    ClientProcess client(build, build / "bench-client");
    const auto secondsOfOneStart = [&] {
        const auto start = std::chrono::steady_clock::now();
        client.launch();
        if (!client.awaitLoginScreen())
            state.SkipWithError("the client never reached its login screen");
        const std::chrono::duration<double> taken = std::chrono::steady_clock::now() - start;
        client.close();
        return taken.count();
    };
    secondsOfOneStart();
    for (auto _ : state)
        state.SetIterationTime(secondsOfOneStart());
}

} // namespace

BENCHMARK(warmStartToTheLoginScreen)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);
