#include "races/race/raceRules.h"

std::vector<ChongBangVo> raceRules::rowsOf(const RaceTab& tab, const SCMD4603& configuration) {
    std::vector<ChongBangVo> rows;
    for (const SCMD4603Info& prize : configuration.a_chongbangArr)
        if (prize.b_biaoQianId.value == tab.biaoQianId)
            rows.push_back({prize.a_id.value, prize.c_goodsId.value, prize.d_tiaoJianStr, prize.e_prizeStr});
    return rows;
}

void raceRules::merge(std::vector<ChongBangVo>& rows, const List<SCMD4602>& news) {
    for (const SCMD4602& told : news)
        for (ChongBangVo& row : rows)
            if (row.id == told.a_id.value) {
                row.prizeState = told.b_prizeState.value;
                row.playerName = told.c_playerName;
                row.itegration = told.d_itegration.toString();
            }
}

raceRules::Look raceRules::lookOf(const ChongBangVo& row, const RaceTab& tab, bool isOpen) {
    if (isOpen && tab.rows != RaceTab::Rows::claimed)
        return tab.rows == RaceTab::Rows::nameLeaders ? Look::leader : Look::toRanking;
    switch (row.prizeState) {
    case ChongBangConst::PRIZE_STATE_CAN_NOT_GET: return row.playerName.empty() ? Look::outOfReach : Look::wonByAnother;
    case ChongBangConst::PRIZE_STATE_NOT_GET: return Look::claimable;
    case ChongBangConst::PRIZE_STATE_GET: return Look::claimed;
    default: return Look::outOfReach;
    }
}
