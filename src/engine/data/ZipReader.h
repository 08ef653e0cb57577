// An open zip archive: its entries in the order of its list, inflated one at a time.
// Names come from outside: `files::isSafeRelativePath` says whether one may become a path.
#pragma once

#include "engine/base/Bytes.h"

#include <optional>
#include <string>

struct ZipEntry {
    bool isFolder() const { return name.ends_with('/'); }

    std::string name;
    std::uint64_t size = 0;                 // inflated, as the archive claims
    std::uint64_t offset = 0, position = 0; // where the reader finds it again
};

class ZipReader {
public:
    static constexpr std::size_t usualLimit = 256 * 1024 * 1024;

    // Nothing when the file is missing or its list is damaged.
    static std::optional<ZipReader> open(const std::string& path);

    const std::vector<ZipEntry>& entries() const { return entries_; }

    // Nothing when the entry is damaged or holds more than `limit` bytes.
    std::optional<Bytes> read(const ZipEntry& entry, std::size_t limit = usualLimit);

private:
    explicit ZipReader(void* opened);

    std::unique_ptr<void, int (*)(void*)> archive;
    std::vector<ZipEntry> entries_;
};
