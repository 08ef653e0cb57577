/*
 * Keeps a state for each day of the cycle and joins it with the reward row of the current turn.
 * The server's cycle message sets all states; a claim changes one. Screens get fresh records from
 * `getAwards` and `getDayAward`, so they hold no pointers into this data.
 */
#include "welfare/signIn/LoginAwardDataMgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "net/records/dailyRewards.h"

#include <algorithm>

LoginAwardDataMgr::LoginAwardDataMgr()
    : rows([] { return XMLParser::parseItem2DicArr(&LoginAwardVo::id, "login_award.xml"); }) {}

void LoginAwardDataMgr::setCycle(const SCMD3900& cycle) {
    _awardDay = cycle.a_activeDay.value;
    _awardTurn = cycle.c_turn.value;
    // Claimable days must come second, since the first loop overwrites every state. With active
    // day 5 and days 3 and 5 claimable, days 1, 2 and 4 become GONE, 3 and 5 CAN, and 6 to 30
    // WAIT; `reachedDays` is then 5.
    for (int day = 1; day <= cycleDays; ++day)
        setDay(day, _awardDay, false);
    for (const SCMD3900Get& claimable : cycle.b_canGet)
        setDay(claimable.a_day.value, _awardDay, true);
}

void LoginAwardDataMgr::setDay(int day, int activeDay, bool canGet) {
    if (day >= 1 && day <= cycleDays)
        states[day] = canGet ? CAN : day <= activeDay ? GONE : WAIT;
}

std::vector<DWItemVo> LoginAwardDataMgr::getAwards() const {
    std::vector<DWItemVo> days;
    if (!states.empty())
        for (int day = 1; day <= cycleDays; ++day)
            days.push_back(getDayAward(day));
    return days;
}

DWItemVo LoginAwardDataMgr::getDayAward(int day) const {
    DWItemVo record;
    record.dayTh = day;
    if (const State* state = findIn(states, day)) {
        record.isGone = *state == GONE;
        record.canGet = *state == CAN;
    }
    if (const LoginAwardVo* row = getAward(day)) {
        record.blick = row->blick;
        record.showDiamond = row->showDiamond == 1;
        record.goods = row->parts();
    }
    return record;
}

// A day has one row per turn. Null means that the table lacks the day or that none of its rows is
// for this turn.
const LoginAwardVo* LoginAwardDataMgr::getAward(int day) const {
    const std::vector<LoginAwardVo>* turns = findIn(*rows, day);
    if (!turns)
        return nullptr;
    const auto found = std::ranges::find(*turns, int{_awardTurn}, &LoginAwardVo::turn);
    return found == turns->end() ? nullptr : &*found;
}

int LoginAwardDataMgr::claimableDays() const {
    return count(CAN);
}

int LoginAwardDataMgr::reachedDays() const {
    return count(CAN) + count(GONE);
}

int LoginAwardDataMgr::count(State wanted) const {
    return static_cast<int>(std::ranges::count_if(states, [wanted](const auto& day) { return day.second == wanted; }));
}
