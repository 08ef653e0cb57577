/*
 * Holds one value of changing kind and converts it on request, without throwing for a kind that
 * does not fit. Readers get a number, a text or a container, with shared empty objects standing in
 * for what is absent, so lookups can be chained. Editing works the other way: it turns the value
 * into the container asked for. The table encoder at the end builds on these rules to group rows
 * by id.
 */
#include "engine/data/Value.h"

#include "engine/base/numbers.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>

namespace {

template <class Container, class Variant>
const Container& heldOrEmpty(const Variant& held) {
    // One empty container per type, shared by all callers and never destroyed before the process
    // ends, so the reference can be returned.
    static const Container empty;
    const auto* container = std::get_if<Container>(&held);
    return container ? *container : empty;
}

} // namespace

Value::Value() = default;
Value::Value(bool flag) : held(flag) {}
Value::Value(std::int64_t integer) : held(integer) {}
Value::Value(double real) : held(real) {}
Value::Value(std::string text) : held(std::move(text)) {}
Value::Value(Array array) : held(std::move(array)) {}
Value::Value(Object object) : held(std::move(object)) {}
Value::Value(Dictionary dictionary) : held(std::move(dictionary)) {}
Value::Value(const Value&) = default;
Value::Value(Value&&) noexcept = default;
Value::~Value() = default;

// The argument is a finished copy before the old content goes, so a value can be assigned one of
// its own members.
Value& Value::operator=(Value other) noexcept {
    held = std::move(other.held);
    return *this;
}

// Kinds have to match as well: the integer 1 does not equal the real 1.0.
bool Value::operator==(const Value& other) const {
    return held == other.held;
}

bool Value::toFlag() const {
    if (const auto* text = std::get_if<std::string>(&held))
        return !text->empty();
    // Containers are true even when empty, and not-a-number is false because it compares as not
    // greater than 0. Texts never get here, so "0" counts as true.
    return kind() >= Kind::Array || std::abs(toNumber()) > 0;
}

double Value::toNumber() const {
    switch (kind()) {
    case Kind::Null: return 0;
    case Kind::Flag: return std::get<bool>(held);
    case Kind::Integer: return static_cast<double>(std::get<std::int64_t>(held));
    case Kind::Real: return std::get<double>(held);
    case Kind::Text: return parseNumber(std::get<std::string>(held));
    default: return std::numeric_limits<double>::quiet_NaN();
    }
}

std::int64_t Value::toInt64() const {
    if (const auto* integer = std::get_if<std::int64_t>(&held))
        return *integer;
    const double number = toNumber();
    // The bound keeps the cast defined. Not-a-number fails the comparison too, so it gives 0, like
    // anything of 2^63 or more.
    return std::abs(number) < 0x1p63 ? static_cast<std::int64_t>(number) : 0;
}

int Value::toInt() const {
    // An integer is narrowed directly, because a double would lose its low bits beyond 2^53. Both
    // ways wrap: 4294967297 gives 1.
    return kind() == Kind::Integer ? static_cast<int>(toInt64()) : toInt32(toNumber());
}

std::string Value::toText() const {
    switch (kind()) {
    case Kind::Null: return {};
    case Kind::Flag: return toFlag() ? "true" : "false";
    case Kind::Integer: return std::to_string(toInt64());
    case Kind::Real: return numberText(toNumber());
    case Kind::Text: return std::get<std::string>(held);
    default: return toJson();
    }
}

const Value::Array& Value::array() const {
    return heldOrEmpty<Array>(held);
}

const Value::Object& Value::object() const {
    return heldOrEmpty<Object>(held);
}

const Value::Dictionary& Value::dictionary() const {
    return heldOrEmpty<Dictionary>(held);
}

// Searches from the front, so the first of two equal keys wins. A value that is not an object has
// no members and gives null.
const Value* Value::find(std::string_view key) const {
    const Object& members = object();
    const auto found = std::ranges::find(members, key, &Object::value_type::first);
    return found == members.end() ? nullptr : &found->second;
}

const Value& Value::operator[](std::string_view key) const {
    static const Value null;
    const Value* member = find(key);
    return member ? *member : null;
}

void Value::set(std::string_view key, Value member) {
    edit(key) = std::move(member);
}

// Replaces any other kind by an empty object, losing what was held, and adds a missing key at the
// end with a null value. Editing "a" in the integer 5 leaves an object whose only member is "a".
Value& Value::edit(std::string_view key) {
    Object& members = kind() == Kind::Object ? std::get<Object>(held) : held.emplace<Object>();
    const auto found = std::ranges::find(members, key, &Object::value_type::first);
    return found != members.end() ? found->second : members.emplace_back(key, Value()).second;
}

Value::Array& Value::editArray() {
    return kind() == Kind::Array ? std::get<Array>(held) : held.emplace<Array>();
}

// Rows that share an id keep their given order, and the map sorts the ids. With ids 7, 7 and 9,
// the 7 holds an array of two rows and the 9 holds its row bare, unless arrays are asked for
// throughout.
Bytes encodeTable(Value::Array rows, std::string_view idColumn, bool alwaysArrays) {
    std::map<int, Value::Array> rowsById;
    for (Value& row : rows) {
        const Value& id = row[idColumn];
        // Null needs its own test, as it would pass for id 0. The comparison rejects fractions,
        // texts that are no numbers and ids beyond the range of int: 4294967301 would wrap to 5.
        // The text "7" is accepted as 7.
        if (id.isNull() || id.toNumber() != id.toInt())
            throw std::invalid_argument("A row has no whole number as its " + std::string(idColumn) + ": " +
                                        row.toJson());
        // The id is a reference into the row, so it has to be read before the row is moved away.
        rowsById[id.toInt()].push_back(std::move(row));
    }
    Value::Dictionary table;
    for (auto& [id, owned] : rowsById)
        table.emplace(id, owned.size() > 1 || alwaysArrays ? Value(std::move(owned)) : std::move(owned.front()));
    return Value(std::move(table)).encode();
}
