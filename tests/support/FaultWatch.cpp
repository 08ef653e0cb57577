/*
 * Gathers faults from three sources, the error log, failed file loads and commands unknown to the
 * practice server, as plain texts in one list. Nothing is judged on arrival: complaints() holds
 * the list against the expected and allowed words when it is asked, so its answer can change with
 * later calls.
 */
#include "support/FaultWatch.h"

#include "core/files/FileLoader.h"
#include "core/log/Log.h"
#include "practice/game/GameServer.h"

#include <algorithm>

FaultWatch::FaultWatch(GameServer& server) {
    const auto onLoadError = [this](Event& event) { note("failed to load " + event.data.toText()); };
    const auto onUnknownCommand = [this](int cmd) {
        note("the practice server has neither answer nor rule for command " + std::to_string(cmd));
    };
    Log::errorLogged = {this, &FaultWatch::note};
    FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, {this, onLoadError});
    server.unknownCommand.add({this, onUnknownCommand});
}

void FaultWatch::note(std::string_view fault) {
    // A repeated text is kept once, so a fault that recurs makes one complaint.
    if (std::ranges::find(noticed, fault) == noticed.end())
        noticed.emplace_back(fault);
}

std::vector<std::string> FaultWatch::complaints() const {
    std::vector<std::string> found;
    for (const std::string& fault : noticed) {
        const auto namesIt = [&](const std::string& words) { return fault.find(words) != fault.npos; };
        if (std::ranges::none_of(expected, namesIt) && std::ranges::none_of(allowed, namesIt))
            found.push_back(fault);
    }
    for (const std::string& words : expected)
        if (std::ranges::none_of(noticed, [&](const std::string& fault) { return fault.find(words) != fault.npos; }))
            found.push_back("the expected fault did not happen: " + words);
    return found;
}
