// Records as JSON-like values, by field name, and back. Free functions over values that the caller owns.
// A name that the record lacks throws, so that slips show; names that begin with "_" are for notes and are skipped.
#pragma once

#include "core/fields/FieldRef.h"
#include "engine/data/Value.h"

Value toValue(FieldView value);
void fillFrom(const Value& value, FieldRef target); // texts that are left out become empty

template <DescribedRecord T>
Value toValue(const T& record) {
    return toValue(FieldView::of(record));
}

template <class T>
T fromValue(const Value& value) {
    T result{};
    fillFrom(value, FieldRef::of(result));
    return result;
}

// Pairs of hexadecimal digits, with or without blanks between them.
Bytes fromHex(std::string_view hex);
std::string toHex(ByteView bytes); // "00 0E"
