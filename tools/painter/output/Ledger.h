// Remembers which files the painter has written and from what, so that it redoes only what changed and removes only
// its own. Owned by main.
#pragma once

#include "output/Job.h"

class Ledger {
public:
    Ledger(std::filesystem::path file, std::filesystem::path assetFolder, Hash painterVersion);

    bool isUpToDate(const Job& job) const;

    // Removes the files that no job makes any more and marks outdated ones, in case the run is cut short.
    void begin(const std::vector<Job>& jobs);
    void finish(const std::vector<Job>& jobs);

private:
    void store(std::map<std::string, Hash> newEntries);

    std::filesystem::path file, assetFolder;
    Hash painterVersion;
    std::map<std::string, Hash> entries;
};
