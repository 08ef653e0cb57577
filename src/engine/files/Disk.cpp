/*
 * Carries out whole-file reads and writes for the process through one replaceable object. A write
 * fills a neighbouring file first and then moves it over the target, so readers of the path find
 * either the old content or the new.
 */
#include "engine/files/Disk.h"

#include "engine/base/singleton.h"
#include "engine/files/Descriptor.h"
#include "engine/files/systemFiles.h"

#include <cstring>
#include <unistd.h>

namespace {

constexpr std::string_view unfinishedMark = ".part"; // followed by the number of the process

std::shared_ptr<Disk>& diskInUse() {
    static auto& disk = forever(new std::shared_ptr<Disk>(std::make_shared<Disk>()));
    return disk;
}

[[noreturn]] void failToWrite(const std::string& path, const std::string& reason) {
    throw FileError("cannot write " + path + ": " + reason);
}

} // namespace

Disk& Disk::current() {
    return *diskInUse();
}

// Must not be given null, because `current` dereferences the pointer. A reference from `current`
// does not keep the old disk alive.
void Disk::replace(std::shared_ptr<Disk> replacement) {
    diskInUse() = std::move(replacement);
}

bool Disk::isUnfinished(std::string_view path) {
    // Cuts the digits off the end: "a.txt.part123" becomes "a.txt.part" and matches. "a.part" has
    // no digits to lose, so it does not.
    const std::string_view withoutNumber = path.substr(0, path.find_last_not_of("0123456789") + 1);
    return withoutNumber.size() < path.size() && withoutNumber.ends_with(unfinishedMark);
}

Bytes Disk::read(const std::string& path) {
    return Descriptor::forReading(path).readAll();
}

void Disk::write(const std::string& path, ByteView bytes, files::Access access) {
    // The process number keeps two processes that write the same path from filling one file.
    const std::string beside = path + std::string(unfinishedMark) + std::to_string(getpid());
    try {
        {
            // The inner block closes the file before it is moved.
            Descriptor file = Descriptor::forWriting(beside, access);
            file.write(bytes);
            // Waiting for the device is slow, so it is done only where a power cut would cost the old content too.
            if (files::exists(path))
                file.flushToDevice();
        }
        if (const std::error_code error = systemFiles::replace(path, beside))
            failToWrite(path, error.message());
    } catch (const FileError&) {
        // A failed clean-up is ignored, so that the caller gets the error that stopped the write.
        std::error_code ignored;
        std::filesystem::remove(systemFiles::toNative(beside), ignored);
        throw;
    }
}

void Disk::flush(const std::string& folder) {
    if (files::exists(folder) && !systemFiles::flushAll(folder))
        failToWrite(folder, std::strerror(errno));
}
