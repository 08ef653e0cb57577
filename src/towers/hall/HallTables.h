// The four tables of the hero hall, each read at its first question. Every lookup gives null without a row.
#pragma once

#include "towers/hall/hallRows.h"

#include <optional>
#include <vector>

struct MonsterVo;

class HallTables {
public:
    const YLDRandomMonsterVo* getYLDRandomMonsterByIdAndModelId(int theme, int monsterId);
    const YLDRandomMonsterVo* getMonsterVoByTypeAndZhuanzhi(int theme, int zhuanzhi);
    const YLDRandomMonsterVo* getYLDRandomMonsterByMainId(int mainId, int theme); // if that hero belongs to it
    const MonsterVo* getTwoShowMonsterByLevel(int level);
    const YLDExtraPrizeVo* getExtraPrize(); // of the player's level

private:
    const std::vector<YLDRandomMonsterVo>& themedMonsters();

    std::optional<std::vector<YLDMonsterGroupVo>> groups;
    std::optional<std::vector<YLDRandomMonsterVo>> themed;
    std::optional<std::vector<YLDYingLingTypeVo>> heroThemes;
    std::optional<std::vector<YLDExtraPrizeVo>> extraPrizes;
};
