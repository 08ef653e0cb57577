// The check that bytes in the binary form pass before their first read. It takes time in proportion to their size.
#pragma once

#include "engine/base/Bytes.h"

// True when every part is of a type that `Value` writes and lies inside the bytes, and the whole tree would take memory
// in proportion to them. A part that is referred to again and again counts each time.
bool isSafeToRead(ByteView binaryValue);

// The same, and the whole tree takes at most `memory` bytes: for bytes that a small stream has inflated to.
bool isSafeToReadWithin(ByteView binaryValue, std::size_t memory);
