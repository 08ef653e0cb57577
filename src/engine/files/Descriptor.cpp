/*
 * Wraps the system calls on one open file and turns their failures into `FileError`. The factories
 * open the file, the constructor checks the number, and the destructor closes it.
 */
#include "engine/files/Descriptor.h"

#include "engine/files/systemFiles.h"

#include <cerrno>
#include <cstring>
#include <sys/stat.h>
#include <unistd.h>

Descriptor Descriptor::forReading(const std::string& path) {
    return {systemFiles::openForReading(path), path};
}

Descriptor Descriptor::forWriting(const std::string& path, files::Access access) {
    // An error in making folders is not reported here, because the opening that follows then fails
    // and throws.
    std::error_code reportedByOpen;
    std::filesystem::create_directories(systemFiles::toNative(path).parent_path(), reportedByOpen);
    // The braces build the result in place, which is needed as the class can be neither copied nor
    // moved.
    return {systemFiles::openForWriting(path, access), path};
}

Descriptor::Descriptor(int number, std::string name) : number_(number), name(std::move(name)) {
    if (number < 0)
        fail("open");
}

Descriptor::~Descriptor() {
    close(number_);
}

Bytes Descriptor::readAll() {
    struct stat status {};
    if (fstat(number_, &status) != 0)
        fail("read");
    if (!S_ISREG(status.st_mode))
        throw FileError(name + " is not a file");

    // The size is only a first measure. If 100 bytes were announced and the file ends after 60,
    // `read` gives 0 and the result shrinks to 60, which also ends the loop.
    Bytes bytes(status.st_size);
    std::size_t filled = 0;
    while (filled < bytes.size()) {
        const ssize_t count = read(number_, bytes.data() + filled, bytes.size() - filled);
        if (count > 0)
            filled += count;
        else if (count == 0)
            bytes.resize(filled);
        else if (errno != EINTR)
            fail("read");
    }
    return bytes;
}

// The system may take only a part: of 10000 bytes with 4096 taken, the other 5904 go into the next
// round. An interrupted call is repeated.
void Descriptor::write(ByteView bytes) {
    while (!bytes.empty()) {
        const ssize_t count = ::write(number_, bytes.data(), bytes.size());
        if (count >= 0)
            bytes = bytes.subspan(count);
        else if (errno != EINTR)
            fail("write");
    }
}

void Descriptor::flushToDevice() {
    if (!systemFiles::flush(number_))
        fail("write");
}

void Descriptor::fail(const char* action) const {
    // Read before the text is put together, since that may change `errno`.
    const char* reason = std::strerror(errno);
    throw FileError(std::string("cannot ") + action + " " + name + ": " + reason);
}
