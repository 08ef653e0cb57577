// The guild's tables; reach them through `GuildManager`. A missing file has no rows.
#pragma once

#include "core/tables/Table.h"
#include "guild/guildRows.h"

#include <map>

class GuildTables {
public:
    GuildTables();

    int getNextDevoteByLv(int lv) const;                 // the construction total of that level; 0 without such a level
    std::vector<GuildBuildCostVo> getBuildCosts() const; // by ascending id

    std::vector<GuildShopVo> getNormalShopListArr() const;
    std::vector<GuildShopVo> getSpecialShopListArr() const;
    const GuildShopVo* getServerInfoByTypeAndId1(int type, int goodsId) const; // an item may stand in both shops

private:
    Table<std::map<int, GuildDevoteLvVo>> levels;
    Table<std::map<int, GuildBuildCostVo>> donationKinds;
    Table<std::map<int, GuildShopVo>> normalShop, specialShop;
};
