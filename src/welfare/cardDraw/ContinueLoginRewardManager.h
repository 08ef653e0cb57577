// The card draw as the server last told it: the turn, the draws left, the rewards taken and a result that waits to be
// revealed.
#pragma once

#include "core/tables/Table.h"
#include "net/records/dailyRewards.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "welfare/cardDraw/LoginRewardVo.h"

#include <map>
#include <optional>
#include <span>

namespace LoginRewardEvent {

constexpr std::string_view LOGINI_REARD_INFO_CHANGE = "LOGINI_REARD_INFO_CHANGE";

} // namespace LoginRewardEvent

class ContinueLoginRewardManager : public Model<ContinueLoginRewardManager> {
public:
    ContinueLoginRewardManager();

    // Of the current turn; without a state there are none.
    std::span<const LoginRewardVo> getRewardVoByTurnId() const;
    int getCountByTurn() const { return static_cast<int>(getRewardVoByTurnId().size()); }
    const LoginRewardVo* getRewardVoByRewardId(int rewardId) const;
    std::vector<const LoginRewardVo*> getHasGetLoginRewardVo() const; // in the order in which they were taken

    int getLeftTime() const;
    bool isHasGetReward(int rewardId) const;
    bool
    isNotShow() const; // despite its name: the draw is to be offered, for the turn has rewards left or is not known yet

    ForRole<std::optional<SCMD3902>> loginRewardInfo;
    ForRole<int> selectRewardId; // what the last draw won
    ForRole<bool> isnowGet;      // and it has not been revealed yet

private:
    Table<std::map<int, std::vector<LoginRewardVo>>> turns;
};
