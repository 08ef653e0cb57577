/*
 * Writes pairs of name and content with minizip into one fixed file of the scratch folder and
 * returns its path.
 */
#include "support/archives.h"

#include "support/scratch.h"

#include <minizip/zip.h>

std::string archiveOf(const NamedTexts& entries, bool compressed) {
    // Method 0 stores the bytes as they are; the level 6 given below matters only to deflate.
    const int method = compressed ? Z_DEFLATED : 0;
    const std::string path = scratchFolder() / "test.zip";
    const zipFile archive = zipOpen(path.c_str(), APPEND_STATUS_CREATE);
    for (const auto& [name, content] : entries) {
        zipOpenNewFileInZip(archive, name.c_str(), nullptr, nullptr, 0, nullptr, 0, nullptr, method, 6);
        zipWriteInFileInZip(archive, content.data(), content.size());
        zipCloseFileInZip(archive);
    }
    zipClose(archive, nullptr);
    return path;
}
