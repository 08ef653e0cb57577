// Reading the lists that the services send as JSON: the game servers and the bulletins.
// Plain functions.
#pragma once

#include "engine/data/Value.h"

// The objects of an array, or of an object that holds them by any keys, in their order. Nothing for what is no list:
// broken JSON, a single value, or an object without entries such as an error report.
std::optional<Value::Array> listedObjects(std::string_view json);

Value::Array objectsOf(const Value& container);
