#include "guild/GuildTables.h"

#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "net/records/guild.h"

namespace {

template <class Row>
std::map<int, Row> readById(std::string_view fileName) {
    std::map<int, Row> table;
    for (const Row& row : readOptionalTable<Row>(fileName))
        table.insert_or_assign(row.id, row);
    return table;
}

template <class Row>
std::vector<Row> rowsOf(const std::map<int, Row>& table) {
    std::vector<Row> rows;
    for (const auto& [id, row] : table)
        rows.push_back(row);
    return rows;
}

} // namespace

int GuildTables::getNextDevoteByLv(int lv) {
    if (!levels)
        levels = readById<GuildDevoteLvVo>("guild_Level_up.xml");
    const GuildDevoteLvVo* level = findIn(*levels, lv);
    return level ? level->cost : 0;
}

std::vector<GuildBuildCostVo> GuildTables::getBuildCosts() {
    if (!donationKinds)
        donationKinds = readById<GuildBuildCostVo>("guild_build_cost.xml");
    return rowsOf(*donationKinds);
}

std::vector<GuildShopVo> GuildTables::getNormalShopListArr() {
    return rowsOf(goodsOf(SCMD1151Info::NORMAL));
}

std::vector<GuildShopVo> GuildTables::getSpecialShopListArr() {
    return rowsOf(goodsOf(SCMD1151Info::SPECIAL));
}

const GuildShopVo* GuildTables::getServerInfoByTypeAndId1(int type, int goodsId) {
    return type == SCMD1151Info::NORMAL || type == SCMD1151Info::SPECIAL ? findIn(goodsOf(type), goodsId) : nullptr;
}

const std::map<int, GuildShopVo>& GuildTables::goodsOf(int type) {
    const auto [shop, isUnread] = shops.try_emplace(type);
    if (isUnread) {
        const bool isNormal = type == SCMD1151Info::NORMAL;
        shop->second = readById<GuildShopVo>(isNormal ? "guild_normal_shop.xml" : "guild_special_shop.xml");
        for (auto& [id, goods] : shop->second) {
            goods.type = type;
            goods.openLv = isNormal ? goods.openLv : 0;
        }
    }
    return shop->second;
}
