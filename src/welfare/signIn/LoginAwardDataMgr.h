// The 30 days of the sign-in: which are claimed, claimable or still to come, and what each gives in this turn.
// The states outlast a logout, until another role logs in. The table is read at the first question.
#pragma once

#include "ui/mvc/MGManager.h"
#include "welfare/signIn/LoginAwardVo.h"

#include <map>
#include <optional>

struct SCMD3900;

class LoginAwardDataMgr : public Model<LoginAwardDataMgr> {
public:
    static constexpr int cycleDays = 30;

    LoginAwardDataMgr();
    void dispose() override; // forgets the states

    void setCycle(const SCMD3900& cycle);
    void setDay(int day, int activeDay, bool canGet); // a day outside the cycle has no state

    std::vector<DWItemVo> getAwards();     // days 1 to 30; none before the server has told
    DWItemVo getDayAward(int day);         // a day without a row has no parts
    const LoginAwardVo* getAward(int day); // of this turn, or null

    int activeDay() const { return _awardDay; }
    int claimableDays() const;
    int reachedDays() const; // claimed or claimable

private:
    enum State { GONE, CAN, WAIT };

    int count(State wanted) const;

    int _awardDay = 0, _awardTurn = 0;
    std::map<int, State> states; // by day
    std::optional<std::map<int, std::vector<LoginAwardVo>>> rows;
};
