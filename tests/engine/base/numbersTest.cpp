#include "engine/base/numbers.h"

#include <gtest/gtest.h>

TEST(Numbers, TextsAreCutTowardZeroAndWrapped) {
    const struct {
        const char* text;
        std::int32_t whole;
    } cases[] = {
        {"12.9", 12},       {"-12.9", -12},    {" +7 ", 7},  {"0xFF", 255}, {"", 0},      {"12px", 0},
        {"4294967295", -1}, {"4294967298", 2}, {"1e300", 0}, {"inf", 0},    {"0x1.5", 0},
    };
    for (const auto& c : cases)
        EXPECT_EQ(toInt32(parseNumber(c.text)), c.whole) << c.text;
}
