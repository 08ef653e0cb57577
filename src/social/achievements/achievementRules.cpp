/*
 * Builds a page row from a server record and its level's table row, and sorts the rows afresh on
 * every call. Progress is capped, so 12 of 10 shows as 10 of 10.
 */
#include "social/achievements/achievementRules.h"

#include "social/achievements/ChengJiuProxy.h"

#include <algorithm>

AchievementRow achievementRules::rowOf(const SCMD2902& record) {
    const ConstVo* level = ChengJiuProxy::getInstance().getConstVo(record.a_id.value, record.b_index.value);
    return {.id = record.a_id.value,
            .numTxt = level ? std::to_string(level->stone) : "",
            .tipTxt = level ? level->des : "",
            .onBtn = record.isClaimable(),
            .level = record.b_index.value,
            .currNum = std::min(record.c_currNum.value, record.d_totalNum.value),
            .totalNum = record.d_totalNum.value,
            .state = record.e_state.value};
}

std::vector<AchievementRow> achievementRules::rowsInOrder() {
    std::vector<AchievementRow> rows;
    for (const SCMD2902& record : ChengJiuProxy::getInstance().getList())
        rows.push_back(rowOf(record));
    // False sorts before true, so `!row.onBtn` puts claimable rows first, but only among rows of
    // one state, as `state` leads the tuple.
    std::ranges::sort(rows, {}, [](const AchievementRow& row) { return std::tuple(row.state, !row.onBtn, row.id); });
    return rows;
}
