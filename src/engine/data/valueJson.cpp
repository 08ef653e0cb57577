#include "engine/data/Value.h"

#include <nlohmann/json.hpp>

namespace {

using Json = nlohmann::ordered_json;

Json toTree(const Value& value) {
    Json tree;
    switch (value.kind()) {
    case Value::Kind::Null: break;
    case Value::Kind::Flag: return value.toFlag();
    case Value::Kind::Integer: return value.toInt64();
    case Value::Kind::Real: return value.toNumber();
    case Value::Kind::Text: return value.toText();
    case Value::Kind::Array:
        tree = Json::array();
        for (const Value& element : value.array())
            tree.push_back(toTree(element));
        break;
    case Value::Kind::Object:
    case Value::Kind::Dictionary:
        // The keys are distinct already; appending spares the search that the tree makes for each.
        Json::object_t members;
        for (const auto& [key, member] : value.object())
            members.emplace_back(key, toTree(member));
        for (const auto& [id, member] : value.dictionary())
            members.emplace_back(std::to_string(id), toTree(member));
        return members;
    }
    return tree;
}

Value fromTree(const Json& tree) {
    if (tree.is_object()) {
        Value::Object members;
        for (const auto& [key, member] : tree.get_ref<const Json::object_t&>())
            members.emplace_back(key, fromTree(member));
        return members;
    }
    if (tree.is_array()) {
        Value::Array elements;
        for (const Json& element : tree)
            elements.push_back(fromTree(element));
        return elements;
    }
    if (tree.is_string())
        return tree.get<std::string>();
    if (tree.is_boolean())
        return tree.get<bool>();
    if (tree.is_number_float() || (tree.is_number_unsigned() && tree.get<std::uint64_t>() > INT64_MAX))
        return tree.get<double>();
    return tree.is_number() ? Value(tree.get<std::int64_t>()) : Value();
}

} // namespace

std::string Value::toJson(int indent) const {
    return toTree(*this).dump(indent > 0 ? indent : -1, ' ', false, Json::error_handler_t::replace);
}

std::optional<Value> Value::fromJson(std::string_view json) {
    bool tooDeep = false;
    const auto limitDepth = [&](int depth, Json::parse_event_t event, Json&) {
        const bool opens = event == Json::parse_event_t::array_start || event == Json::parse_event_t::object_start;
        tooDeep |= opens && depth >= maxDepth;
        return !tooDeep;
    };
    const Json tree = Json::parse(json, limitDepth, false);
    if (tooDeep || tree.is_discarded())
        return std::nullopt;
    return fromTree(tree);
}
