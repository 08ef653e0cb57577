/*
 * Works out what a wish costs, how its price reads, how a cell looks and what a result has won.
 * Prices come from the pool's record, less the free draws and the tickets. Rewards join two
 * sources: the totals of the currencies in the result, and the hits, which are matched by id with
 * the cells of the board. Products are formed in 64 bits and brought back by saturated().
 */
#include "welfare/wishing/wishingRules.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/saturated.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "tips/awards/awardRules.h"
#include "welfare/wishing/QFCfg.h"

#include <algorithm>

namespace wishingRules {

namespace {

constexpr int onePriceText = 237, tenPriceText = 239, freeDrawsText = 241; // each is followed by its ending
constexpr int oneTicketText = 243, tenTicketsText = 1196;
constexpr int currencyGrade = 5;
constexpr int materialType = 3;

std::string around(int openingText, int number) {
    // The ending is the text with the next id: 237 opens the line and 238 closes it.
    return LanguageConfig::Get(openingText) + std::to_string(number) + LanguageConfig::Get(openingText + 1);
}

int awardTypeOf(int cellKind) {
    switch (cellKind) {
    case item: return AwardType::item;
    case hero: return AwardType::hero;
    case diamonds: return AwardType::diamonds;
    case crystals: return AwardType::crystals;
    case gold: return AwardType::gold;
    case experience: return AwardType::teamExperience;
    default: return 0;
    }
}

// The currencies are left out because the result has their totals.
bool isListed(const QFCfg& cell) {
    if (cell.type == hero)
        return YLStartManager::getInstance().getMercInitCfgVo(cell.value) != nullptr;
    // A cell of another kind gets no row and so is not listed; a consumable needs is_stack above 0
    // as well.
    const ItemCfg* row = cell.type == item ? ItemManager::getInstance().get_cfg(cell.value) : nullptr;
    return row && row->type_1 != materialType && (row->type_1 != ItemType::CONSUMABLE || row->is_stack > 0);
}

} // namespace

int priceOf(int times, const SCMD4015& pool, int tickets) {
    // Ten draws with 1 free draw and 2 tickets leave 7 unpaid. More cover than draws gives 0, not
    // a negative price.
    const std::int64_t unpaid = std::max<std::int64_t>(std::int64_t{times} - pool.c_run.value - tickets, 0);
    if (times == oneDraw)
        return unpaid > 0 ? pool.e_1_cost.value : 0;
    // Multiplied before it is divided: at 900 for ten, 7 unpaid draws cost 6300 / 10 = 630.
    return saturated(pool.f_10_cost.value * unpaid / tenDraws);
}

std::string priceLine(int times, const SCMD4015& pool, int tickets) {
    if (times == tenDraws)
        return tickets >= tenDraws ? LanguageConfig::Get(tenTicketsText)
                                   : around(tenPriceText, priceOf(times, pool, tickets));
    // Free draws are named before tickets, so a player with both reads about the free draws.
    if (pool.c_run.value > 0)
        return around(freeDrawsText, pool.c_run.value);
    return tickets > 0 ? LanguageConfig::Get(oneTicketText) : around(onePriceText, pool.e_1_cost.value);
}

std::optional<CellLook> lookOf(const QFCfg& cell) {
    const AwardLook look = awardLook(awardTypeOf(cell.type), cell.value);
    if (look.picture.empty())
        return std::nullopt;
    return CellLook{look.picture, cell.type == item || cell.type == hero ? look.grade : currencyGrade};
}

std::vector<SCMD1299Info> rewardsOf(const SCMD4016& result, const std::vector<QFCfg>& board) {
    std::vector<SCMD1299Info> rewards{{.a_type = AwardType::diamonds, .c_num = result.c_diamond.value},
                                      {.a_type = AwardType::crystals, .c_num = result.d_crystal.value},
                                      {.a_type = AwardType::gold, .c_num = result.e_gold},
                                      {.a_type = AwardType::teamExperience, .c_num = result.f_exp}};
    std::erase_if(rewards, [](const SCMD1299Info& total) { return total.c_num <= 0; });
    for (const SCMD4016Info& hit : result.b_list) {
        // A hit whose id is not on the board is passed over. One that counts twice on a cell of 5
        // gives 10.
        const auto cell = std::ranges::find(board, hit.a_id.value, &QFCfg::id);
        if (cell != board.end() && isListed(*cell))
            rewards.push_back({.a_type = awardTypeOf(cell->type),
                               .b_cfg = cell->value,
                               .c_num = saturated(std::int64_t{hit.b_times.value} * cell->num)});
    }
    return rewards;
}

} // namespace wishingRules
