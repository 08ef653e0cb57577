// From the command to the login screen. The logo and the update screen are drawn before that, so the first picture
// comes sooner still.
#include "support/ClientProcess.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace {

double secondsOfOneStart(ClientProcess& client) {
    const auto start = std::chrono::steady_clock::now();
    client.launch();
    if (!client.awaitLoginScreen())
        throw std::runtime_error("the client never reached its login screen");
    const std::chrono::duration<double> taken = std::chrono::steady_clock::now() - start;
    client.close();
    return taken.count();
}

enum class Start { first, warm }; // the first unpacks the assets

void startToTheLoginScreen(benchmark::State& state, Start start) {
    const auto build = std::filesystem::path(SAMPLE_PACK "..").lexically_normal();
    std::filesystem::remove_all(build / "bench-client");
    ClientProcess client(build, build / "bench-client");
    secondsOfOneStart(client);
    for (auto _ : state) {
        if (start == Start::first)
            std::filesystem::remove_all(client.storage);
        state.SetIterationTime(secondsOfOneStart(client));
    }
}
BENCHMARK_CAPTURE(startToTheLoginScreen, first, Start::first)
    ->UseManualTime()
    ->Iterations(3)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(startToTheLoginScreen, warm, Start::warm)
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);

} // namespace
