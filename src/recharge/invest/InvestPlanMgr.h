// The investment plans and their rewards, and what the player has bought and claimed, as the server sent them.
#pragma once

#include "net/records/recharge.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

struct InvestPlanVo {
    int id = 0;
    std::string investName;
    int diamondNum = 0;                 // its price
    int goldNum = 0, allDiamondNum = 0; // what it returns in all
    std::string scaleStr;
    int goodsId = 0;
};

struct InvestRewardVo {
    int id = 0;
    int grade = 0; // the player's level from which it can be claimed
    int planId = 0;
    int goodsId = 0, goldNum = 0, diamondNum = 0;
};

class InvestPlanMgr : public Model<InvestPlanMgr> {
public:
    void setCfg(const SCMD4703& record); // adds to what is known

    const InvestPlanVo* getPlan(int planId) const;
    std::vector<InvestRewardVo> getRewardListByPlanId(int planId) const; // by grade

    int boughtPlanId() const; // 0 for none
    bool isCanGetReward(int rewardId) const;
    bool ishasGetReward(int rewardId) const;

    // For the home page: a reward waits, and a bought plan is not paid out in full.
    bool isHasReward() const;
    bool ishasPlan() const;

    ForRole<SCMD4700> state;
    ForRole<int> selectedPlanId;

private:
    ForRole<std::map<int, InvestPlanVo>> plans;
    ForRole<std::map<int, InvestRewardVo>> rewards;
};

inline InvestPlanMgr& investments() {
    return InvestPlanMgr::getInstance();
}
