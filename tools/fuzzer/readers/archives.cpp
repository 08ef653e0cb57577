/*
 * Writes each input to a file, opens it as a zip archive and reads every entry it lists, starting
 * from a small archive with one stored and one deflated entry.
 */
#include "fuzzer.h"

#include "engine/data/ZipReader.h"
#include "engine/files/files.h"

#include <minizip/zip.h>

std::vector<Bytes> prepare() {
    const zipFile archive = zipOpen("input.zip", APPEND_STATUS_CREATE);
    for (const int method : {0, Z_DEFLATED}) {
        const std::string_view content = "the content, the content";
        zipOpenNewFileInZip(archive, method ? "Assets/a" : "b", nullptr, nullptr, 0, nullptr, 0, nullptr, method, 9);
        zipWriteInFileInZip(archive, content.data(), content.size());
    }
    // Closing ends the last entry and writes the central directory, so the file is complete only
    // after this.
    zipClose(archive, nullptr);
    return {files::read("input.zip")};
}

void readInput(ByteView input) {
    files::remove("input.zip"); // writing over a file would wait for the device
    files::write("input.zip", input);
    if (std::optional<ZipReader> archive = ZipReader::open("input.zip"))
        for (const ZipEntry& entry : archive->entries())
            archive->read(entry);
}
