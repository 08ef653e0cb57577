// Texts in other character sets, named as usual ("UTF-8", "GBK", "UTF-16LE"), to and from the client's UTF-8.
// Both throw for an unknown set and for what the set cannot hold.
#pragma once

#include "engine/base/Bytes.h"

#include <string>

namespace charset {

std::string decode(ByteView bytes, const std::string& name); // drops a byte-order mark
Bytes encode(std::string_view text, const std::string& name);

} // namespace charset
