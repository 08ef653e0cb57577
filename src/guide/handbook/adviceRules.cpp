/*
 * Turns the words on the filter buttons into a kind and a band of levels, then picks and orders
 * the pieces that pass both. The range captions are matched by building them again, so what
 * rangeCaption writes is just what rangeNamed can read. RaidersMgr tells which pieces are
 * artifacts, and WelfareManager which activities are on show.
 */
#include "guide/handbook/adviceRules.h"

#include "core/tables/LanguageConfig.h"
#include "guide/handbook/RaidersMgr.h"
#include "items/bag/ItemManager.h"
#include "welfare/WelfareManager.h"

#include <algorithm>

namespace {

constexpr int weapon = 1, armour = 2;
// The kinds don't rise with the texts: 371 stands for kind 4 and 372 for kind 3.
constexpr struct { int text, kind; } kindNames[] = {{369, weapon}, {370, armour}, {371, 4}, {372, 3}};
constexpr int careerOrder[] = {2, 3, 5, 1, 4, 0};
constexpr int levelsPerRange = 50;

// Range 2 runs from 50 * 1 + 1 = 51 to 50 * 2 = 100, so neighbouring ranges never share a level.
composeRules::Band range(int number) {
    return {levelsPerRange * (number - 1) + 1, levelsPerRange * number};
}

// A code that the order doesn't know goes before all others.
std::ptrdiff_t placeOfCareer(int code) {
    // Career 2 gets place 0 and career 0 the last place, 5.
    const auto found = std::ranges::find(careerOrder, code);
    return found == std::end(careerOrder) ? -1 : found - careerOrder;
}

std::int64_t mainValue(const ItemCfg& piece) {
    return piece.type_2 == weapon ? piece.att : piece.type_2 == armour ? piece.def : piece.hp;
}

} // namespace

std::string adviceRules::rangeCaption(int number) {
    return std::to_string(range(number).low) + "~" + std::to_string(range(number).high);
}

int adviceRules::kindNamed(std::string_view face) {
    for (const auto& [text, kind] : kindNames)
        if (face == LanguageConfig::Get(text))
            return kind;
    return composeRules::anySlot;
}

composeRules::Band adviceRules::rangeNamed(std::string_view face, int teamLevel) {
    for (int number = 1; number <= rangeCount; ++number)
        if (face == rangeCaption(number))
            return range(number);
    return composeRules::bandAround(teamLevel);
}

std::vector<const ItemCfg*> adviceRules::listed(int kind, composeRules::Band levels) {
    std::vector<const ItemCfg*> pieces = ItemManager::getInstance().get_equip_cfg(levels.low, levels.high);
    std::erase_if(pieces, [&](const ItemCfg* piece) {
        return piece->show_tujian <= 0 || (kind != composeRules::anySlot && piece->type_2 != kind);
    });
    // Fetched once here, because the sort calls the projection below again and again.
    const std::vector<int> artifacts = RaidersMgr::getInstance().getAllShenqiCfg();
    std::ranges::sort(pieces, {}, [&](const ItemCfg* piece) {
        // False sorts before true, so artifacts lead. Negated numbers give falling order, and the
        // id settles ties, which this sort would otherwise leave in no fixed order.
        return std::tuple(std::ranges::count(artifacts, piece->id) == 0, -piece->level, placeOfCareer(piece->career),
                          piece->type_2, -mainValue(*piece), piece->id);
    });
    return pieces;
}

bool adviceRules::isOfAShownActivity(const ItemCfg& piece) {
    const RaidersShenqi* artifact = RaidersMgr::getInstance().getShenqiCfg(piece.id);
    if (!artifact)
        return false;
    const auto givesIt = [&](const WelfareNoticeVo* notice) { return notice->id == artifact->hd_id; };
    const WelfareManager& welfare = WelfareManager::getInstance();
    return std::ranges::any_of(welfare.getHDNotices(), givesIt) || std::ranges::any_of(welfare.getFLNotices(), givesIt);
}
