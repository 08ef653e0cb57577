// Characters in UTF-8 texts. Lengths count 16-bit units, as the server does: a character above U+FFFF counts twice.
// A cut never splits a character, and a byte that belongs to none reads as one replacement character.
#pragma once

#include <string>
#include <string_view>

namespace utf {

constexpr char32_t replacement = 0xFFFD;

std::size_t length(std::string_view text);

// The longest start of at most `units`, and what is left behind it. Both look into `text`.
std::string_view first(std::string_view text, std::size_t units);
std::string_view after(std::string_view text, std::size_t units);

bool isValid(std::string_view text);
std::string mended(std::string_view text); // with replacements for the bytes that belong to no character

// Reads the character at byte `at`, which must lie inside the text, and moves `at` behind it.
char32_t next(std::string_view text, std::size_t& at);
std::u32string decode(std::string_view text);
std::string encode(std::u32string_view characters);

constexpr std::size_t unitsOf(char32_t character) {
    return character > 0xFFFF ? 2 : 1;
}

bool isWhiteSpace(char32_t character); // by Unicode, so the wide blank of Chinese keyboards is one
std::string_view trimmed(std::string_view text);
std::string withoutWhiteSpace(std::string_view text);

} // namespace utf
