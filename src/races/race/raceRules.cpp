/*
 * Joins the server's prize table with the progress told so far into the rows of one tab, and
 * decides what a row offers. Both functions depend on their arguments alone. The rows keep the
 * order of the table.
 */
#include "races/race/raceRules.h"

#include "engine/base/findIn.h"

std::vector<ChongBangVo> raceRules::rowsOf(const RaceTab& tab, const SCMD4603& configuration,
                                           const Progress& progress) {
    std::vector<ChongBangVo> rows;
    for (const SCMD4603Info& prize : configuration.a_chongbangArr) {
        if (prize.b_biaoQianId.value != tab.biaoQianId)
            continue;
        // The fields left out keep their defaults, so a prize without progress is out of reach and
        // has no winner.
        rows.push_back({prize.a_id.value, prize.c_goodsId.value, prize.d_tiaoJianStr, prize.e_prizeStr});
        if (const SCMD4602* told = findIn(progress, prize.a_id.value)) {
            rows.back().prizeState = told->b_prizeState.value;
            rows.back().playerName = told->c_playerName;
            rows.back().itegration = told->d_itegration.toString();
        }
    }
    return rows;
}

raceRules::Look raceRules::lookOf(const ChongBangVo& row, const RaceTab& tab, bool isOpen) {
    // While the race is open, such a tab ignores the prize state; once it closes, the state
    // decides.
    if (isOpen && tab.rows != RaceTab::Rows::claimed)
        return tab.rows == RaceTab::Rows::nameLeaders ? Look::leader : Look::toRanking;
    switch (row.prizeState) {
    case ChongBangConst::PRIZE_STATE_CAN_NOT_GET: return row.playerName.empty() ? Look::outOfReach : Look::wonByAnother;
    case ChongBangConst::PRIZE_STATE_NOT_GET: return Look::claimable;
    case ChongBangConst::PRIZE_STATE_GET: return Look::claimed;
    default: return Look::outOfReach;
    }
}
