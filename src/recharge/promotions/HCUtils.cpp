/*
 * Splits a number into hundreds, tens and units and joins a word for each, leaving out digits that
 * are zero.
 */
#include "recharge/promotions/HCUtils.h"

#include "core/tables/LanguageConfig.h"

namespace {

// Each row of nine words follows its text.
constexpr int zeroText = 536, beforeTens = 545, beforeHundreds = 554;
constexpr int joinsUnitsText = 564, joinsTeensText = 565;

// Tens digit 2 takes text 545 + 2 = 547.
std::string word(int textBefore, int digit) {
    return digit > 0 ? LanguageConfig::Get(textBefore + digit) : "";
}

} // namespace

std::string HCUtils::getChineseNum(int number) {
    if (number == 0)
        return LanguageConfig::Get(zeroText);
    const int rest = number % 100;
    std::string numeral = word(beforeHundreds, number / 100 % 10);
    // Only a rest of 1 to 19 needs a joining word: 105 takes text 564, 112 takes 565, 120 takes
    // none.
    if (!numeral.empty() && rest > 0 && rest < 20)
        numeral += LanguageConfig::Get(rest < 10 ? joinsUnitsText : joinsTeensText);
    return numeral + word(beforeTens, rest / 10) + word(zeroText, rest % 10);
}
