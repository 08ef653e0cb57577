// The four tables of the hero hall. Every lookup gives null without a row.
#pragma once

#include "core/tables/Table.h"
#include "towers/hall/hallRows.h"

#include <vector>

struct MonsterVo;

class HallTables {
public:
    HallTables();

    const YLDRandomMonsterVo* getYLDRandomMonsterByIdAndModelId(int theme, int monsterId) const;
    const YLDRandomMonsterVo* getMonsterVoByTypeAndZhuanzhi(int theme, int zhuanzhi) const;
    const YLDRandomMonsterVo* getYLDRandomMonsterByMainId(int mainId, int theme) const; // if that hero belongs to it
    const MonsterVo* getTwoShowMonsterByLevel(int level) const;
    const YLDExtraPrizeVo* getExtraPrize() const; // of the player's level

private:
    Table<std::vector<YLDMonsterGroupVo>> groups;
    Table<std::vector<YLDRandomMonsterVo>> themedMonsters;
    Table<std::vector<YLDYingLingTypeVo>> heroThemes;
    Table<std::vector<YLDExtraPrizeVo>> extraPrizes;
};
