// Members of nested objects by a path such as "role.c_level". The results point into the caller's value.
#pragma once

#include "engine/data/Value.h"

inline const Value* memberAt(const Value& root, std::string_view path) {
    const std::size_t dot = path.find('.');
    const Value* member = root.find(path.substr(0, dot));
    return member && dot != path.npos ? memberAt(*member, path.substr(dot + 1)) : member;
}

// What is missing on the way is added.
inline Value& editAt(Value& root, std::string_view path) {
    const std::size_t dot = path.find('.');
    Value& member = root.edit(path.substr(0, dot));
    return dot != path.npos ? editAt(member, path.substr(dot + 1)) : member;
}
