#include "description/words.h"

#include <bit>

std::vector<std::string> split(std::string_view text, std::string_view separators) {
    std::vector<std::string> pieces;
    for (auto start = text.find_first_not_of(separators); start != text.npos;) {
        const auto end = text.find_first_of(separators, start);
        pieces.emplace_back(text.substr(start, end - start));
        start = text.find_first_not_of(separators, end);
    }
    return pieces;
}

std::u32string codePoints(std::string_view text) {
    std::u32string characters;
    char32_t character = 0;
    int missing = 0;
    for (const unsigned char byte : text) {
        const int ones = std::countl_one(byte);
        if (ones != 1) {
            character = byte & (0x7F >> ones);
            missing = ones == 0 ? 0 : ones - 1;
        } else if (missing > 0) {
            character = character << 6 | (byte & 0x3F);
            --missing;
        } else {
            continue;
        }
        if (missing == 0)
            characters += character;
    }
    return characters;
}

Hash hashOf(std::string_view bytes, Hash before) {
    constexpr Hash prime = 0x100000001b3;
    for (const unsigned char byte : bytes)
        before = (before ^ byte) * prime;
    return (before ^ bytes.size()) * prime;
}
