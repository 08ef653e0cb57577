/*
 * Looks up rows of the emblem tables by id and works out from them what an emblem adds. The
 * screens share this one model, which also holds the world ids they are working on. A value
 * depends on table row, level and rank alone, so a page can price a step ahead by passing a
 * changed copy. Ids of items can go stale as the bag changes; keepAmong brings such a field back
 * to an item that is really there.
 */
#include "emblems/emblems/EmblemMgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "engine/base/numbers.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

// The server cuts the product off too, so 300 at a rate of 0.38 is 413.
EmblemAtt EmblemAtt::of(const EmblemCfg& row, int level, const EmblemRankCfg* rank) {
    // Multiplied as double, since two large ints could overflow before toInt32 sees the product.
    const int base = toInt32(static_cast<double>(row.value) * level);
    // In binary, 300 * 1.38 comes out just below 414, so rounding here would show one more than
    // the server grants. Without a rank row the base stands.
    return {row.type, rank ? toInt32(base * (1 + rank->att_rate)) : base};
}

EmblemMgr::EmblemMgr()
    : tables([] {
          return Tables{XMLParser::parseItemToDic(&EmblemCfg::id, "emblem_info.xml"),
                        XMLParser::parseItemToDic(&EmblemRankCfg::id, "emblem_jinjie_info.xml"),
                        XMLParser::parseItemToDic(&EmblemUpstarCfg::id, "emblem_upstar.xml"),
                        XMLParser::parseItemToDic(&EmblemCostCfg::id, "emblem_strong_cost.xml")};
      }),
      bonuses([] { return SetBonusTable(XMLParser::parseItemToArray<EmblemActiveVo>("emblem_active.xml")); }) {}

const EmblemCfg* EmblemMgr::get_cfg(int id) const {
    return findIn(pashXml().emblems, id);
}

const EmblemRankCfg* EmblemMgr::get_rank_cfg(int rank) const {
    return findIn(pashXml().ranks, rank);
}

const EmblemUpstarCfg* EmblemMgr::get_upstar_cfg(int id) const {
    return findIn(pashXml().upstars, id);
}

// A kind outside 1 to 3 gives 0 as well, so a caller can't tell it from a missing level.
int EmblemMgr::get_strong_cost(int kind, int level) const {
    const EmblemCostCfg* row = findIn(pashXml().costs, level);
    return row ? row->goldFor(kind) : 0;
}

EmblemAtt EmblemMgr::get_emblem_attri(const ItemBase& item) const {
    const EmblemCfg* row = get_cfg(item.cfg_id);
    return row ? EmblemAtt::of(*row, item.strong, get_rank_cfg(item.rank)) : EmblemAtt{};
}

// The levels of all the battle team's emblems go into one list, so the bonus counts across heroes
// and not for each of them.
TeamActivation EmblemMgr::getYLEmblemInfo() const {
    std::vector<int> levels;
    for (const MercBaseInfo& hero : YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM))
        for (const auto& [slot, emblem] : ItemManager::getInstance().get_role_emblems(hero.mercId))
            levels.push_back(emblem->strong);
    return setBonuses().activationOf(std::move(levels));
}

// Levels outside the range take the nearest icon: 0 gives "icon_sp01" and 7 gives "icon_sp05".
std::string EmblemMgr::getEmblemIconNameByLevel(int activeLv) {
    return "icon_sp0" + std::to_string(std::clamp(activeLv, 1, 5));
}

// A cleared choice is stored as 0, so without the first test an item with the id 0 would count as
// ticked.
bool EmblemMgr::isSelected(int mode, int worldId) const {
    const int* selected = findIn(select_dic, mode);
    return worldId > 0 && selected && *selected == worldId;
}

// With {null, 17, 23} a field of 23 stays, 99 becomes 17, and with nothing but nulls it becomes 0.
void EmblemMgr::keepAmong(int& field, const ItemList& worn) {
    if (std::ranges::any_of(worn, [&](const ItemRef& item) { return item && item->world_id == field; }))
        return;
    const auto first = std::ranges::find_if(worn, [](const ItemRef& item) { return item != nullptr; });
    field = first == worn.end() ? 0 : (*first)->world_id;
}
