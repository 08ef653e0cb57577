// How the searches by name match: anywhere in the name, and whatever the case of its Latin letters.
#pragma once

#include <algorithm>
#include <string_view>

inline bool nameContains(std::string_view name, std::string_view part) {
    const auto small = [](char c) { return c >= 'A' && c <= 'Z' ? c - 'A' + 'a' : c; };
    return part.empty() || !std::ranges::search(name, part, {}, small, small).empty();
}
