// The two scenes that a new role plays before the main view. They cost nothing and pay nothing.
#include "battle/run/SceneType.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/runs.h"

namespace {

constexpr int companionLevel = 15;
constexpr int companions[] = {101, 105, 114, 115}; // they come for these scenes only

fight::RunPlan plan(Session& session, const CopyVo& copy) {
    std::vector<cast::Hero> team{{session.state()["role"]["g_creatCfg"].toInt(), 1}};
    for (const int companion : companions)
        team.push_back({companion, companionLevel});

    fight::RunPlan scene = runs::usualPlan(session, copy);
    scene.party = fight::partyOf(heroes::lineUpOf(team), scene.party.account, scene.party.name);
    scene.party.anger = scene.endsByHand ? fight::fullAnger : 0;
    return scene;
}

const runs::Kind introduction(SceneType::FALSE_BATTLE, {.plan = plan, .endsUnasked = true});

} // namespace
