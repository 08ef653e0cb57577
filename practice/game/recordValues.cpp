/*
 * Fills records by walking a value and its target side by side. fillFrom() chooses by the target's
 * kind, and fillRecord() and fillList() call it again for each of their parts, so nesting may go
 * to any depth that the types have. What does not fit throws, and the message shows the value or
 * the name at fault. The two functions at the end turn hexadecimal text into bytes and back.
 */
#include "practice/game/recordValues.h"

#include <charconv>
#include <stdexcept>

namespace {

void require(bool fits, const Value& value, const std::string& wanted) {
    if (!fits)
        throw std::invalid_argument(value.toJson() + " is no " + wanted);
}

void fillRecord(const Value& value, FieldRef record) {
    const std::string& recordName = record.type().record().name;
    require(value.kind() == Value::Kind::Object, value, recordName);
    for (const auto& [name, member] : value.object()) {
        // The record is asked first, so a field whose own name begins with "_" would still be
        // filled.
        if (const std::optional<FieldRef> field = record.find(name))
            fillFrom(member, *field);
        else if (!name.starts_with('_'))
            throw std::invalid_argument(recordName + " has no field " + name);
    }
    // Covers the record's own text fields only; other fields that were left out keep what they
    // held.
    for (const Field& field : record.fields())
        if (const FieldRef part = record.at(field); part.isText() && !part.isSet())
            part.setText("");
}

void fillList(const Value& value, FieldRef list) {
    require(value.kind() == Value::Kind::Array, value, "list");
    // Sized first, so that each index below has an element to fill.
    list.reset(value.array().size());
    for (std::size_t index = 0; index < value.array().size(); ++index)
        fillFrom(value.array()[index], list.at(index));
}

} // namespace

void fillFrom(const Value& value, FieldRef target) {
    if (target.kind() == FieldKind::Record) {
        fillRecord(value, target);
    } else if (target.kind() == FieldKind::List) {
        fillList(value, target);
    } else if (target.isText()) {
        // Any kind of value is taken here, in the form that toText() gives it.
        target.setText(value.toText());
    } else {
        using enum Value::Kind;
        // Flags pass as numbers, but a text such as "5" throws.
        require(value.kind() == Integer || value.kind() == Real || value.kind() == Flag, value, "number");
        target.setNumber(value.toNumber());
    }
}

Bytes fromHex(std::string_view hex) {
    Bytes bytes;
    // Steps over a pair, then over blanks: "00 0E" is read at 0 and 3, "000E" at 0 and 2.
    for (std::size_t at = hex.find_first_not_of(' '); at != hex.npos; at = hex.find_first_not_of(' ', at + 2)) {
        const std::string_view pair = hex.substr(at, 2);
        // Both characters must be digits. A lone "0" at the end, "0x" or "0 " stops after one and
        // throws.
        if (std::from_chars(pair.data(), pair.data() + pair.size(), bytes.emplace_back(), 16).ptr - pair.data() != 2)
            throw std::invalid_argument("no hexadecimal bytes: " + std::string(hex));
    }
    return bytes;
}

std::string toHex(ByteView bytes) {
    constexpr std::string_view digits = "0123456789ABCDEF";
    std::string hex;
    for (const std::uint8_t byte : bytes)
        hex += {' ', digits[byte >> 4], digits[byte & 15]};
    // Each byte has put a blank before its digits; this removes the first and does no harm to an
    // empty text.
    return hex.erase(0, 1);
}
