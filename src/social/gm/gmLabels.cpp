/*
 * Reads a button's action out of its label by position. Characters 0 and 1 are the prefix,
 * character 2 the sign, and a number or word begins at character 3; in a label that asks for a
 * check the word begins at character 2 instead. cheatOf tries the prefixes in turn and the first
 * match decides.
 */
#include "social/gm/gmLabels.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "engine/text/utf.h"

namespace {

constexpr int checkPrefix = 630, welfarePrefix = 633;

// Places and counts are in characters, not bytes, so labels in multi-byte scripts are cut
// correctly.
std::string_view characters(std::string_view label, std::size_t from, std::size_t count) {
    return utf::first(utf::after(label, from), count);
}

// Only the text's first two characters are compared, so the language text itself may be longer.
bool hasPrefix(std::string_view label, int textId) {
    return characters(label, 0, 2) == characters(LanguageConfig::Get(textId), 0, 2);
}

// Digits past the count are dropped: with 4, "XX+12345" gives 1234.
int numberIn(std::string_view label, std::size_t digits) {
    return toInt32(parseNumber(characters(label, 3, digits)));
}

// Any sign but "+" takes: with types 1 and 9, "XX+500" gives {1, 500} and "XX-500" gives {9, 500}.
Cheat bySign(std::string_view label, int giveType, int takeType) {
    return {characters(label, 2, 1) == "+" ? giveType : takeType, numberIn(label, 4)};
}

// The value is the place of the label's word among these texts, counted from 1.
std::optional<Cheat> byWord(std::string_view label, int type, int firstText, int lastText) {
    // For the texts 620 to 624, a match with 622 gives 622 - 620 + 1 = 3.
    for (int text = firstText; text <= lastText; ++text)
        if (characters(label, 3, 2) == LanguageConfig::Get(text))
            return Cheat{type, text - firstText + 1};
    return std::nullopt;
}

} // namespace

std::optional<Cheat> gmLabels::cheatOf(std::string_view label) {
    if (hasPrefix(label, 614))
        return bySign(label, 1, 9);
    if (hasPrefix(label, 615))
        return bySign(label, 2, 10);
    if (hasPrefix(label, 616))
        return bySign(label, 3, 11);
    if (hasPrefix(label, 617))
        return Cheat{14, numberIn(label, 4)};
    if (hasPrefix(label, 618))
        return Cheat{4, numberIn(label, 1)};
    if (hasPrefix(label, 619))
        return byWord(label, 5, 620, 624);
    if (hasPrefix(label, 625))
        return byWord(label, 6, 626, 627);
    if (hasPrefix(label, 628))
        return Cheat{7, 1};
    if (hasPrefix(label, 629))
        return Cheat{8, 1};
    // Without the check prefix checkedWord is empty, and an empty optional equals no text, so
    // other labels fall through.
    if (checkedWord(label) == LanguageConfig::Get(631))
        return Cheat{12, 1};
    if (checkedWord(label) == LanguageConfig::Get(632))
        return Cheat{13, 1};
    return std::nullopt;
}

std::optional<std::string_view> gmLabels::checkedWord(std::string_view label) {
    return hasPrefix(label, checkPrefix) ? std::optional(characters(label, 2, 2)) : std::nullopt;
}

bool gmLabels::opensWelfare(std::string_view label) {
    return hasPrefix(label, welfarePrefix);
}
