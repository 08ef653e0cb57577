#include "engine/files/Disk.h"

#include "engine/base/singleton.h"
#include "engine/files/Descriptor.h"

#include <filesystem>
#include <unistd.h>

namespace {

constexpr std::string_view unfinishedMark = ".part"; // followed by the number of the process

std::shared_ptr<Disk>& diskInUse() {
    static auto& disk = forever(new std::shared_ptr<Disk>(std::make_shared<Disk>()));
    return disk;
}

} // namespace

Disk& Disk::current() {
    return *diskInUse();
}

void Disk::replace(std::shared_ptr<Disk> replacement) {
    diskInUse() = std::move(replacement);
}

bool Disk::isUnfinished(std::string_view path) {
    const std::string_view withoutNumber = path.substr(0, path.find_last_not_of("0123456789") + 1);
    return withoutNumber.size() < path.size() && withoutNumber.ends_with(unfinishedMark);
}

Bytes Disk::read(const std::string& path) {
    return Descriptor::forReading(path).readAll();
}

void Disk::write(const std::string& path, ByteView bytes, files::Access access) {
    const std::string beside = path + std::string(unfinishedMark) + std::to_string(getpid());
    std::error_code error;
    try {
        Descriptor file = Descriptor::forWriting(beside, access);
        file.write(bytes);
        // Waiting for the device is slow, so it is done only where a power cut would cost the old content too.
        if (files::exists(path))
            file.flushToDevice();
        std::filesystem::rename(beside, path, error);
        if (error)
            throw FileError("cannot write " + path + ": " + error.message());
    } catch (const FileError&) {
        std::filesystem::remove(beside, error);
        throw;
    }
}

void Disk::flush(const std::string& folder) {
    if (files::exists(folder))
        Descriptor::forReading(folder).flushFileSystem();
}
