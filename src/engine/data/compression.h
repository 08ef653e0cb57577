// zlib streams (RFC 1950), whole and in memory. The input is never changed.
// What comes from outside may inflate to any size, so inflating always has a limit.
#pragma once

#include "engine/base/Bytes.h"

#include <optional>

namespace compression {

constexpr std::size_t usualLimit = 64 * 1024 * 1024;

Bytes deflate(ByteView bytes);

// Nothing when the stream is damaged, ends early or holds more than `limit` bytes. Bytes behind its end are ignored.
std::optional<Bytes> inflate(ByteView stream, std::size_t limit = usualLimit);

} // namespace compression
