// The test process's own folder. Storage, documents and cache lie inside it.
#pragma once

#include <filesystem>

const std::filesystem::path& scratchFolder();
