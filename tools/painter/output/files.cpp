/*
 * Moves whole files between disk and memory as byte strings, and lists a folder tree in a stable
 * order.
 */
#include "output/files.h"

#include <algorithm>
#include <fstream>

namespace fs = std::filesystem;

std::string readFile(const fs::path& path) {
    std::string bytes(fs::file_size(path), 0);
    if (!std::ifstream(path, std::ios::binary).read(bytes.data(), std::ssize(bytes)))
        throw std::runtime_error("can't read " + path.string());
    return bytes;
}

void writeFile(const fs::path& path, std::string_view bytes) {
    fs::create_directories(path.parent_path());
    // It lies beside the target, so the rename stays within one file system.
    const auto unfinished = fs::path(path) += ".unfinished";
    // The flush brings a failed write to light here, before the rename could replace a good file.
    if (!std::ofstream(unfinished, std::ios::binary).write(bytes.data(), std::ssize(bytes)).flush())
        throw std::runtime_error("can't write " + path.string());
    fs::rename(unfinished, path);
}

std::vector<fs::path> filesBelow(const fs::path& folder) {
    std::vector<fs::path> paths;
    if (fs::is_directory(folder))
        for (const auto& entry : fs::recursive_directory_iterator(folder))
            if (entry.is_regular_file())
                paths.push_back(entry.path());
    // Directory iteration promises no order.
    std::ranges::sort(paths);
    return paths;
}
