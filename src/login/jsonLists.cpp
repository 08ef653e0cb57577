#include "login/jsonLists.h"

#include <algorithm>

namespace {

constexpr int mostValues = 50'000; // some 5,000 servers

// Never too few: one of these signs stands before every value but the outermost.
std::ptrdiff_t estimatedValues(std::string_view json) {
    return std::ranges::count_if(json, [](char sign) { return sign == ',' || sign == '[' || sign == '{'; });
}

// An error report may hold objects too, but none with an id.
bool isList(const Value& value) {
    if (value.kind() != Value::Kind::Object)
        return value.kind() == Value::Kind::Array;
    const auto isEntry = [](const auto& member) { return member.second.find("id") != nullptr; };
    return value.object().empty() || std::ranges::any_of(value.object(), isEntry);
}

} // namespace

std::optional<Value::Array> listedObjects(std::string_view json) {
    if (estimatedValues(json) > mostValues)
        return std::nullopt;
    const std::optional<Value> parsed = Value::fromJson(json);
    if (!parsed || !isList(*parsed))
        return std::nullopt;
    return objectsOf(*parsed);
}

Value::Array objectsOf(const Value& container) {
    Value::Array objects = container.array();
    for (const auto& [key, member] : container.object())
        objects.push_back(member);
    std::erase_if(objects, [](const Value& entry) { return entry.kind() != Value::Kind::Object; });
    return objects;
}
