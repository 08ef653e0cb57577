// A build, installed into a folder and run from there as a process of its own, headless, against a practice server
// in this process. Its storage, documents and log lie in that folder too. The process ends with this object.
#pragma once

#include "practice/PracticeServer.h"

#include <filesystem>

class ClientProcess {
public:
    ClientProcess(const std::filesystem::path& buildFolder, const std::filesystem::path& folder);
    ~ClientProcess();

    void launch();
    int close(); // as its window would be closed; gives the wait status

    std::string log() const;
    [[nodiscard]] bool awaitLog(std::string_view text) const; // for at most 90 real seconds
    [[nodiscard]] bool awaitLoginScreen() const { return awaitLog("GameLoader removed from stage"); }

    const std::string tree, storage;
    PracticeServer practice;

private:
    int end(int signal);

    std::string folder, logFile;
    int process = 0;
};
