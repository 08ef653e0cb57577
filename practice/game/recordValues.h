// Records from hand-written values, read more strictly than tables. The caller owns the values.
// A name that the record lacks throws, so that slips show; names that begin with "_" are for notes and are skipped.
#pragma once

#include "core/fields/recordValues.h"

void fillFrom(const Value& value, FieldRef target); // texts that are left out become empty

template <class T>
T fromValue(const Value& value) {
    T result{};
    fillFrom(value, FieldRef::of(result));
    return result;
}

// Pairs of hexadecimal digits, with or without blanks between them.
Bytes fromHex(std::string_view hex);
std::string toHex(ByteView bytes); // "00 0E"
