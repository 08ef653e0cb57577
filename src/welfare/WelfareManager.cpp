/*
 * Stores the welfare state as the server's answers bring it, and hands it out as copies or as
 * pointers. A setter that announces stores first, so that a listener reading the model at once
 * finds the new values. Boards and bonus lists are emptied before they are refilled, which ends
 * pointers taken from them earlier. The recharge tiers are copied from WelfareXmlMgr at each call.
 */
#include "welfare/WelfareManager.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "welfare/WelfareXmlMgr.h"

using namespace WelfareEvent;

namespace {

// The map's order carries over, so the rows come out by ascending key.
template <class Row>
std::vector<Row> rowsOf(const std::map<int, Row>& table) {
    std::vector<Row> rows;
    for (const auto& [id, row] : table)
        rows.push_back(row);
    return rows;
}

} // namespace

WelfareManager::WelfareManager() : staminaGifts([] { return readOptionalTable<TLCfg>({"tili_take.xml", "item"}); }) {
    *staminaGifts; // it is read with the model
}

void WelfareManager::setFZInfo(int times, int turn, const List<SCMD4002Info>& ids) {
    _zf_times = times;
    _zf_trun = turn;
    _zf_ids.clear();
    for (const SCMD4002Info& won : ids)
        _zf_ids.push_back(won.a.value);
    GameDispatcher::sendNotify(WELFARE_ZF_CHANGE);
}

void WelfareManager::addFZInfo(int id) {
    // An id of 0 or less is no prize: nothing is stored and nobody is told.
    if (id <= 0)
        return;
    _zf_ids.push_back(id);
    GameDispatcher::sendNotify(WELFARE_ZF_GOT, id);
}

void WelfareManager::setMJAward(int award) {
    _mj_award = award;
    GameDispatcher::sendNotify(WELFARE_MJ_AWARD_CHANGE);
}

void WelfareManager::setQfItems(int type, const std::vector<QFCfg>& cells) {
    std::map<int, QFCfg>& board = wishingCells[type];
    board.clear();
    // Numbers below 1 are left out, so a board given the numbers 0, 1 and 2 holds only 1 and 2.
    for (const QFCfg& cell : cells)
        if (cell.id >= 1)
            board[cell.id] = cell;
    GameDispatcher::sendNotify(WELFARE_QF_ITEMS_CHANGE);
}

std::vector<QFCfg> WelfareManager::getQfItems(int type) const {
    const auto* board = findIn(wishingCells, type);
    return board ? rowsOf(*board) : std::vector<QFCfg>{};
}

// Null without the board or the cell. The pointer leads into the stored board, so it must not be
// kept across the next setQfItems of that type.
const QFCfg* WelfareManager::getQfCell(int type, int number) const {
    const auto* board = findIn(wishingCells, type);
    return board ? findIn(*board, number) : nullptr;
}

void WelfareManager::setQfResult(const SCMD4016& record) {
    _welfareQfResultDic[record.a_type.value] = record;
}

void WelfareManager::setQFTimes(int times) {
    _qf_times = times;
    GameDispatcher::sendNotify(WELFARE_QF_CHANGE);
}

void WelfareManager::setQFAward(int type, int id, int value) {
    _qf_type = type;
    _qf_id = id;
    _qf_value = value;
}

void WelfareManager::setTiliInfo(bool is_time, bool is_take) {
    _is_time = is_time;
    _is_take = is_take;
    GameDispatcher::sendNotify(WELFARE_TILI_CHANGE);
}

void WelfareManager::setXinShouCard(int state) {
    _xscard = state;
    GameDispatcher::sendNotify(WELFARE_XSCard_CHANGE);
}

std::vector<WelfareChargeVo> WelfareManager::getCZCfgs() const {
    return rowsOf(WelfareXmlMgr::getInstance().chargeDic);
}

void WelfareManager::setCZAwardInfo(const List<SCMD4105Info>& list) {
    // A tier missing from the new list loses its bonus, and getCZAwardInfo then gives null for it.
    tierBonuses.clear();
    for (const SCMD4105Info& bonus : list)
        tierBonuses[bonus.a_id.value] = bonus;
}

const SCMD4105Info* WelfareManager::getCZAwardInfo(int id) const {
    return findIn(tierBonuses, id);
}
