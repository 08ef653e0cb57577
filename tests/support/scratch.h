// The test process's own folder. Storage, documents and cache lie inside it; the install folder is the built pack.
#pragma once

#include "engine/base/Bytes.h"
#include "support/testSystem.h"

#include <filesystem>

const std::filesystem::path& scratchFolder();

// Writes a file as the update would ("Assets/..."), so that it wins over the pack's.
void putInStorage(const std::string& path, std::string_view text);
void putInStorage(const std::string& path, ByteView bytes);

// Makes an empty folder of this process the install folder, in place of the pack, and fills it.
void useEmptyInstallFolder();
void putInInstallFolder(const std::string& path, std::string_view text);
