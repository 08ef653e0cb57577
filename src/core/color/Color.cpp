/*
 * Answers each question about a grade by reading one row of a fixed table. The number is first
 * brought into the table's range by `grade` or `rune`, so callers may pass any value. Style
 * numbers then become names through `canvas`, and rune words go through `LanguageConfig::phrase`.
 */
#include "core/color/Color.h"

#include "core/tables/LanguageConfig.h"

#include <cstdio>
#include <iterator>

namespace {

constexpr std::uint32_t orange = 0xEB6100, cyan = 0x00FFFF, magenta = 0xFF00FF;

struct Grade {
    std::uint32_t color;
    int strip, fightFrame, rankFrame, headFrame;
};

// The row number is the grade. Row 0 repeats row 5, so a star of 0 looks like grade 5 and not like
// the plain grade.
constexpr Grade grades[] = {
    {orange, 69, 62, 73, 62},
    {Color::COLOR_WHITE, 7, 1, 47, 2},
    {Color::COLOR_GREEN, 66, 59, 70, 59},
    {cyan, 67, 60, 71, 60},
    {magenta, 68, 61, 72, 61},
    {orange, 69, 62, 73, 62},
    {Color::COLOR_RED, 7, 102, 103, 102},
};
// `highestGrade` must stay the index of the last row, since it bounds the lookups below.
constexpr int plainGrade = 1, highestGrade = 6, secondRange = 20;

bool inSecondRange(int star) {
    return star > secondRange && star <= secondRange + highestGrade;
}

// 3 and 23 both give row 3; 7, 20, 27 and negative numbers give row 1.
const Grade& grade(int star) {
    if (inSecondRange(star))
        return grades[star - secondRange];
    return grades[star >= 0 && star <= highestGrade ? star : plainGrade];
}

struct Rune {
    std::uint32_t color;
    const char* name;
    const char* colorWord;
};

const Rune& rune(int grade) {
    static constexpr Rune runes[] = {
        {Color::COLOR_WHITE, "", ""},
        {Color::COLOR_RED, "红色符文", "红"},
        {orange, "黄色符文", "黄"},
        {cyan, "蓝色符文", "蓝"},
    };
    // `ssize` is signed, so the comparison with an int stays correct; 0, negative numbers and
    // those above 3 take the first row.
    return runes[grade > 0 && grade < std::ssize(runes) ? grade : 0];
}

std::string canvas(int number) {
    return "Canvas" + std::to_string(number);
}

// From advance level 2 on, the halves take the style numbers in turn.
std::string advanceBadge(int type, int styleOfLevel2) {
    // With 110 for level 2, level 3 gives 112 and level 9 gives 124; the other half starts at 111
    // and fills the odd numbers. Levels outside 2 to 9 give "Canvas0".
    return canvas(type >= 2 && type <= 9 ? styleOfLevel2 + 2 * (type - 2) : 0);
}

} // namespace

namespace Color {

std::uint32_t StarColor(int star) {
    return grade(star).color;
}

std::string StarColorStr(int star) {
    char text[sizeof "0xffffffff"];
    std::snprintf(text, sizeof text, "0x%06x", static_cast<unsigned>(StarColor(star)));
    return text;
}

std::string StarTab(int star) {
    return canvas(grade(star).strip);
}

std::string StarFightTab(int star) {
    // The second range has no fight frames of its own: 23 gives "Canvas1" here, while
    // `StarRankTab` gives "Canvas71" as for 3.
    return canvas(grade(inSecondRange(star) ? plainGrade : star).fightFrame);
}

std::string StarRankTab(int star) {
    return canvas(grade(star).rankFrame);
}

std::string StarHeadTab(int star) {
    return canvas(grade(star).headFrame);
}

std::string getAdvanUp(int type) {
    return advanceBadge(type, 110);
}

std::string getAdvanDown(int type) {
    return advanceBadge(type, 111);
}

std::string star() {
    return canvas(48);
}

std::string darkStar() {
    return canvas(49);
}

std::string moon() {
    return canvas(104);
}

std::string rankStytle(int rank) {
    return canvas(rank == 2 ? 105 : 81);
}

std::string attStyle(int type) {
    return canvas(type == 1 ? 25 : type == 2 ? 26 : 27);
}

std::uint32_t VipColor(int level) {
    static constexpr std::uint32_t colors[] = {COLOR_WHITE, COLOR_GREEN, cyan, magenta};
    // Levels 0 to 3 have their own colours; all others, negative ones too, are orange.
    return level >= 0 && level < std::ssize(colors) ? colors[level] : orange;
}

std::uint32_t RuneColor(int grade) {
    return rune(grade).color;
}

std::string RuneDes(int grade) {
    return LanguageConfig::phrase(rune(grade).name);
}

std::string RuneColorDes(int grade) {
    return LanguageConfig::phrase(rune(grade).colorWord);
}

} // namespace Color
