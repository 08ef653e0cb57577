// Records to bytes and back: the fields in the order of their names, each by its kind, with nothing between them.
// Both directions throw for what cannot be done: too long a list or text, a body that ends inside a field, a flag.
#pragma once

#include "core/fields/FieldRef.h"
#include "net/wire/CustomByteArray.h"

// A record or a bare value.
CustomByteArray packageData(FieldView value);

// Fills a fresh record from the read position on. When the body ends before a field, the rest keep their initial
// values and a warning goes to the console.
void mappingObject(FieldRef record, CustomByteArray& body);
