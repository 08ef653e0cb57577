// Runs the walks of the test programs, each in a process of its own, for the figures that they record.
#pragma once

#include "engine/data/Value.h"

struct WalkRun {
    std::string name; // "Screen.home"
    bool passed = false;
    Value figures;

    double milliseconds(std::string_view figure) const { return figures[figure].toNumber() / 1000; }
};

namespace walkRuns {

std::vector<std::string> listOf(std::string_view program);

WalkRun run(std::string_view program, const std::string& name);
std::vector<WalkRun> runAll(std::string_view program, const std::vector<std::string>& names); // side by side

} // namespace walkRuns
