// Tells processes that would use the same thing which of them came first. The system gives the claim back however its
// process ends.
#pragma once

#include <string>

class FileClaim {
public:
    explicit FileClaim(const std::string& path); // of a file that is there for nothing else; makes it and its folders
    FileClaim(const FileClaim&) = delete;
    FileClaim& operator=(const FileClaim&) = delete;
    ~FileClaim();

    bool refused() const { return refused_; } // another process has it; a file that can't be made refuses nobody

private:
    int file;
    bool refused_;
};
