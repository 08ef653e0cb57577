/*
 * Puts a disk in the process's place that notes the path of each read and throws a FileError for
 * paths with a listed ending. Whatever isn't made to fail goes on to the real disk.
 */
#include "support/WatchedDisk.h"

#include <algorithm>

namespace {

bool endsWithOneOf(const std::string& path, const std::vector<std::string>& endings) {
    return std::ranges::any_of(endings, [&](const std::string& ending) { return path.ends_with(ending); });
}

} // namespace

WatchedDisk& WatchedDisk::install() {
    const auto disk = std::make_shared<WatchedDisk>();
    Disk::replace(disk);
    return *disk;
}

int WatchedDisk::readsOf(std::string_view ending) const {
    return std::ranges::count_if(reads, [&](const std::string& path) { return path.ends_with(ending); });
}

Bytes WatchedDisk::read(const std::string& path) {
    // Noted before the check, or a read that is made to fail would not be counted.
    reads.push_back(path);
    if (endsWithOneOf(path, unreadable))
        throw FileError("cannot read " + path + ": Input/output error");
    return Disk::read(path);
}

void WatchedDisk::write(const std::string& path, ByteView bytes, files::Access access) {
    // The error comes before anything is written, so a file that already stands at that path keeps
    // its content.
    if (endsWithOneOf(path, unwritable))
        throw FileError("cannot write " + path + ": No space left on device");
    Disk::write(path, bytes, access);
}
