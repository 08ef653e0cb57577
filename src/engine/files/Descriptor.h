// An open file of the operating system, closed when this ends. For the engine's own use.
// Opening and writing throw `FileError`.
#pragma once

#include "engine/files/files.h"

class Descriptor {
public:
    static Descriptor forReading(const std::string& path);
    static Descriptor forWriting(const std::string& path, files::Access access); // empties it; makes missing folders

    // Takes over what a system call returned; `name` is for error texts.
    Descriptor(int number, std::string name);
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;
    ~Descriptor();

    Bytes readAll();
    void write(ByteView bytes);
    void flushToDevice();

    int number() const { return number_; }

private:
    [[noreturn]] void fail(const char* action) const;

    int number_;
    std::string name;
};
