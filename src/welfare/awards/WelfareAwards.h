// The part of `WelfareManager` that knows what has been earned: the level award, the charge awards and the upgrade
// targets. What the tables don't hold is passed over.
#pragma once

#include "ui/mvc/ForRole.h"
#include "welfare/awards/WelfareAwardVo.h"
#include "welfare/awards/WelfareCfg.h"

#include <map>

class WelfareAwards {
public:
    const WelfareAwardVo* getFixedAwardVo() const { return levelAward; } // null before the server has named it
    std::vector<const WelfareAwardVo*> getDynamicAwards() const;         // in their order of arrival
    WelfareAwardVo* getMyAwards(int id);                                 // of either kind; else null

    void setFixedAward(int id, int progress, int state);
    void addDynamicAwards(int id, int progress, int state);
    void updateMyAward(int id, int progress, int state); // without a row for that step, only the state changes

    std::vector<WelfareCfg> getSWCfgs() const; // the upgrade targets by id, one row each
    void setWelfareState(int id, int state) { targetStates[id] = state; }

protected:
    WelfareAwards();

private:
    ForRole<WelfareAwardVo*> levelAward;
    ForRole<std::vector<WelfareAwardVo*>> chargeAwards;
    std::map<int, WelfareCfg> targets;
    ForLogin<std::map<int, int>> targetStates;
};
