/*
 * Converts between doubles, wrapped integers and text without relying on the locale.
 */
#include "engine/base/numbers.h"

#include <charconv>
#include <cmath>
#include <limits>

std::uint32_t toUint32(double number) {
    if (!std::isfinite(number))
        return 0;
    // The remainder lies within 2^32 of zero and so fits 64 bits, where the cast cuts the
    // fraction; the unsigned cast then wraps. -1.5 becomes -1 and then 4294967295.
    return static_cast<std::uint32_t>(static_cast<std::int64_t>(std::fmod(number, 4294967296.0)));
}

std::int32_t toInt32(double number) {
    return static_cast<std::int32_t>(toUint32(number));
}

double roundHalfUp(double number) {
    return std::floor(number + 0.5);
}

double parseNumber(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    const auto first = text.find_first_not_of(blanks);
    if (first == text.npos)
        return 0;
    text = text.substr(first, text.find_last_not_of(blanks) - first + 1);

    const bool hexadecimal = text.starts_with("0x") || text.starts_with("0X");
    text.remove_prefix(hexadecimal ? 2 : text.starts_with('+') ? 1 : 0);
    constexpr double none = std::numeric_limits<double>::quiet_NaN();
    // For hexadecimal, from_chars would also take a sign, a point or an exponent, so only plain
    // digits are let through.
    if (hexadecimal && text.find_first_not_of("0123456789abcdefABCDEF") != text.npos)
        return none;
    double number = 0;
    const char* end = text.data() + text.size();
    const auto [stop, error] =
        std::from_chars(text.data(), end, number, hexadecimal ? std::chars_format::hex : std::chars_format::general);
    // The whole text has to be used up: "12px" stops early and gives not-a-number, as does a
    // number too large for a double.
    return error == std::errc() && stop == end ? number : none;
}

std::string numberText(double number) {
    char digits[400];
    // Adding 0.0 turns minus zero into zero, so no "-0" is written. The buffer holds the longest
    // fixed notation, which runs to more than 300 characters.
    const double withoutMinusZero = number + 0.0;
    return {digits, std::to_chars(digits, digits + sizeof digits, withoutMinusZero, std::chars_format::fixed).ptr};
}
