/*
 * Reads the guild's four XML tables into maps keyed by id and answers lookups from them. Each
 * `Table` is given its own loader, and both shops share one row type and one reader. The list
 * getters copy the rows out, while the lookup by type and id points into the table itself.
 */
#include "guild/GuildTables.h"

#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "net/records/guild.h"

namespace {

// If two rows have the same id, the later one wins. The map also gives the lists their ascending
// order.
template <class Row>
std::map<int, Row> readById(std::string_view fileName) {
    std::map<int, Row> table;
    for (const Row& row : readOptionalTable<Row>({fileName, "item"}))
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

std::map<int, GuildShopVo> readShop(std::string_view fileName, int type) {
    std::map<int, GuildShopVo> shop = readById<GuildShopVo>(fileName);
    for (auto& [id, goods] : shop) {
        goods.type = type;
        // The opening level counts only in the normal shop: a row with level 5 keeps it there, but
        // gets 0 in the special shop.
        goods.openLv = type == SCMD1151Info::NORMAL ? goods.openLv : 0;
    }
    return shop;
}

} // namespace

GuildTables::GuildTables()
    : levels([] { return readById<GuildDevoteLvVo>("guild_Level_up.xml"); }),
      donationKinds([] { return readById<GuildBuildCostVo>("guild_build_cost.xml"); }),
      normalShop([] { return readShop("guild_normal_shop.xml", SCMD1151Info::NORMAL); }),
      specialShop([] { return readShop("guild_special_shop.xml", SCMD1151Info::SPECIAL); }) {}

int GuildTables::getNextDevoteByLv(int lv) const {
    const GuildDevoteLvVo* level = findIn(*levels, lv);
    return level ? level->cost : 0;
}

std::vector<GuildBuildCostVo> GuildTables::getBuildCosts() const {
    return rowsOf(*donationKinds);
}

std::vector<GuildShopVo> GuildTables::getNormalShopListArr() const {
    return rowsOf(*normalShop);
}

std::vector<GuildShopVo> GuildTables::getSpecialShopListArr() const {
    return rowsOf(*specialShop);
}

// Null for an unknown type as well as for an unknown id, so callers must check. The row belongs to
// the table and must not be freed.
const GuildShopVo* GuildTables::getServerInfoByTypeAndId1(int type, int goodsId) const {
    switch (type) {
    case SCMD1151Info::NORMAL: return findIn(*normalShop, goodsId);
    case SCMD1151Info::SPECIAL: return findIn(*specialShop, goodsId);
    default: return nullptr;
    }
}
