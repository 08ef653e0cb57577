/*
 * Rebuilds a fight from what the account stores: its plan, its number and the orders of each
 * round. The played fight lives in the session's memory and is brought up to date whenever someone
 * asks for it. of() loads the record, and a changed one must be stored with keep().
 */
#include "practice/rules/LastFight.h"

#include "practice/game/Rule.h"
#include "practice/stageTables.h"

namespace {

constexpr int knownToOlderBuilds = 3;

struct Replay {
    int number = 0;
    std::optional<fight::Run> run{};
    std::size_t rounds = 0;
    SCMD2100 lastRound{};
};

// His client, should it still ask, sees that no round follows.
void endWithoutThePlayer(Replay& replay) {
    // The opening is taken before playOut(), while the hand battle is still there to ask.
    replay.lastRound = replay.run->handBattle()->opening();
    replay.lastRound.k_next_turn = SCMD2100::NO_NEXT_TURN;
    replay.run->playOut();
}

Replay& replayOf(Session& session, const LastFight& fight) {
    Replay& replay = session.inMemory<Replay>();
    // Another fight's replay, or one with more rounds than there are orders, can't be continued
    // and starts afresh.
    if (!replay.run || replay.number != fight.number || replay.rounds > fight.orders.size())
        replay = {fight.number, fight::Run(fight.plan, fight.number)};
    // Only new orders are played: with 3 rounds done and 5 orders, those at index 3 and 4.
    for (; replay.rounds < fight.orders.size() && replay.run->handBattle(); ++replay.rounds)
        replay.lastRound = replay.run->playRound(fight.orders[replay.rounds]);
    if (fight.phase >= LastFight::decided && replay.run->handBattle())
        endWithoutThePlayer(replay);
    return replay;
}

} // namespace

LastFight LastFight::of(Session& session) {
    LastFight fight;
    assignValue(FieldRef::of(fight), session.state()["lastFight"]);
    const CopyVo* copy = stageTables::copy(fight.scene);
    if (!copy) // there was none, or the tables have lost it since
        return {.granted = fight.granted};
    // The stored plan lacks the copy, which a run needs.
    fight.plan.copy = *copy;
    if (fight.phase == knownToOlderBuilds)
        fight.phase = known;
    return fight;
}

void LastFight::keep(Session& session) const {
    session.state().set("lastFight", toValue(*this));
}

const fight::Run& LastFight::run(Session& session) const {
    return *replayOf(session, *this).run;
}

const fight::Battle* LastFight::awaitedBattle(Session& session, int battleId) const {
    const fight::Battle* battle = number != 0 ? run(session).handBattle() : nullptr;
    return battle && battle->id() == battleId ? battle : nullptr;
}

const SCMD2100* LastFight::recordOf(Session& session, int battleId) const {
    if (number == 0)
        return nullptr;
    const Replay& replay = replayOf(session, *this);
    // The newest hand round comes first; other battles are looked up in the run.
    return replay.lastRound.a_battleId == battleId ? &replay.lastRound : replay.run->recordOf(battleId);
}
