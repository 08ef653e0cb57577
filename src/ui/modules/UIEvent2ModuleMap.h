// Which "show" notification belongs to which code module. A fixed table.
#pragma once

#include <span>
#include <string>
#include <string_view>

namespace UIEvent2ModuleMap {

constexpr std::string_view MODULEBIN = "Assets/ModuleBin/";

struct Row {
    std::string_view event;
    std::string file; // in that folder, with its extension
    int moduleId;
};

std::span<const Row> rows();

// Both by the notification's name or by the file's. Else null, and 0.
const Row* find(std::string_view key);
int getModuleId(std::string_view key);

} // namespace UIEvent2ModuleMap
