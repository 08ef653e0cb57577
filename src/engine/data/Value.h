// An owned tree of anything that JSON can hold, and of dictionaries with integer keys. Tables, version files and
// local files are stored as one such value in the binary form; `ValueFile` reads big ones without building the tree.
#pragma once

#include "engine/base/Bytes.h"

#include <concepts>
#include <map>
#include <optional>
#include <string>
#include <variant>

class Value {
public:
    enum class Kind { Null, Flag, Integer, Real, Text, Array, Object, Dictionary };

    using Array = std::vector<Value>;
    using Object = std::vector<std::pair<std::string, Value>>; // in the order given; each key once
    using Dictionary = std::map<int, Value>;

    static constexpr int maxDepth = 30; // of containers inside each other, in both forms

    Value();
    Value(std::nullptr_t) : Value() {}
    Value(bool flag);
    Value(std::int64_t integer);
    Value(std::integral auto integer) : Value(static_cast<std::int64_t>(integer)) {}
    Value(double real);
    Value(std::string text);
    Value(std::string_view text) : Value(std::string(text)) {}
    Value(const char* text) : Value(std::string(text)) {}
    Value(Array array);
    Value(Object object);
    Value(Dictionary dictionary);

    Value(const Value&);
    Value(Value&&) noexcept;
    Value& operator=(Value other) noexcept;
    ~Value();

    Kind kind() const { return static_cast<Kind>(held.index()); }
    bool isNull() const { return kind() == Kind::Null; }

    // Flags, numbers and texts convert into each other by the rules of engine/base/numbers.h. Null is 0 and empty.
    bool toFlag() const; // false for null, 0, not-a-number and the empty text
    double toNumber() const;
    std::int64_t toInt64() const;
    int toInt() const;
    std::string toText() const; // a container gives its JSON

    // Empty for a value of another kind.
    const Array& array() const;
    const Object& object() const;
    const Dictionary& dictionary() const;

    // A member of an object; the second form gives null when there is none.
    const Value* find(std::string_view key) const;
    const Value& operator[](std::string_view key) const;

    // Replaces or appends a member. A value of another kind becomes an object first.
    void set(std::string_view key, Value member);

    // For changes in place. A missing member is added as null; a value of another kind becomes an empty array.
    Value& edit(std::string_view key);
    Array& editArray();

    // The binary form keeps an object's members in the order of their keys. Damaged bytes decode to nothing.
    Bytes encode() const;
    static std::optional<Value> decode(ByteView bytes);

    // Members keep their order. A dictionary is written as an object; an indent of 0 gives one line.
    std::string toJson(int indent = 0) const;
    static std::optional<Value> fromJson(std::string_view json);

    bool operator==(const Value& other) const;

private:
    std::variant<std::monostate, bool, std::int64_t, double, std::string, Array, Object, Dictionary> held;
};

// The bytes of a binary table, sorted ids beside their rows, from rows that each hold their id under `idColumn`.
// An id that several rows share gets them as an array; with `alwaysArrays` every id does. Throws for a row without id.
Bytes encodeTable(Value::Array rows, std::string_view idColumn = "id", bool alwaysArrays = false);
