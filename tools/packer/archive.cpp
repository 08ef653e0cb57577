/*
 * Has minizip write an archive into a growing buffer instead of a file. The library reaches the
 * buffer only through the callbacks, and the finished bytes are moved out after it has closed the
 * archive.
 */
#include "archive.h"

#include <zip.h>

#include <algorithm>
#include <stdexcept>

namespace {

struct MemoryFile {
    Bytes bytes;
    std::size_t position = 0;
};

// The result keeps a pointer to the file, which must outlive the archive's handle. Opening hands
// that pointer back as the stream, so the other callbacks find the buffer in it.
zlib_filefunc_def accessTo(MemoryFile& file) {
    return {
        .zopen_file = [](void* opaque, const char*, int) { return opaque; },
        .zwrite_file =
            [](void*, void* stream, const void* data, uLong size) {
                auto& [bytes, position] = *static_cast<MemoryFile*>(stream);
                // Minizip goes back to complete an entry's header after its data, so writing must
                // not shorten the buffer: 4 bytes at position 14 of 100 leave 100.
                bytes.resize(std::max(bytes.size(), position + size));
                std::copy_n(static_cast<const std::uint8_t*>(data), size, bytes.data() + position);
                position += size;
                return size;
            },
        .ztell_file = [](void*, void* stream) { return static_cast<long>(static_cast<MemoryFile*>(stream)->position); },
        .zseek_file =
            [](void*, void* stream, uLong offset, int origin) {
                auto& [bytes, position] = *static_cast<MemoryFile*>(stream);
                const std::size_t from = origin == ZLIB_FILEFUNC_SEEK_SET   ? 0
                                         : origin == ZLIB_FILEFUNC_SEEK_CUR ? position
                                                                            : bytes.size();
                position = from + offset;
                return 0L;
            },
        .zclose_file = [](void*, void*) { return 0; },
        .zerror_file = [](void*, void*) { return 0; },
        .opaque = &file,
    };
}

} // namespace

Bytes zipArchive(const FileSet& contents) {
    MemoryFile file;
    zlib_filefunc_def access = accessTo(file);
    const zipFile zip = zipOpen2("", APPEND_STATUS_CREATE, nullptr, &access);
    bool written = zip != nullptr;
    for (const auto& [name, bytes] : contents) {
        // A fixed date makes equal contents give equal bytes; zip dates begin with 1980.
        const zip_fileinfo dated{.tmz_date = {.tm_mday = 1, .tm_year = 1980}};
        written = written &&
                  zipOpenNewFileInZip(zip, name.c_str(), &dated, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED,
                                      Z_BEST_SPEED) == ZIP_OK &&
                  zipWriteInFileInZip(zip, bytes.data(), bytes.size()) == ZIP_OK && zipCloseFileInZip(zip) == ZIP_OK;
    }
    // zipClose comes first in the condition so that it runs, and releases the handle, even when an
    // entry failed.
    if (zipClose(zip, nullptr) != ZIP_OK || !written)
        throw std::runtime_error("cannot make the archive");
    return std::move(file.bytes);
}
