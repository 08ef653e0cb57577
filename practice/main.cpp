// practice-server: stands in for the game server and the web services until it is told to end.
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"
#include "practice/PracticeServer.h"
#include "practice/game/WorldFile.h"

#include <csignal>
#include <cstdio>
#include <thread>

namespace {

constexpr const char* usage =
    "usage: practice-server [--store FOLDER] [--world FILE] [--config FILE] [--port N] [--script FILE]\n"
    "  --world   keeps the accounts there; else they are forgotten at the end\n"
    "  --store   the folder that the resource store serves\n"
    "  --config  writes a client's config.xml there, once everything listens\n"
    "  --port    of the web services: 8460 in sample/config.xml; else any free one\n"
    "  --script  steps for the game server (see practice/game/Script.h)\n";

// A signal handler may write this type, and volatile makes the loop read it afresh on each pass.
volatile std::sig_atomic_t ending = false;

using Options = std::map<std::string, std::string>;

std::optional<Options> readOptions(std::span<char*> words) {
    // The preset keys are also the list of known options. An unknown word, or an option without
    // its value, stays in `words` and makes the result empty, which main answers with the usage
    // text. Of a repeated option the last value holds.
    Options options{{"--store", ""}, {"--world", ""}, {"--config", ""}, {"--port", "0"}, {"--script", ""}};
    for (; words.size() >= 2 && options.contains(words[0]); words = words.subspan(2))
        options[words[0]] = words[1];
    return words.empty() ? std::optional(options) : std::nullopt;
}

void complain(const std::string& message) {
    std::fprintf(stderr, "practice-server: %s\n", message.c_str());
}

void serve(const Options& options) {
    // A port that isn't a number makes stoi throw, which ends the program with code 1.
    PracticeServer practice(options.at("--store"), std::stoi(options.at("--port")));
    practice.shuffle();
    // Declared after `practice`, so it is destroyed first, while the world it was given still
    // exists.
    std::optional<WorldFile> worldFile;
    if (const std::string& path = options.at("--world"); !path.empty())
        worldFile.emplace(practice.game.world, path, &complain);
    if (const std::string& path = options.at("--script"); !path.empty())
        practice.game.play(asText(files::read(path)));
    if (const std::string& path = options.at("--config"); !path.empty())
        files::write(path, asBytes(practice.clientConfig()));
    std::printf("web %s\ngame 127.0.0.1:%d\n", practice.web.address().c_str(), practice.game.port());
    // Output into a pipe is buffered, so without the flush a program that waits for these
    // addresses would not get them yet.
    std::fflush(stdout);

    while (!ending) {
        EventLoop::getInstance().turn();
        // The exchange leaves an empty list behind, so each request is printed once.
        for (const Request& request : std::exchange(practice.game.requests, {})) {
            std::printf("command %d, %zu bytes\n", request.cmd, request.body.size());
            std::fflush(stdout);
        }
        // The pause keeps an idle server from using a whole processor core. A signal is noticed
        // when the loop next checks the flag.
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
    }
}

} // namespace

int main(int argc, char** argv) {
    const std::optional<Options> options = readOptions({argv + 1, argv + argc});
    if (!options) {
        std::fputs(usage, stderr);
        return 2;
    }
    // The handler only sets the flag. serve() then returns in the normal way, and its destructors
    // run.
    for (const int signal : {SIGTERM, SIGINT, SIGHUP})
        std::signal(signal, [](int) { ending = true; });
    try {
        serve(*options);
        return 0;
    } catch (const std::exception& error) {
        complain(error.what());
        return 1;
    }
}
