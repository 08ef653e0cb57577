/*
 * Joins the server's last state with the reward table, whose rows are grouped by turn. The lookups
 * go through the rows of the current turn, so a reward id is matched within that turn alone.
 * Without a state, or with a turn that the table lacks, they find nothing.
 */
#include "welfare/cardDraw/ContinueLoginRewardManager.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"

#include <algorithm>

ContinueLoginRewardManager::ContinueLoginRewardManager()
    : turns([] {
          return XMLParser::parseItem2DicArr(&LoginRewardVo::turn, {"loginReward.xml", "item"});
      }) {}

std::span<const LoginRewardVo> ContinueLoginRewardManager::getRewardVoByTurnId() const {
    if (!loginRewardInfo)
        return {};
    if (const auto* rows = findIn(*turns, loginRewardInfo->a_currentTurn.value))
        return *rows;
    return {};
}

const LoginRewardVo* ContinueLoginRewardManager::getRewardVoByRewardId(int rewardId) const {
    const auto rows = getRewardVoByTurnId();
    const auto found = std::ranges::find(rows, rewardId, &LoginRewardVo::rewardId);
    // The pointer leads into the table's row, not into the local span, so it stays good after the
    // return.
    return found == rows.end() ? nullptr : &*found;
}

std::vector<const LoginRewardVo*> ContinueLoginRewardManager::getHasGetLoginRewardVo() const {
    std::vector<const LoginRewardVo*> rows;
    if (loginRewardInfo)
        for (const SCMD3902Info& taken : loginRewardInfo->c_hasGetList)
            if (const LoginRewardVo* row = getRewardVoByRewardId(taken.a_hasGetGoodsId.value))
                rows.push_back(row);
    return rows;
}

int ContinueLoginRewardManager::getLeftTime() const {
    return loginRewardInfo ? loginRewardInfo->b_nowGetNum.value : 0;
}

bool ContinueLoginRewardManager::isHasGetReward(int rewardId) const {
    return loginRewardInfo && std::ranges::any_of(loginRewardInfo->c_hasGetList, [rewardId](const SCMD3902Info& taken) {
               return taken.a_hasGetGoodsId.value == rewardId;
           });
}

bool ContinueLoginRewardManager::isNotShow() const {
    // With six rewards in the turn, five taken gives true and six gives false. Without a state it
    // is true, but a known turn that has no rows gives 0 > 0, so false.
    return !loginRewardInfo || getCountByTurn() > std::ssize(loginRewardInfo->c_hasGetList);
}
