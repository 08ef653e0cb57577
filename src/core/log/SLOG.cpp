/*
 * Passes each line to `Log::Add` with the priority of its level. The stopwatch has a single mark,
 * so a second `RE` moves the start for whoever is still timing.
 */
#include "core/log/SLOG.h"

#include "core/log/Log.h"
#include "engine/loop/EventLoop.h"

namespace {

Millis startMark = 0;

} // namespace

void SLOG::DEBUG(std::string_view text) {
    Log::Add(text, Log::DEBUG);
}

void SLOG::INFO(std::string_view text) {
    Log::Add(text, Log::INFO);
}

void SLOG::WARN(std::string_view text) {
    Log::Add(text, Log::WARN);
}

void SLOG::ERROR(std::string_view text) {
    Log::Add(text, Log::ERROR);
}

void SLOG::FATAL(std::string_view text) {
    Log::Add(text, Log::FATAL);
}

void SLOG::RE() {
    startMark = EventLoop::getInstance().now();
}

void SLOG::PE(std::string_view Key) {
    // With the key "load", 120 ms after `RE`, this logs "Time used:load:120".
    DEBUG("Time used:" + std::string(Key) + ":" + std::to_string(EventLoop::getInstance().now() - startMark));
}
