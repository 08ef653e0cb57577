/*
 * Pure rules behind the gift pages: row order, choice of text, the cap check and the wording of
 * rewards.
 */
#include "welfare/gifts/giftRules.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "tips/awards/awardRules.h"

#include <algorithm>

std::vector<TLCfg> giftRules::ownLevelFirst(std::vector<TLCfg> rows, int vipLevel) {
    // False sorts before true, so the own level leads: levels 1, 2, 3, 4 become 3, 1, 2, 4 for VIP
    // 3.
    std::ranges::stable_sort(rows, {}, [vipLevel](const TLCfg& row) { return std::pair(row.lv != vipLevel, row.lv); });
    return rows;
}

int giftRules::timeText(bool giftIsWaiting, int localHour) {
    constexpr int rightNow = 231, thisEvening = 232, atNoon = 233;
    if (giftIsWaiting)
        return rightNow;
    // Hours 12 to 17 point to the evening; 11 and 18 both give noon.
    return localHour >= 12 && localHour < 18 ? thisEvening : atNoon;
}

bool giftRules::passesTheCap(int stamina, int gift, int cap) {
    // Summed in 64 bits against overflow. Reaching the cap exactly does not pass it.
    return std::int64_t{stamina} + gift > cap;
}

std::string giftRules::rewardLine(const List<SCMD4011Info>& rewards) {
    std::string line;
    for (const SCMD4011Info& reward : rewards)
        if (const ItemCfg* item = ItemManager::getInstance().get_cfg(reward.a_cfg.value))
            line += (line.empty() ? "" : LanguageConfig::phrase(";")) +
                    LanguageConfig::phrase("{0}×{1}", item->name, reward.b_num);
    return LanguageConfig::phrase("{0}。", line);
}

std::string giftRules::descriptionOf(std::string systemValue) {
    std::erase(systemValue, '"');
    return withLineBreaks(std::move(systemValue));
}
