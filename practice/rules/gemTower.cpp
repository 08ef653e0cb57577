// The gem tower: only the chosen heroes fight, and some floors use them up until the next big floor or a reset.
// After its last floor it begins again.
#include "battle/run/SceneType.h"
#include "practice/game/Rule.h"
#include "practice/rules/heroes.h"
#include "practice/rules/runs.h"
#include "practice/rules/towers.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "towers/gem/GemCopyVo.h"

namespace {

constexpr int gemFight = 5; // the result's fight type
constexpr int paidResets = VIPTypeDefine::VIP_PRIVILEGE_COPY_GEM_RESET_TIMES;

struct GemClimb {
    int step = 0; // the row of the table, from 0
    List<int> usedUp, party;
    int freeResets = 0;
};
BOOST_DESCRIBE_STRUCT(GemClimb, (), (step, usedUp, party, freeResets))

const std::vector<GemCopyVo>& floors() {
    return sampleTables::kept<GemCopyVo>("LoadJIT/copy_gem.xml");
}

const GemCopyVo& floorOf(const GemClimb& climb) {
    return floors().at(climb.step);
}

// The one way to change floors. With 60 rows, a win on step 59 leads to 60 % 60 = 0, the first
// floor. The party is cleared, so each floor needs a new choice, and the heroes are fresh again on
// a floor whose smallbout is 1.
void moveTo(GemClimb& climb, int step) {
    climb.step = step % static_cast<int>(floors().size());
    climb.party.clear();
    if (floorOf(climb).smallbout == 1)
        climb.usedUp.clear();
}

void tellState(Session& session, const GemClimb& climb) {
    SCMD2300 state{.a_bigbout = floorOf(climb).bigbout,
                   .b_smallbout = floorOf(climb).smallbout,
                   .d_freeResetCount = climb.freeResets,
                   .e_costResetCount = vip::usesLeft(session, paidResets),
                   .f_needVipLevel = vip::levelWithMore(session, paidResets)};
    for (const int id : climb.usedUp)
        state.c_paichu.push_back({id});
    session.send(2300, state);
}

const Rule askState(2300, [](Session& session, const Request&) {
    const Kept<GemClimb> climb(session, "gemTower");
    tellState(session, climb);
});

// The party is refused if it is empty, larger than the floor allows or has a used-up hero.
// Otherwise it replaces the one chosen before, and only then is the floor's map granted.
const Rule choose(2301, [](Session& session, const Request& request) {
    Kept<GemClimb> climb(session, "gemTower");
    const List<int> party = request.as<CCMD2301>().a_mercs;
    const auto isUsedUp = [&](int id) { return std::ranges::count(climb.usedUp, id) > 0; };
    if (party.empty() || std::ssize(party) > floorOf(climb).mercNum || std::ranges::any_of(party, isUsedUp))
        return session.refuse("This party may not go in.");
    climb.party = party;
    runs::grant(session, floorOf(climb).mapId);
    session.send(2301, SCMD2301{floorOf(climb).mapId});
});

const Rule reset(2302, [](Session& session, const Request&) {
    Kept<GemClimb> climb(session, "gemTower");
    // This refers to the table's row and not to the climb, so it stays the same floor until moveTo
    // is called with its resetId.
    const GemCopyVo& floor = floorOf(climb);
    if (floor.resetId <= 0 || climb.freeResets + vip::usesLeft(session, paidResets) == 0)
        return session.refuse("No reset is left today.");
    // Free resets go first. A paid one is counted only when the payment went through, and
    // otherwise the climb stays as it is.
    if (climb.freeResets > 0)
        --climb.freeResets;
    else if (towers::payForReset(session, floor.resetCost))
        vip::countUse(session, paidResets);
    else
        return;
    // resetId counts big floors from 1 and step counts rows from 0, so resetId 3 leads to the row
    // 2 * floorsInBigFloor.
    moveTo(climb, (floor.resetId - 1) * GemCopyVo::floorsInBigFloor);
});

// Starts from the usual plan and takes out whoever wasn't chosen, so a hero fights only if he is
// in both the usual team and the party.
fight::RunPlan plan(Session& session, const CopyVo& copy) {
    const Kept<GemClimb> climb(session, "gemTower");
    fight::RunPlan plan = runs::usualPlan(session, copy);
    std::erase_if(plan.party.team,
                  [&](const fight::Fighter& hero) { return std::ranges::count(climb.party, hero.id) == 0; });
    return plan;
}

// The climb may have moved since the map was granted, so the copy is compared with the floor on
// which the player stands now.
bool admit(Session& session, const CopyVo& copy) {
    const Kept<GemClimb> climb(session, "gemTower");
    if (floorOf(climb).mapId == copy.id)
        return true;
    session.refuse("You are not on that floor.");
    return false;
}

void moveOn(Session& session, const fight::Run&, Result& result) {
    if (!result.won)
        return;
    Kept<GemClimb> climb(session, "gemTower");
    // The party has to be used up before moveTo, which clears it. If the next floor begins a big
    // one, moveTo then empties usedUp as well. A lost fight uses up nobody, and the same party can
    // try again.
    if (floorOf(climb).onceMerc == 1)
        climb.usedUp.insert(climb.usedUp.end(), climb.party.begin(), climb.party.end());
    moveTo(climb, climb.step + 1);
}

const runs::Kind floorFight(SceneType::GEMCOPY,
                            {.plan = plan, .admit = admit, .decided = moveOn, .fightType = gemFight});

const OnAwardPaid tellTheFloor([](Session& session, const Result& result) {
    // Other fights pay awards too, and the fight type tells this tower's results from theirs.
    if (result.fightType == gemFight)
        tellState(session, Kept<GemClimb>(session, "gemTower"));
});

} // namespace
