// The guild's tables, each read when first asked for; reach them through `GuildManager`. A missing file has no rows.
#pragma once

#include "guild/guildRows.h"

#include <map>
#include <optional>

class GuildTables {
public:
    int getNextDevoteByLv(int lv);                 // the construction total of that level; 0 without such a level
    std::vector<GuildBuildCostVo> getBuildCosts(); // by ascending id

    std::vector<GuildShopVo> getNormalShopListArr();
    std::vector<GuildShopVo> getSpecialShopListArr();
    const GuildShopVo* getServerInfoByTypeAndId1(int type, int goodsId); // an item may stand in both shops

private:
    const std::map<int, GuildShopVo>& goodsOf(int type);

    std::optional<std::map<int, GuildDevoteLvVo>> levels;
    std::optional<std::map<int, GuildBuildCostVo>> donationKinds;
    std::map<int, std::map<int, GuildShopVo>> shops; // by type
};
