// Kinds of ASCII characters, the same under every locale. No byte of a longer UTF-8 character is one of them.
#pragma once

namespace ascii {

constexpr bool isLetterOrDigit(char c) {
    return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

} // namespace ascii
