/*
 * Checks three rules behind the login screens without showing any of them: how a random name is
 * drawn from its tables, how a text repeated by the keyboard is cut, and how the markup of a
 * caption becomes coloured segments.
 */
#include "engine/base/chance.h"
#include "login/RadomNameMgr.h"
#include "login/nameRules.h"
#include "login/screens/movie/MovieCaption.h"
#include "support/scratch.h"

#include <gtest/gtest.h>

TEST(RandomNames, MixesPartsAndWholeNamesInTheirShares) {
    putInStorage("Assets/Config/LoadJIT/radomname.xml", R"(<root><item id="1" male=" Tom" female="Ann Li"/></root>)");
    putInStorage("Assets/Config/LoadJIT/randname.xml", R"(<root>
        <item type="_firstMale" content="[old]"/> <item type="_firstMale" content="[M]"/>
        <item type="_secondMale" content="{ 2}"/> <item type="_thirdMale" content="[3]"/>
        <item type="_secondNoThirdMale" content="[a,  b]"/>
        <item type="_firstFemale" content="F"/> <item type="_secondNoThirdFemale" content="x"/>
        <item type="_secondFemale" content="y"/></root>)");
    // The shares add up to 1, and the comparison of sizes below rules out any other name, such as
    // one with "old", whose row is replaced by the later one of its type.
    const std::map<std::string, double> shares = {
        {"Tom", 0.1}, {"AnnLi", 0.1}, {"M23", 0.3}, {"Ma", 0.15}, {"M b", 0.15}, // only one blank goes
        {"Fx", 0.1},  {"Fy", 0.1},                                               // its third part has no row
    };

    // With this many draws a share of 0.3 strays by about 0.003, so the tolerance of 0.015 is wide
    // enough for chance and still tells 0.1 from 0.15.
    constexpr int draws = 20'000;
    chance::seed(1);
    std::map<std::string, double> drawn;
    for (int i = 0; i < draws; ++i)
        drawn[RadomNameMgr::getInstance().getRamdomName()] += 1.0 / draws;
    EXPECT_EQ(drawn.size(), shares.size());
    for (const auto& [name, share] : shares)
        EXPECT_NEAR(drawn[name], share, 0.015) << name;
}

TEST(NameRules, CutsOnlyATextThatTheKeyboardRepeated) {
    // When the new text begins with the old one twice, one copy goes: "abcabcd" after "abc" leaves
    // "abcd". A single doubled character stays, as a player may well type it twice.
    const struct {
        const char *before, *now, *kept;
    } cases[] = {
        {"abc", "abcabcd", "abcd"}, {"英雄", "英雄英雄王", "英雄王"},
        {"abc", "abcde", "abcde"},  {"a", "aa", "aa"},
        {"英", "英英", "英英"}, // one character, though three bytes
        {"", "ab", "ab"},           {"abc", "a", "a"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(nameRules::withoutEcho(c.before, c.now), c.kept) << c.now;
}

TEST(MovieCaptions, PairsTextsAndColoursInOrder) {
    // Texts and colours are gathered separately and paired by position. A text without a colour is
    // dropped, like the last B of the second case, and so is a colour without a text, like 0x30.
    const struct {
        const char* markup;
        std::vector<TextSegment> segments;
    } cases[] = {
        {"#A#0xFFFFCD#", {{"A", 0xFFFFCD}}},
        {"#A#24xff0000#B#", {{"A", 0xFF0000}}},
        {"A#B#x10#0x20#0x30", {{"A", 0x10}, {"B", 0x20}}},
        {"axe#2x#1x2x3#0x1#0x2#0x3", {{"axe", 1}, {"2x", 2}, {"1x2x3", 3}}}, // none of the three is a colour
        {"no colour", {}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(MovieCaption::parse(c.markup), c.segments) << c.markup;
}
