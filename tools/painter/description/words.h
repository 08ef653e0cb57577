// The small operations on texts that all of the painter shares.
// Free functions without state.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// The pieces between the separators, without empty ones.
std::vector<std::string> split(std::string_view text, std::string_view separators = " \t\r\n");

// The characters of a UTF-8 text; broken sequences are skipped.
std::u32string codePoints(std::string_view text);

using Hash = std::uint64_t;
Hash hashOf(std::string_view bytes, Hash before = 0xcbf29ce484222325);
