/*
 * Keeps a text file with one line for each output, its hash and its name, and compares it with the
 * planned jobs. begin() and finish() enclose the writing of the files, and both replace all
 * entries through store().
 */
#include "output/Ledger.h"

#include "output/files.h"

Ledger::Ledger(std::filesystem::path file, std::filesystem::path assetFolder, Hash painterVersion)
    : file(std::move(file)), assetFolder(std::move(assetFolder)), painterVersion(painterVersion) {
    // A line is "123 ui/my icons.png". Only the first space divides it, so names may hold spaces,
    // and strtoull stops there by itself.
    for (const auto& line : split(exists(this->file) ? readFile(this->file) : "", "\n"))
        entries[line.substr(line.find(' ') + 1)] = std::strtoull(line.c_str(), nullptr, 10);
}

bool Ledger::isUpToDate(const Job& job) const {
    return std::ranges::all_of(job.files, [&](const std::string& name) {
        // The painter's version is mixed into the hash, so a changed painter makes the old entries
        // mismatch.
        return entries.contains(name) && entries.at(name) == (job.hash ^ painterVersion) && exists(assetFolder / name);
    });
}

void Ledger::begin(const std::vector<Job>& jobs) {
    std::map<std::string, Hash> planned;
    // An outdated file gets 0, so that after a broken run it doesn't pass for finished.
    for (const auto& job : jobs)
        for (const auto& name : job.files)
            planned[name] = isUpToDate(job) ? entries.at(name) : 0;
    for (const auto& [name, hash] : entries)
        if (!planned.contains(name))
            remove(assetFolder / name);
    store(std::move(planned));
}

void Ledger::finish(const std::vector<Job>& jobs) {
    std::map<std::string, Hash> made;
    for (const auto& job : jobs)
        for (const auto& name : job.files)
            made[name] = job.hash ^ painterVersion;
    store(std::move(made));
}

void Ledger::store(std::map<std::string, Hash> newEntries) {
    if (newEntries == entries)
        return;
    entries = std::move(newEntries);
    std::string text;
    for (const auto& [name, hash] : entries)
        text += std::to_string(hash) + ' ' + name + '\n';
    writeFile(file, text);
}
