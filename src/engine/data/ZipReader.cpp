/*
 * Lists a zip archive through minizip and inflates single entries from it. Opening walks the
 * archive's list once and notes the name, claimed size and place of each entry; reading jumps back
 * to such a place without another search. The reader owns one handle, whose current entry is
 * shared state: a read moves it, so two reads of the same reader must not overlap.
 */
#include "engine/data/ZipReader.h"

#include "engine/files/files.h"

#include <minizip/unzip.h>

namespace {

std::optional<ZipEntry> currentEntry(unzFile archive) {
    unz_file_info64 info{};
    unz64_file_pos place{};
    if (unzGetCurrentFileInfo64(archive, &info, nullptr, 0, nullptr, 0, nullptr, 0) != UNZ_OK ||
        unzGetFilePos64(archive, &place) != UNZ_OK)
        return std::nullopt;
    std::string name(info.size_filename, '\0');
    if (unzGetCurrentFileInfo64(archive, nullptr, name.data(), name.size(), nullptr, 0, nullptr, 0) != UNZ_OK)
        return std::nullopt;
    return ZipEntry{name, info.uncompressed_size, place.pos_in_zip_directory, place.num_of_file};
}

// The library takes an archive without entries, which is nothing but its end record, for a damaged one.
bool isEmptyArchive(const std::string& path) {
    // The record's signature, then zeros up to its fixed length of 22 bytes. One with a comment
    // behind it does not match.
    Bytes endRecord{'P', 'K', 5, 6};
    endRecord.resize(22);
    return files::tryRead(path) == endRecord;
}

} // namespace

ZipReader::ZipReader(void* opened) : archive(opened, unzClose) {}

std::optional<ZipReader> ZipReader::open(const std::string& path) {
    ZipReader reader(unzOpen64(path.c_str()));
    const unzFile archive = reader.archive.get();
    // A missing file gives a null handle too. Only the empty archive may keep it; otherwise the
    // next call refuses null and nothing is returned.
    if (!archive && isEmptyArchive(path))
        return reader;
    unz_global_info64 info{};
    if (unzGetGlobalInfo64(archive, &info) != UNZ_OK)
        return std::nullopt;

    for (std::uint64_t index = 0; index < info.number_entry; ++index) {
        const int moved = index == 0 ? unzGoToFirstFile(archive) : unzGoToNextFile(archive);
        std::optional<ZipEntry> entry = moved == UNZ_OK ? currentEntry(archive) : std::nullopt;
        if (!entry)
            return std::nullopt;
        reader.entries_.push_back(std::move(*entry));
    }
    return reader;
}

std::optional<Bytes> ZipReader::read(const ZipEntry& entry, std::size_t limit) {
    const unz64_file_pos place{entry.offset, entry.position};
    if (entry.size > limit || unzGoToFilePos64(archive.get(), &place) != UNZ_OK ||
        unzOpenCurrentFile(archive.get()) != UNZ_OK)
        return std::nullopt;

    // The library never gives more than the claimed size, and tests the checksum on closing once it has given that.
    Bytes bytes;
    std::uint8_t piece[32 * 1024];
    for (int count; (count = unzReadCurrentFile(archive.get(), piece, sizeof piece)) > 0;)
        bytes.insert(bytes.end(), piece, piece + count);
    // A failed read ends the loop just as the end of the data does, so the size tells a truncated
    // entry from a whole one.
    if (unzCloseCurrentFile(archive.get()) != UNZ_OK || bytes.size() != entry.size)
        return std::nullopt;
    return bytes;
}
