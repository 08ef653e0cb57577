/*
 * Converts between UTF-8 and code points on top of two helpers: read takes one character from the
 * bytes, and append writes one. The public functions walk a text with next, which turns each
 * failed read into a replacement character and moves on by at least one byte, so their loops end
 * on malformed input too.
 */
#include "engine/text/utf.h"

#include <optional>

namespace {

// Surrogates are halves of UTF-16 pairs and no characters by themselves.
bool isCharacter(char32_t code) {
    return code <= 0x10FFFF && (code < 0xD800 || code > 0xDFFF);
}

std::size_t bytesOf(char32_t code) {
    return code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
}

// Passes one byte and gives nothing where no well-formed character starts.
std::optional<char32_t> read(std::string_view text, std::size_t& at) {
    const auto lead = static_cast<unsigned char>(text[at++]);
    if (lead < 0x80)
        return lead;
    const std::size_t following = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
    // Refuses a following byte in the lead's place, leads beyond Unicode and a character that the
    // text's end cuts off.
    if (lead < 0xC0 || lead > 0xF4 || following > text.size() - at)
        return std::nullopt;

    // Keeps the lead's own bits. E4 B8 AD starts with 4, then becomes 0x138 and 0x4E2D.
    char32_t code = lead & (0x3F >> following);
    for (const char byte : text.substr(at, following)) {
        if ((byte & 0xC0) != 0x80)
            return std::nullopt;
        code = code << 6 | (byte & 0x3F);
    }
    // A character written in more bytes than it needs is refused, such as C0 80 for zero.
    if (!isCharacter(code) || bytesOf(code) != following + 1)
        return std::nullopt;
    // Only success skips the following bytes. After a failure they are read anew, so E4 41 gives a
    // replacement and "A".
    at += following;
    return code;
}

// Expects a valid character. U+00E9 has one following byte and becomes C3 A9.
void append(std::string& text, char32_t code) {
    static constexpr unsigned char leads[] = {0x00, 0xC0, 0xE0, 0xF0};
    std::size_t following = bytesOf(code) - 1;
    text += static_cast<char>(leads[following] | code >> 6 * following);
    while (following-- > 0)
        text += static_cast<char>(0x80 | (code >> 6 * following & 0x3F));
}

} // namespace

namespace utf {

std::size_t length(std::string_view text) {
    std::size_t units = 0;
    for (std::size_t at = 0; at < text.size();)
        units += unitsOf(next(text, at));
    return units;
}

std::string_view first(std::string_view text, std::size_t units) {
    std::size_t end = 0;
    // `end` trails behind the last character that fitted, as a break skips its update. Two units
    // of "a" and an emoji give "a" alone, since both would need 3.
    for (std::size_t at = 0, counted = 0; at < text.size(); end = at) {
        counted += unitsOf(next(text, at));
        if (counted > units)
            break;
    }
    return text.substr(0, end);
}

std::string_view after(std::string_view text, std::size_t units) {
    return text.substr(first(text, units).size());
}

bool isValid(std::string_view text) {
    for (std::size_t at = 0; at < text.size();)
        if (!read(text, at))
            return false;
    return true;
}

std::string mended(std::string_view text) {
    return isValid(text) ? std::string(text) : encode(decode(text));
}

char32_t next(std::string_view text, std::size_t& at) {
    return read(text, at).value_or(replacement);
}

std::u32string decode(std::string_view text) {
    std::u32string characters;
    // There are never more characters than bytes.
    characters.reserve(text.size());
    for (std::size_t at = 0; at < text.size();)
        characters += next(text, at);
    return characters;
}

std::string encode(std::u32string_view characters) {
    std::string text;
    // Surrogates and values beyond Unicode are written as replacements, so the result is always
    // well-formed.
    for (const char32_t character : characters)
        append(text, isCharacter(character) ? character : replacement);
    return text;
}

bool isWhiteSpace(char32_t character) {
    if (character < 0x80)
        return character == ' ' || (character >= '\t' && character <= '\r');
    constexpr std::u32string_view others = U"\x85\xA0\x1680\x2028\x2029\x202F\x205F\x3000";
    return (character >= 0x2000 && character <= 0x200A) || others.find(character) != others.npos;
}

std::string_view trimmed(std::string_view text) {
    // Both start at the text's end, so a text of nothing but white space gives an empty view.
    std::size_t begin = text.size(), end = text.size();
    for (std::size_t at = 0; at < text.size();) {
        const std::size_t start = at;
        if (!isWhiteSpace(next(text, at))) {
            begin = std::min(begin, start);
            // Moves behind each visible character, so white space between words stays.
            end = at;
        }
    }
    return text.substr(begin, end - begin);
}

std::string withoutWhiteSpace(std::string_view text) {
    std::u32string characters = decode(text);
    std::erase_if(characters, isWhiteSpace);
    return encode(characters);
}

} // namespace utf
