#include "practice/rules/bossFights.h"

#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"

SCMD5400Member bossFights::playerOf(Session& session) {
    const Value role = session.state()["role"];
    return {role["a_userName"].toText(), role["f_headIcon"].toInt(), role["c_level"].toInt(), 0};
}

int bossFights::fullHealth(int monsterGroup) {
    return fight::monsterParty(monsterGroup).team.front().maxHp;
}

fight::RunPlan bossFights::plan(Session& session, const CopyVo& copy, int monsterGroup, int health) {
    fight::RunPlan plan = runs::usualPlan(session, copy);
    plan.opponents = {fight::monsterParty(monsterGroup)};
    plan.opponents.front().team.front().hp = std::max(health, 1);
    plan.roundLimit = 5;
    return plan;
}

int bossFights::damageOf(const fight::Run& run) {
    const int before = run.plan.opponents.front().team.front().hp;
    return before - std::clamp(run.outcomes.back().foe.team.front().hp, 0, before);
}

bool bossFights::isRested(Session& session, int readyAt) {
    if (readyAt <= worldClock::now())
        return true;
    session.refuse("Your heroes are still catching their breath.");
    return false;
}

bool bossFights::payToClear(Session& session, int& readyAt, int diamonds) {
    if (readyAt > worldClock::now() && !purse::pay(session, Currency::diamonds, diamonds))
        return false;
    readyAt = 0;
    return true;
}
