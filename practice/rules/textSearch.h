// How typed words match, whatever the case of their Latin letters: a search anywhere in the name, a code as a whole.
#pragma once

#include <algorithm>
#include <string_view>

inline bool nameContains(std::string_view name, std::string_view part) {
    const auto small = [](char c) { return c >= 'A' && c <= 'Z' ? c - 'A' + 'a' : c; };
    return part.empty() || !std::ranges::search(name, part, {}, small, small).empty();
}

inline bool isCode(std::string_view code, std::string_view typed) {
    return code.size() == typed.size() && nameContains(code, typed);
}
