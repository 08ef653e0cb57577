// Between described records and the values that tables, local files and JSON hold. The field's type decides
// what is stored: "12.9" in an integer field is 12, and 7 in a text field is "7".
#pragma once

#include "core/fields/FieldRef.h"
#include "engine/data/Value.h"

// A member without a field is ignored; a field without a member, or with null, stays as it is.
// Throws when a list is given no array or a record no object.
void assignValue(FieldRef field, const Value& value);

Value toValue(FieldView field); // an unset text or list counts as empty

template <DescribedRecord T>
Value toValue(const T& record) {
    return toValue(FieldView::of(record));
}
