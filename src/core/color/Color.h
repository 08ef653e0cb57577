// The colours and frame styles that mark grades, as fixed tables. Grades 21 to 26 are a second range of 1 to 6.
// A style is the name of a background in the style sheet; every function has an answer for every number.
#pragma once

#include <cstdint>
#include <string>

namespace Color {

constexpr std::uint32_t COLOR_WHITE = 0xFFFFFF;
constexpr std::uint32_t COLOR_BLACK = 0x000000;
constexpr std::uint32_t COLOR_RED = 0xFF0000;
constexpr std::uint32_t COLOR_GREEN = 0x00FF00;
constexpr std::uint32_t COLOR_BLUE = 0x0000FF;

std::uint32_t StarColor(int star);
std::string StarColorStr(int star); // "0x00ff00": a style piece for the markup of `ColorTxt`

std::string StarTab(int star);
std::string StarFightTab(int star);
std::string StarRankTab(int star);
std::string StarHeadTab(int star);

// The two halves of an advance level's badge.
std::string getAdvanUp(int type);
std::string getAdvanDown(int type);

std::string star();
std::string darkStar();
std::string moon(); // stands for each star above five
std::string rankStytle(int rank);
std::string attStyle(int type);

std::uint32_t VipColor(int level);

std::uint32_t RuneColor(int grade);
std::string RuneDes(int grade);
std::string RuneColorDes(int grade);

} // namespace Color
