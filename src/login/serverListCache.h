// The last server list on disk, so that the next start can show it before the network answers.
// It is only a convenience: a file that can't be read or written is logged, no more.
#pragma once

#include "engine/data/Value.h"

namespace serverListCache {

std::optional<Value::Array> read();
void write(const Value::Array& servers);

} // namespace serverListCache
