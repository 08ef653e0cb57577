/*
 * Shortens amounts by whole division, so the rest is cut off and never rounded up. The three
 * currencies share one routine and differ in their unit words and in where shortening starts.
 */
#include "items/economy/amountTexts.h"

#include "core/tables/LanguageConfig.h"

namespace {

constexpr int tenThousand = 10'000, hundredMillion = 100'000'000;

struct Units {
    int shortenedFrom;
    int tenThousandsText;
    int hundredMillionsText;
};

std::string shortened(int amount, const Units& units) {
    // The larger unit is tested first, as such amounts would pass the second test too. 250,000,000
    // gives 2 and the word for hundred millions; 19,999 gold gives 1 and the word for ten
    // thousands.
    if (amount >= hundredMillion)
        return std::to_string(amount / hundredMillion) + LanguageConfig::Get(units.hundredMillionsText);
    if (amount >= units.shortenedFrom)
        return std::to_string(amount / tenThousand) + LanguageConfig::Get(units.tenThousandsText);
    return std::to_string(amount);
}

} // namespace

std::string amountTexts::gold(int amount) {
    return shortened(amount, {.shortenedFrom = tenThousand, .tenThousandsText = 996, .hundredMillionsText = 995});
}

std::string amountTexts::diamonds(int amount) {
    // Diamonds are written in full up to 99,999; 100,000 becomes 10 and the unit's word.
    return shortened(amount, {.shortenedFrom = 10 * tenThousand, .tenThousandsText = 998, .hundredMillionsText = 997});
}

std::string amountTexts::crystals(int amount) {
    return shortened(amount, {.shortenedFrom = tenThousand, .tenThousandsText = 1000, .hundredMillionsText = 999});
}
