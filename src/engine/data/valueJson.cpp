/*
 * Writes values as JSON and reads them back with the nlohmann library. Writing first copies the
 * value into the library's ordered tree and dumps that. Reading mends the text, then lets the
 * parser send its events to a builder, which keeps a stack of open containers and hands each
 * finished one to the container around it. An event that returns false stops the parser, and the
 * half-built result is dropped.
 */
#include "engine/data/Value.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <charconv>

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
        // Each accessor is empty for a value of the other kind, so just one of the two loops adds
        // members.
        for (const auto& [key, member] : value.object())
            members.emplace_back(key, toTree(member));
        for (const auto& [id, member] : value.dictionary())
            members.emplace_back(std::to_string(id), toTree(member));
        return members;
    }
    return tree;
}

// Takes the parser's events. The library's own tree would search its members for each new one.
class Builder : public Json::json_sax_t {
public:
    Value result;

    bool null() override { return add({}); }
    bool boolean(bool flag) override { return add(flag); }
    bool number_integer(std::int64_t integer) override { return add(integer); }
    bool number_unsigned(std::uint64_t integer) override {
        // A number above the signed range becomes a real and may lose its last digits:
        // 9223372036854775809 turns into 9223372036854775808.
        return add(integer > INT64_MAX ? Value(static_cast<double>(integer)) : Value(integer));
    }
    bool number_float(double real, const std::string&) override { return add(real); }
    bool string(std::string& text) override { return add(text); }
    bool binary(Json::binary_t&) override { return false; }
    bool parse_error(std::size_t, const std::string&, const Json::exception&) override { return false; }

    bool start_array(std::size_t) override { return start(); }
    bool start_object(std::size_t) override { return start(); }
    // The container leaves the stack before add runs, so its value goes to the container around
    // it, or becomes the result if there is none.
    bool end_array() override { return add(finish().elements); }
    bool end_object() override { return add(finish().members); }

    // A key that comes again keeps its place and gets the later value.
    bool key(std::string& name) override {
        Container& object = open.back();
        const auto [known, isNew] = object.places.try_emplace(name, object.members.size());
        if (isNew)
            object.members.emplace_back(name, Value());
        object.current = known->second;
        return true;
    }

private:
    // One array or object still being read. The map finds a repeated key without a walk through
    // the members: {"a":1,"b":2,"a":3} sets index 0 twice and gives a 3, b 2.
    struct Container {
        Value::Array elements;
        Value::Object members;
        std::map<std::string, std::size_t> places;
        std::optional<std::size_t> current; // the member whose value comes next; an array has none
    };

    bool start() {
        open.emplace_back();
        // The 31st container inside the others returns false, which ends the parsing.
        return open.size() <= Value::maxDepth;
    }

    Container finish() {
        Container container = std::move(open.back());
        open.pop_back();
        return container;
    }

    // Takes scalars and finished containers alike. In an object the value fills the member that
    // the last key chose, which key has already added as null.
    bool add(Value value) {
        if (open.empty())
            result = std::move(value);
        else if (Container& container = open.back(); container.current)
            container.members[*container.current].second = std::move(value);
        else
            container.elements.push_back(std::move(value));
        return true;
    }

    std::vector<Container> open;
};

// The unit that an escape such as "\uD83D" at this place stands for, 0 without one.
unsigned escapedUnit(std::string_view json, std::size_t at) {
    unsigned unit = 0;
    if (json.substr(at, 2) == "\\u") {
        const std::string_view digits = json.substr(at + 2, 4);
        std::from_chars(digits.data(), digits.data() + digits.size(), unit, 16);
    }
    return unit;
}

// The parser refuses a whole document for one malformed character or bare line break in a text.
std::string withMendedCharacters(std::string_view given) {
    std::string json = utf::mended(given);
    // Between the parts of a document these bytes are blanks anyway; inside a text a bare tab or
    // line break becomes a space.
    std::ranges::replace_if(
        json, [](unsigned char byte) { return byte < ' '; }, ' ');
    // Going on two characters later skips what is escaped, so the second backslash of an escaped
    // backslash does not start an escape of its own.
    for (std::size_t at = json.find('\\'); at != json.npos; at = json.find('\\', at + 2)) {
        const unsigned unit = escapedUnit(json, at);
        if (unit < 0xD800 || unit > 0xDFFF)
            continue;
        const std::size_t next = at + 6;
        // The shift compares the upper six bits, which are the same from DC00 to DFFF. D83D
        // followed by DE00 is a pair and both are skipped; a half on its own becomes FFFD. A unit
        // this high has taken four digits, so next is at most the length of the text.
        if (unit < 0xDC00 && escapedUnit(json, next) >> 10 == 0xDC00 >> 10)
            at = next;
        else
            json.replace(at + 2, 4, "FFFD");
    }
    return json;
}

} // namespace

std::string Value::toJson(int indent) const {
    // An indent of -1 is the library's sign for one line. Malformed UTF-8 in a text is replaced,
    // where the default would throw.
    return toTree(*this).dump(indent > 0 ? indent : -1, ' ', false, Json::error_handler_t::replace);
}

std::optional<Value> Value::fromJson(std::string_view json) {
    Builder builder;
    if (!Json::sax_parse(withMendedCharacters(json), &builder))
        return std::nullopt;
    return std::move(builder.result);
}
