/*
 * Judges a piece by the difference between its main value and that of the piece worn in the same
 * slot. With nothing worn there, the whole value counts as gain, provided the piece suits the
 * hero's class. A level that is too low bars the piece but leaves the verdict and the text in
 * place.
 */
#include "items/compose/compareRules.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/MercBaseInfo.h"

using equipRules::Verdict;

namespace {

// The words for slot 1; those for the other slots follow.
constexpr int differenceWords = 710, fullValueWords = 714;

// Slot 3 with a gain of 25 takes text 710 + 3 - 1 = 712 and adds "+25". A loss needs no sign
// added, as std::to_string writes the minus itself.
std::string gainText(int firstWords, int slot, std::int64_t gain) {
    return LanguageConfig::Get(firstWords + slot - 1) + (gain < 0 ? "" : "+") + std::to_string(gain);
}

} // namespace

compareRules::Comparison compareRules::compare(const ItemCfg& piece, const MercBaseInfo& hero) {
    ItemManager& bag = ItemManager::getInstance();
    const int slot = piece.type_2;
    const bool tooLow = hero.mercLv < piece.level;
    const auto value = equipRules::mainValue({}, piece);
    if (!value)
        return {.barred = tooLow};

    if (const ItemRef worn = bag.get_role_equipment(hero.mercId, slot, piece.career)) {
        // Both values are worked out from an empty item and the table row, so what the worn copy
        // has gained for itself does not count.
        const std::int64_t gain = value->amount - equipRules::mainValue({}, *bag.get_cfg(worn->cfg_id)).value().amount;
        if (gain == 0)
            return {.barred = tooLow};
        return {tooLow, gain > 0 ? Verdict::better : Verdict::worse, gainText(differenceWords, slot, gain)};
    }
    if (!equipRules::suitsCareer(hero, piece))
        return {.barred = true};
    return {tooLow, Verdict::better, gainText(fullValueWords, slot, value->amount)};
}
