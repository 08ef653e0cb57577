/*
 * Holds the village's buildings and expeditions and answers the screens' questions about them.
 * Server records enter through setBuildInfo, deleteBuildInfo and setDunInfo, which drop what the
 * tables don't know and then rebuild what is derived: the active combos from the buildings, the
 * heroes in use from the expeditions. The getters work from these lists at the moment of the call,
 * many by way of villageRules, and those that depend on time use the server's clock.
 */
#include "village/VillageMgr.h"

#include "core/tables/EntryMgr.h"
#include "core/time/TimeMgr.h"
#include "engine/base/numbers.h"
#include "engine/base/saturated.h"
#include "heroes/roster/YLStartManager.h"
#include "village/expeditions/expeditionRules.h"

#include <algorithm>

namespace {

// Stands in for the town hall's next row while the player has no hall.
constexpr int firstHallRow = 1;
constexpr std::size_t mostPreviews = 5;

double now() {
    return TimeMgr::getInstance().serverTimeSec();
}

// Gives a pointer into the list itself, or null. It holds until records are next added or removed,
// so it should not be kept across a push.
template <class Records, class Key, class Field>
auto* findBy(Records& records, const Key& key, Field field) {
    const auto found = std::ranges::find(records, key, field);
    return found == records.end() ? nullptr : &*found;
}

// Needs a list already in ascending order and keeps it so, with one record per id. In a list of 2,
// 5, 9 a new 5 replaces the old one, and a 7 goes in before the 9.
template <class Record, class IdOf>
void storeInOrder(std::vector<Record>& records, const Record& record, IdOf idOf) {
    const auto place = std::ranges::lower_bound(records, idOf(record), {}, idOf);
    if (place != records.end() && idOf(*place) == idOf(record))
        *place = record;
    else
        records.insert(place, record);
}

} // namespace

// With isAll, a building missing from the message is gone afterwards, and even an empty list makes
// the town known. Without it, the records replace or join those held.
void VillageMgr::setBuildInfo(const SCMD5020& sent, bool isAll) {
    if (isAll) {
        buildings.clear();
        isUpToDate = true;
    }
    for (const SCMD5020Info& building : sent.a_list)
        storeInOrder(buildings, building, [](const SCMD5020Info& each) { return each.a_id; });
    // rowOf dereferences its row unchecked and relies on this. It also has to come before the
    // combos are worked out from the list.
    std::erase_if(buildings, [this](const SCMD5020Info& building) { return !getBuildCfg(building.b_cfg.value); });
    _curCombos = villageRules::activeCombos(*this, buildings);
}

void VillageMgr::deleteBuildInfo(const SCMD5021& gone) {
    for (const SCMD5021Info& each : gone.a_list)
        std::erase_if(buildings, [&](const SCMD5020Info& building) { return building.a_id == each.a_id; });
    _curCombos = villageRules::activeCombos(*this, buildings);
}

const SCMD5020Info* VillageMgr::getBuilding(int id) const {
    return findBy(buildings, id, &SCMD5020Info::a_id);
}

const SCMD5020Info* VillageMgr::getBuildingByPos(int pos) const {
    return findBy(buildings, Int8(pos), &SCMD5020Info::c_pos);
}

const VillageBuildCfg& VillageMgr::rowOf(const SCMD5020Info& building) const {
    return *getBuildCfg(building.b_cfg.value);
}

int VillageMgr::getBuildNumByType(int type) const {
    return villageRules::countOfKind(*this, buildings, type);
}

int VillageMgr::getInBuildMun() const {
    return villageRules::teamsAtWork(buildings, now());
}

int VillageMgr::getLand() const {
    // The base is held in 64 bits so that adding the buildings' land cannot overflow before the
    // total is narrowed to int.
    const std::int64_t base =
        toInt32(parseNumber(EntryMgr::getInstance().getSysValue(villageRules::baseLandValue).value_or("")));
    return saturated(base + villageRules::sumOf(*this, buildings, &VillageBuildCfg::land));
}

int VillageMgr::getPros() const {
    return villageRules::sumOf(*this, buildings, &VillageBuildCfg::pros);
}

int VillageMgr::getMainLv() const {
    const VillageBuildCfg* hall = villageRules::townHall(*this, buildings);
    return hall ? hall->level : 0;
}

int VillageMgr::WoodNeed(const VillageBuildCfg& row) const {
    return villageRules::reducedWood(row.need_wood, _build_wood_des_rate);
}

