// The card draw as the server last told it: the turn, the draws left, the rewards taken and a result that waits to be
// revealed. They outlast a logout, until another role logs in. The table is read at the first question.
#pragma once

#include "net/records/dailyRewards.h"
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
    std::span<const LoginRewardVo> getRewardVoByTurnId();
    int getCountByTurn() { return static_cast<int>(getRewardVoByTurnId().size()); }
    const LoginRewardVo* getRewardVoByRewardId(int rewardId);
    std::vector<const LoginRewardVo*> getHasGetLoginRewardVo(); // in the order in which they were taken

    int getLeftTime() const;
    bool isHasGetReward(int rewardId) const;
    bool isNotShow(); // despite its name: the draw is to be offered, for the turn has rewards left or is not known yet

    std::optional<SCMD3902> loginRewardInfo;
    int selectRewardId = 0; // what the last draw won
    bool isnowGet = false;  // and it has not been revealed yet

private:
    void forget();

    std::optional<std::map<int, std::vector<LoginRewardVo>>> turns;
};
