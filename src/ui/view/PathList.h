// A parameter that takes one path or several: `"a.png"`, `{"a.png", "a.xml"}` or a vector. It owns its texts.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct PathList : std::vector<std::string> {
    PathList(const char* path) : PathList(std::string(path)) {}
    PathList(std::string_view path) : PathList(std::string(path)) {}
    PathList(std::string path) { push_back(std::move(path)); }
    PathList(std::initializer_list<std::string_view> paths) : vector(paths.begin(), paths.end()) {}
    PathList(std::vector<std::string> paths) : vector(std::move(paths)) {}
};
