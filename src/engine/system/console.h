// The developer's console: the error stream of a client that was started with CORVALLIN_CONSOLE set.
// For a player it is silent.
#pragma once

#include <string_view>

namespace console {

void write(std::string_view line);

} // namespace console
