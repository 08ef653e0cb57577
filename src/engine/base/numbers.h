// The number conversions that tables, layouts and formulas rely on, defined for every input (a plain cast is not).
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// Cut toward zero, then wrapped modulo 2^32. Not-a-number and the infinities give 0.
std::int32_t toInt32(double number);
std::uint32_t toUint32(double number);

// To the nearest whole number, halves upwards: -2.5 gives -2.
double roundHalfUp(double number);

// Decimal, or hexadecimal after "0x", with blanks around it. A blank text is 0, any other text not-a-number.
double parseNumber(std::string_view text);

// The shortest decimal text that reads back as the number: 3 gives "3", 0.5 gives "0.5".
std::string numberText(double number);
