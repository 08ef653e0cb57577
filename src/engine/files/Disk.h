// The two operations beneath `files`. One disk serves the process; a test puts in one that counts or fails.
// Both throw `FileError`.
#pragma once

#include "engine/files/files.h"

class Disk {
public:
    static Disk& current();
    static void replace(std::shared_ptr<Disk> replacement);

    virtual ~Disk() = default;

    virtual Bytes read(const std::string& path);
    virtual void write(const std::string& path, ByteView bytes, files::Access access);
};
