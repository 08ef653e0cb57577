// Reads the one kind of KTX 1.1 file that the client uses: a single level of ETC2 with alpha.
// What it gives looks into the caller's bytes.
#pragma once

#include "engine/base/Bytes.h"

#include <optional>

namespace ktx {

struct Level {
    int width, height;
    ByteView blocks;
};

std::optional<Level> read(ByteView file);

} // namespace ktx
