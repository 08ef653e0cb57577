/*
 * Works out what a sweep costs in diamonds and puts a boss's name together from number words in
 * the language table.
 */
#include "stages/trial/trialRules.h"

#include "core/tables/LanguageConfig.h"

#include <algorithm>

namespace {

constexpr int wordForOneText = 791, leadText = 801;

std::string text(int id) {
    return LanguageConfig::Get(id);
}

// The words lie at consecutive ids from 791, so 3 reads 793 and 10 reads 800. Zero gives nothing,
// which lets 20 end without a word for its units.
std::string word(int number) {
    return number <= 0 ? "" : text(wordForOneText + number - 1);
}

} // namespace

// With fee 20, price 50 and crystal 30 it gives 20 + 20 = 40. With crystal 80 the entry is covered
// and only the fee stays, as spare crystal doesn't lower it.
std::int64_t trialRules::diamondsForSweep(int fee, int entryPrice, int crystal) {
    return fee + std::max<std::int64_t>(0, std::int64_t(entryPrice) - crystal);
}

std::string trialRules::getLevelStr(int n) {
    if (n <= 10)
        return text(leadText) + word(n) + text(802);
    // From 11 to 19 the ten has a text of its own, without a word before it: 15 is text 804 and
    // the word for 5, while 35 is the word for 3, text 803 and the word for 5.
    if (n < 100)
        return text(leadText) + (n < 20 ? text(804) : word(n / 10) + text(803)) + word(n % 10) + text(805);
    if (n < 1000)
        return text(leadText) + word(n / 100) + text(806) + word(n % 100 / 10) + text(807) + word(n % 10) + text(808);
    return text(leadText);
}