int VillageMgr::calSpeedCost(int endTime) const {
    return villageRules::speedCost(buildingPrices(), endTime - now());
}

// Keeps the order of `_curCombos`, so an index such as `_showComboIndex` fits both lists.
std::vector<const VillageBuildComboVo*> VillageMgr::getCurComboArr() const {
    std::vector<const VillageBuildComboVo*> levels;
    for (const VillageBuildComboInfo& combo : _curCombos)
        levels.push_back(combo.comboCfg);
    return levels;
}

const VillageBuildComboVo* VillageMgr::getCurComboInfoByID(int id) const {
    const VillageBuildComboInfo* combo = findBy(_curCombos, id, &VillageBuildComboInfo::combo_id);
    return combo ? combo->comboCfg : nullptr;
}

void VillageMgr::setDunInfo(const SCMD5000& sent) {
    // A copy, since heroes without a template are taken out of it before it is stored. Dungeons
    // that the message leaves out stay as they are.
    for (SCMD5000Info expedition : sent.a_dun_list) {
        std::erase_if(expedition.e_roles, [](const SCMD5000Role& hero) {
            return !YLStartManager::getInstance().getMercInitCfgVo(hero.a_id.value);
        });
        if (getDunCfg(expedition.a_id.value))
            storeInOrder(expeditions, expedition, [](const SCMD5000Info& each) { return each.a_id.value; });
    }
    // Rebuilt from all stored expeditions, as the message may have carried just some of them.
    _useRoles.clear();
    for (const SCMD5000Info& expedition : expeditions)
        for (const SCMD5000Role& hero : expedition.e_roles)
            _useRoles.push_back(hero.a_id.value);
}

const SCMD5000Info* VillageMgr::getDunInfoById(int id) const {
    return findBy(expeditions, Int16(id), &SCMD5000Info::a_id);
}

// Null if the chosen dungeon has no stored expedition. Changes made through it do not reach
// `_useRoles`, which waits for the next setDunInfo.
SCMD5000Info* VillageMgr::editCurDun() {
    return findBy(expeditions, Int16(_curDun), &SCMD5000Info::a_id);
}

// Levels rise along the chain; where a damaged table leads back, it ends.
const VillageBuildCfg* VillageMgr::nextOpeningRow(const VillageBuildCfg& hall) const {
    // Starts at the hall's own row, which never passes the test, and climbs until a row's value is
    // higher. From a hall of value 3, a next row of value 3 is skipped and one of value 5 is
    // returned; null means nothing more opens.
    const VillageBuildCfg* row = &hall;
    while (row && row->value <= hall.value) {
        const VillageBuildCfg* next = getBuildCfg(row->next_id);
        row = next && next->level > row->level ? next : nullptr;
    }
    return row;
}

std::vector<SCMD5000Info> VillageMgr::getNextOpenDunArr() const {
    const VillageBuildCfg* hall = villageRules::townHall(*this, buildings);
    const VillageBuildCfg* opening = hall ? nextOpeningRow(*hall) : getBuildCfg(firstHallRow);
    std::vector<SCMD5000Info> previews;
    // The ids run from just above the hall's value up to the opening row's: values 3 and 5 give
    // dungeons 4 and 5. Ids without a row or with a stored expedition are passed over and do not
    // count towards the limit.
    for (int id = hall ? hall->value : 0; opening && id < opening->value && previews.size() < mostPreviews;)
        if (getDunCfg(++id) && !getDunInfoById(id))
            previews.push_back({.a_id = id, .b_start_time = SCMD5000Info::PREVIEW, .c_end_time = opening->level});
    return previews;
}

// Reads the stored expedition, so it includes changes made through editCurDun that the server has
// not answered yet.
std::vector<int> VillageMgr::getCurDunRoles() const {
    std::vector<int> crew;
    if (const SCMD5000Info* expedition = getDunInfoById(_curDun))
        for (const SCMD5000Role& hero : expedition->e_roles)
            crew.push_back(hero.a_id.value);
    return crew;
}

int VillageMgr::getCurMinerNum() const {
    return expeditionRules::heroesOut(expeditions);
}

int VillageMgr::getDunAwardNum() const {
    return static_cast<int>(std::ranges::count_if(
        expeditions, [](const SCMD5000Info& expedition) { return expeditionRules::isOver(expedition, now()); }));
}

int VillageMgr::calDunSpeedCost(int endTime) const {
    return villageRules::speedCost(expeditionPrices(), endTime - now());
}
