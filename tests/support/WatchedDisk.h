// The real disk, with a record of what is read and with failures on demand. The files of the process go through
// it from `install` on.
#pragma once

#include "engine/files/Disk.h"

// What every test starts with: a flush would wait for all that other processes of the machine have written.
class UnflushedDisk : public Disk {
public:
    void flush(const std::string&) override {}
};

class WatchedDisk : public UnflushedDisk {
public:
    static WatchedDisk& install();

    int readsOf(std::string_view ending) const; // the failed ones too

    // A path that ends with one of these fails; the empty text stands for every path.
    std::vector<std::string> unreadable, unwritable;

    Bytes read(const std::string& path) override;
    void write(const std::string& path, ByteView bytes, files::Access access) override;

private:
    std::vector<std::string> reads;
};
