/*
 * Reads the fairies' cost and level tables and answers lookups in them, and holds hunt results and
 * shop amounts for the pages. Costs are kept by position, apart for gold and diamonds; levels are
 * kept by fairy and then by level, in ordered maps on which getAttriVos and getMaxLv rely. New
 * hunt results are stored first and announced afterwards, so that a listener finds them in
 * resultArr.
 */
#include "treasures/fairies/FairyMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "items/economy/EconomyManager.h"

using namespace FairyInstance;

FairyMgr::FairyMgr() : tables(&readTables) {}

std::int64_t FairyMgr::getTypePoint(int type) {
    const EconomyInfo& purse = EconomyManager::getInstance().economy();
    switch (type) {
    case FAIRY_CHANEG_TYPE_EMBLEM: return purse.emblem_point;
    case FAIRY_CHANEG_TYPE_FAIRY: return purse.fairy_point;
    case FAIRY_CHANEG_TYPE_GULID_BATTLE: return purse.guild_point;
    case FAIRY_CHANEG_TYPE_ZH: return purse.call_point;
    case FAIRY_CHANGE_TYPE_ARENA: return purse.arena_point;
    case FAIRY_CHANGE_TYPE_RUNE: return purse.signTower_star;
    default: return 0;
    }
}

FairyMgr::Tables FairyMgr::readTables() {
    Tables all;
    for (const FairyCostVo& row : XMLParser::parseItemToArray<FairyCostVo>({"fairy_cost.xml", "item"}))
        (row.mode == CCMD4501::GOLD ? all.goldCosts : all.diamondCosts)[row.id] = row;
    for (const FairyAttriVo& row : XMLParser::parseItemToArray<FairyAttriVo>({"fairy_attri.xml", "item"}))
        all.levels[row.id][row.lv] = row;
    return all;
}

const FairyCostVo* FairyMgr::getCostVo(int mode, int id) const {
    return findIn(mode == CCMD4501::GOLD ? tables->goldCosts : tables->diamondCosts, id);
}

const FairyAttriVo* FairyMgr::getAttriVo(int id, int lv) const {
    const auto* levels = findIn(tables->levels, id);
    return levels ? findIn(*levels, lv) : nullptr;
}

std::vector<FairyAttriVo> FairyMgr::getAttriVos(int id) const {
    std::vector<FairyAttriVo> rows;
    if (const auto* levels = findIn(tables->levels, id))
        for (const auto& [level, row] : *levels)
            rows.push_back(row);
    return rows;
}

int FairyMgr::getMaxLv(int id) const {
    const auto* levels = findIn(tables->levels, id);
    // The last key of an ordered map is the highest: levels 1, 2 and 5 give 5. The inner map has
    // at least one row, since readTables creates it only when storing one.
    return levels ? levels->rbegin()->first : 0;
}

void FairyMgr::setResultArr(const List<SCMD4501Info>& results) {
    // Replaces the queue, so results of an earlier hunt that were still waiting are dropped.
    resultArr.assign(results.begin(), results.end());
    GameDispatcher::sendNotify(FAIRY_GET_ITEM_CHANGE);
}

int FairyMgr::getBuyNum(int id) const {
    const int* count = findIn(buyNums, id);
    // A stored 0 counts as not set: no entry and 0 both give 1, while 5 gives 5.
    return count && *count != 0 ? *count : 1;
}
