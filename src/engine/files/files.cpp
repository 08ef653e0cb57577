/*
 * Offers file operations on paths as strings, converting them to native ones at each call into the
 * file system. Reading, writing and flushing go through the current `Disk`, while queries, listing
 * and removal use the file system directly. Most of the latter take an error code, so that a
 * failure becomes a plain answer instead of an exception.
 */
#include "engine/files/files.h"

#include "engine/files/Disk.h"
#include "engine/files/systemFiles.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>
#include <cctype>
#include <ranges>

namespace fs = std::filesystem;

using systemFiles::toNative, systemFiles::fromNative;

namespace files {

namespace {

// Follows links. When the status cannot be found out, the three queries built on it answer false.
fs::file_status statusOf(const std::string& path) {
    std::error_code ignored;
    return fs::status(toNative(path), ignored);
}

void collectFiles(const std::string& folder, std::vector<std::string>& found) {
    for (const std::string& entry : list(folder)) {
        std::error_code ignored;
        // A link to a folder counts as a folder here, so it is neither listed nor entered; a link
        // to a file is listed.
        if (!isFolder(entry))
            found.push_back(entry);
        else if (!fs::is_symlink(toNative(entry), ignored)) // a link may lead in a circle
            collectFiles(entry, found);
    }
}

} // namespace

Bytes read(const std::string& path) {
    return Disk::current().read(path);
}

std::optional<Bytes> tryRead(const std::string& path) {
    try {
        // Only `FileError` becomes an empty result; other exceptions pass through.
        return read(path);
    } catch (const FileError&) {
        return std::nullopt;
    }
}

void readAsync(const std::string& path, Handler<SharedBytes> done) {
    // The task holds copies of the path and the handler, since it runs after this call has
    // returned. The reading itself happens within that turn of the loop.
    EventLoop::getInstance().post({nullptr, [path, done] {
                                       if (!done)
                                           return;
                                       std::optional<Bytes> bytes = tryRead(path);
                                       done(bytes ? std::make_shared<const Bytes>(std::move(*bytes)) : nullptr);
                                   }});
}

void write(const std::string& path, ByteView bytes, Access access) {
    Disk::current().write(path, bytes, access);
}

void flush(const std::string& folder) {
    Disk::current().flush(folder);
}

void removeUnfinished(const std::string& folder) {
    // An error of the walk ends it, while one at a single file is ignored and the walk goes on.
    // The process number in a name is not looked at, so nothing should be writing below the folder
    // meanwhile.
    std::error_code error, ignored;
    for (fs::recursive_directory_iterator entry(toNative(folder), error), end; !error && entry != end;
         entry.increment(error))
        if (Disk::isUnfinished(fromNative(entry->path())) && entry->is_regular_file(ignored))
            fs::remove(entry->path(), ignored);
}

bool exists(const std::string& path) {
    return fs::exists(statusOf(path));
}

bool isFile(const std::string& path) {
    return fs::is_regular_file(statusOf(path));
}

bool isFolder(const std::string& path) {
    return fs::is_directory(statusOf(path));
}

std::vector<std::string> list(const std::string& folder) {
    std::vector<std::string> entries;
    std::error_code error;
    for (fs::directory_iterator entry(toNative(folder), error), end; !error && entry != end; entry.increment(error))
        entries.push_back(fromNative(entry->path()));
    // The file system gives entries in no fixed order; sorting makes the result repeatable.
    std::ranges::sort(entries);
    return entries;
}

std::vector<std::string> listTree(const std::string& folder) {
    std::vector<std::string> found;
    collectFiles(folder, found);
    return found;
}

void remove(const std::string& path) {
    std::error_code error;
    fs::remove(toNative(path), error);
    // If the path is gone despite the error, the aim is reached and nothing is thrown.
    if (error && exists(path))
        throw FileError("cannot delete " + path + ": " + error.message());
}

bool removeTree(const std::string& path) {
    // Resolves dots by text alone: "a/b/../c/" becomes "a/c/", and the next step makes it "a/c".
    fs::path tree = toNative(path).lexically_normal();
    if (!tree.has_filename()) // with a separator at its end, a link would be followed
        tree = tree.parent_path();
    // Refuses the root and the empty path, and also what resolves to the working folder or above
    // it, as "a/.." does with ".".
    if (!tree.has_relative_path() || tree.filename() == "." || tree.filename() == "..")
        return false;
    std::error_code error;
    fs::remove_all(tree, error);
    return !error;
}

bool isSafeRelativePath(std::string_view path) {
    if (path.empty() || path.front() == '/')
        return false;
    // The cast is needed because `isalpha` is undefined for negative values, which a plain `char`
    // may have.
    const bool hasDrive = path.size() > 1 && path[1] == ':' && std::isalpha(static_cast<unsigned char>(path[0]));
    if (hasDrive || path.find('\\') != path.npos || path.find('\0') != path.npos)
        return false;
    // Some systems leave out the dots and blanks at a name's end, so that ".. ." leads upward too.
    return std::ranges::none_of(std::views::split(path, '/'), [](const auto& part) {
        const std::string_view name(part.begin(), part.end());
        // Rejects "..", "..." and ".. .", but lets "..a" and a single "." pass, as well as the
        // empty part in "a//b".
        return name.starts_with("..") && name.find_first_not_of(". ") == name.npos;
    });
}

} // namespace files
