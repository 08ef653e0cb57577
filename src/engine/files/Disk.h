// The operations beneath `files`. One disk serves the process; a test puts in one that counts or fails.
// All throw `FileError`.
#pragma once

#include "engine/files/files.h"

class Disk {
public:
    static Disk& current();
    static void replace(std::shared_ptr<Disk> replacement);

    static bool isUnfinished(std::string_view path); // named as the file that `write` fills before it is moved in

    virtual ~Disk() = default;

    virtual Bytes read(const std::string& path);
    virtual void write(const std::string& path, ByteView bytes, files::Access access);
    virtual void flush(const std::string& folder);
};
