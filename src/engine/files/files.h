// Whole files and folders by native path. Reads and writes go through the `Disk`, which a test can replace.
// Nothing stays open; what cannot be done throws `FileError` unless the function says otherwise.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Handler.h"

#include <optional>
#include <stdexcept>
#include <string>

struct FileError : std::runtime_error {
    using runtime_error::runtime_error;
};

namespace files {

enum class Access { Usual, OwnerOnly };

Bytes read(const std::string& path);
std::optional<Bytes> tryRead(const std::string& path);

// Answers in the next turn of the event loop, with null when the file cannot be read.
void readAsync(const std::string& path, Handler<SharedBytes> done);

// Makes missing folders and replaces the file in one step: a write that breaks off leaves the old content.
void write(const std::string& path, ByteView bytes, Access access = Access::Usual);

// Waits until all that was written below the folder would outlast a power cut. Slow: once after a run of writes.
void flush(const std::string& folder);

// Removes what writes below the folder have left behind when their process was killed. Never throws.
void removeUnfinished(const std::string& folder);

// None of these throws. A folder that cannot be listed is empty.
bool exists(const std::string& path);
bool isFile(const std::string& path);
bool isFolder(const std::string& path);
std::vector<std::string> list(const std::string& folder);     // the paths of its entries, sorted
std::vector<std::string> listTree(const std::string& folder); // of all files below it, depth first

void remove(const std::string& path); // a missing file is no error

// Removes a file, or a folder with all in it; of a link, only the link. False when something is left, and for
// an empty path or the root, which are refused.
bool removeTree(const std::string& path);

// Whether a name from outside stays inside the folder that it is appended to: it is not empty or absolute, leads
// nowhere upward and holds no backslash, drive letter or zero byte.
bool isSafeRelativePath(std::string_view path);

} // namespace files
