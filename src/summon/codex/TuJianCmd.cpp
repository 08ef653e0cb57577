/*
 * Turns series, group and attribute numbers of the codex into names, colours and filter matches.
 * Numbers out of range get a harmless default instead of an index past a table.
 */
#include "summon/codex/TuJianCmd.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"

namespace {

// The index is the Series value, so the order must follow that enum.
constexpr struct {
    int nameText;
    std::uint32_t color;
} allSeries[] = {{257, 0xFFFFFF}, {258, 0x00FF00}, {259, 0x00FFFF}, {260, 0xFF00FF}, {261, 0xEB6100}};

// Indexed by Group, one text for each value before groupCount; a new group needs its text at the
// same place.
constexpr int groupTexts[] = {257, 1618, 1619, 1620, 1621};

bool isSeries(int number) {
    return number >= 0 && number < std::ssize(allSeries);
}

} // namespace

std::string TuJianCmd::getXiLieTypeStr(int series) {
    return isSeries(series) ? LanguageConfig::Get(allSeries[series].nameText) : "";
}

std::uint32_t TuJianCmd::getXiLieTypeColor(int series) {
    return isSeries(series) ? allSeries[series].color : Color::COLOR_WHITE;
}

std::string TuJianCmd::getArrtiTypeDes(int group) {
    return group >= 0 && group < groupCount ? LanguageConfig::Get(groupTexts[group]) : "";
}

// Any key other than the three named ones falls under otherBonus. So "hp" matches health and
// everyBonus, but not attack.
bool TuJianCmd::isInGroup(std::string_view attributeKey, int group) {
    const Group own = attributeKey == "att"   ? attack
                      : attributeKey == "def" ? defence
                      : attributeKey == "hp"  ? health
                                              : otherBonus;
    return group == everyBonus || group == own;
}
