// What each system does in its own way with files and folders. For the engine's own use.
#pragma once

#include "engine/files/files.h"

#include <filesystem>

namespace systemFiles {

// The client's paths are UTF-8 texts with "/" between the names, whatever the system's own are.
std::filesystem::path toNative(std::string_view path);
std::string fromNative(const std::filesystem::path& path);

// These four tell the reason for a failure by `errno`. The first two then give a number below 0.
int openForReading(const std::string& path);
int openForWriting(const std::string& path, files::Access access); // empties it
bool flush(int file);                                              // to the device
bool flushAll(const std::string& folder);                          // all that was written below it

// Puts a closed file in the place of another, in one step.
std::error_code replace(const std::string& path, const std::string& successor);

std::filesystem::path programFolder(); // in which the running program lies

// The user's own, in which the client makes folders.
std::filesystem::path dataFolder();
std::filesystem::path documentsFolder();
std::filesystem::path cacheFolder();

} // namespace systemFiles
