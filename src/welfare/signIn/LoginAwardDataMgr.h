// The 30 days of the sign-in: which are claimed, claimable or still to come, and what each gives in this turn.
#pragma once

#include "core/tables/Table.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "welfare/signIn/LoginAwardVo.h"

#include <map>

struct SCMD3900;

class LoginAwardDataMgr : public Model<LoginAwardDataMgr> {
public:
    static constexpr int cycleDays = 30;

    LoginAwardDataMgr();

    void setCycle(const SCMD3900& cycle);
    void setDay(int day, int activeDay, bool canGet); // a day outside the cycle has no state

    std::vector<DWItemVo> getAwards() const;     // days 1 to 30; none before the server has told
    DWItemVo getDayAward(int day) const;         // a day without a row has no parts
    const LoginAwardVo* getAward(int day) const; // of this turn, or null

    int activeDay() const { return _awardDay; }
    int claimableDays() const;
    int reachedDays() const; // claimed or claimable

private:
    enum State { GONE, CAN, WAIT };

    int count(State wanted) const;

    ForRole<int> _awardDay, _awardTurn;
    ForRole<std::map<int, State>> states; // by day
    Table<std::map<int, std::vector<LoginAwardVo>>> rows;
};
