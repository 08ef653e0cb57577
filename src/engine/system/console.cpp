/*
 * Writes lines to the error stream if the environment asks for it.
 */
#include "engine/system/console.h"

#include <cstdio>
#include <cstdlib>

void console::write(std::string_view line) {
    // Looked up once, at the first call; an empty value counts too.
    static const bool wanted = std::getenv("CORVALLIN_CONSOLE") != nullptr;
    if (wanted)
        std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}
