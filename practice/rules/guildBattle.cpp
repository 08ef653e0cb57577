// The guild battle. Its round starts when a guild's member enters the hall, and a minute after the end the next one for
// whoever has stayed. Meanwhile the cast fights on its own, and the player is sent one rival after the other.
#include "net/records/guildBattle.h"

#include "battle/run/SceneType.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/activities.h"
#include "practice/rules/guilds.h"
#include "practice/rules/runs.h"

#include <algorithm>

namespace {

// Runs the battle as a clock over two records: the kept `Round` with its times, fighters and
// outcomes, and the `Hall` in memory, which tells where the player is. Each tick calls `goOn`,
// which starts rounds, lets the cast fight and sends the player rivals. The player's own fight
// passes through `admit`, `plan` and `decided`, and every result, his or the cast's, ends in
// `settle`, which updates the round and pushes the rankings. An `end` of 0 means that no round is
// running or due and that entering the hall must start one.
constexpr int activityId = 31, battleGround = 3100, guildFight = 6;
// A round begun at 1000 prepares until 1015, is fought until 1195 and can be followed by another
// from 1255.
constexpr int preparation = 15, fighting = 3 * worldClock::minute, rest = worldClock::minute; // seconds, as the next
constexpr int waitForRival = 5, boutInterval = 4;
constexpr int fullLives = 3, onlyWatching = -1, pointsPerWin = 10, guildPointsPerWin = 50, goldPerWin = 1000;
constexpr std::size_t nearestRivals = 3, outcomesKept = 20;
constexpr Millis tickInterval = 1000;

// `muster` fills the first five fields by position, so their order matters; points and lives then
// start at their defaults.
struct Fighter {
    int id = 0, guild = 0, level = 0;
    std::string name, guildName;
    int points = 0, lives = fullLives;
};
BOOST_DESCRIBE_STRUCT(Fighter, (), (id, guild, level, name, guildName, points, lives))

struct Round {
    // The pointer goes into `fighters` and names somebody else, or nothing, once that list is
    // sorted or replaced.
    Fighter* find(int id) {
        const auto found = std::ranges::find(fighters, id, &Fighter::id);
        return found == fighters.end() ? nullptr : &*found;
    }

    // `timeOf` reads these two from the saved state by name, so renaming them here means renaming
    // them there.
    int begin = 0, end = 0; // of the fighting; 0 while the battle waits for its next round
    // Id of the rival last sent to the player, 0 when there is none. `admit` and `plan` depend on
    // it.
    int rival = 0;
    List<Fighter> fighters;  // best first; they stay until the next round
    List<SCMD1147> outcomes; // newest first
};
BOOST_DESCRIBE_STRUCT(Round, (), (begin, end, rival, fighters, outcomes))

struct Hall {
    bool hasPlayer = false, playerFights = false;
    // Start of the player's present wait for a rival, and time of the cast's last bout.
    int waitingSince = 0, lastBout = 0;
    int lastFought = 0;  // the player, who is then told how the round has ended
    int clockNumber = 0; // only the newest clock goes on ticking
};

// Takes every member of every guild, with fresh lives and no points. Levels are read now and stay
// fixed for the round.
List<Fighter> muster(Session& session) {
    List<Fighter> fighters;
    for (const guilds::Guild& guild : guilds::all(session))
        for (const guilds::Member& member : guild.members) {
            const SCMD1301Node standing = guilds::standingOf(session, member.id);
            fighters.push_back({member.id, guild.id, standing.c_lev.value, standing.e_name, guild.name});
        }
    return fighters;
}

// Before the first round, all who will take part.
List<Fighter> fightersOf(Session& session) {
    const Kept<Round> round(session, "guildBattle");
    return round.fighters.empty() ? muster(session) : round.fighters;
}

// Builds the guild ranking from the single fighters: their points are added up, and `d_res` counts
// those who still have lives.
void pushGuilds(Session& session) {
    SCMD1142 ranking;
    for (const Fighter& fighter : fightersOf(session)) {
        auto guild = std::ranges::find(ranking.c_list, Int16(fighter.guild), &SCMD1142Info::a_id);
        if (guild == ranking.c_list.end())
            guild = ranking.c_list.insert(guild, {fighter.guild, fighter.guildName});
        guild->c_point += fighter.points;
        guild->d_res.value += fighter.lives > 0;
        if (fighter.id == guilds::playerId(session))
            ranking.a_my_guild_id = fighter.guild;
    }
    std::ranges::stable_sort(ranking.c_list, std::greater(), &SCMD1142Info::c_point);
    const auto own = std::ranges::find(ranking.c_list, ranking.a_my_guild_id, &SCMD1142Info::a_id);
    // Ranks start at 1, so index 2 becomes rank 3; 0 says that the player's guild is not in the
    // list.
    ranking.b_my_rank = own == ranking.c_list.end() ? 0 : static_cast<int>(own - ranking.c_list.begin()) + 1;
    session.send(1142, ranking);
}

// Relies on the order that `settle` leaves, best first: the player's rank is the length of the
// list right after he has been added.
void pushPlayers(Session& session) {
    SCMD1143 ranking;
    for (const Fighter& fighter : fightersOf(session)) {
        ranking.b_list.push_back({fighter.id, fighter.name, fighter.points, fighter.guildName, fighter.lives});
        if (fighter.id == guilds::playerId(session))
            ranking.a_my_rank = static_cast<int>(ranking.b_list.size());
    }
    session.send(1143, ranking);
}

void pushLives(Session& session) {
    const List<Fighter> fighters = fightersOf(session);
    const auto player = std::ranges::find(fighters, guilds::playerId(session), &Fighter::id);
    // Somebody without lives and somebody who is not in the battle get the same answer,
    // `onlyWatching`.
    session.send(1144, SCMD1144{player == fighters.end() || player->lives == 0 ? onlyWatching : player->lives});
}

void pushOutcomes(Session& session) {
    const Kept<Round> round(session, "guildBattle");
    session.send(1146, SCMD1146{round.outcomes});
}

// Books one fighter's result; a duel with the player needs two calls, one for each side.
void settle(Session& session, int fighterId, bool won) {
    Kept<Round> round(session, "guildBattle");
    Fighter* found = round.find(fighterId);
    if (!found) // another round has begun since
        return;
    Fighter& fighter = *found;
    fighter.points += won ? pointsPerWin : 0;
    // Takes off 1 or 0, so lives never fall below 0: a defeat with one life left gives 0, and
    // another changes nothing.
    fighter.lives -= !won && fighter.lives > 0;
    // Made before the sort, after which `fighter` may refer to somebody else's place in the list.
    const SCMD1147 outcome{fighter.name, fighter.guildName, won ? SCMD1147::WON : 0};
    round.outcomes.insert(round.outcomes.begin(), outcome);
    round.outcomes.resize(std::min(round.outcomes.size(), outcomesKept));
    // Fighters with equal points keep their order, so nobody overtakes by drawing level.
    std::ranges::stable_sort(round.fighters, std::greater(), &Fighter::points);
    // Written before the pushes, because both rankings read the record afresh through
    // `fightersOf`.
    round.writeNow();
    session.send(1147, outcome);
    pushGuilds(session);
    pushPlayers(session);
}

void letOneOfTheCastFight(Session& session) {
    List<Fighter> able = fightersOf(session);
    // The player is left out, as his results come only from his own fights.
    std::erase_if(able, [&](const Fighter& each) { return each.lives == 0 || each.id == guilds::playerId(session); });
    if (able.empty())
        return;
    Dice dice = Dice::of(session);
    const Fighter& fighter = dice.pick(able);
    // The chance grows with the level: at level 60 it is 30 + 60 / 3 = 50 percent. There is no
    // opponent; only this fighter's points or lives change.
    settle(session, fighter.id, dice.percent(30 + fighter.level / 3));
}

// One of those from other guilds who are nearest to the player's level.
void sendRival(Session& session) {
    Kept<Round> round(session, "guildBattle");
    const Fighter* player = round.find(guilds::playerId(session));
    if (!player || player->lives == 0)
        return;
    // A copy, because sorting or thinning out the round's own list would lose the ranking and move
    // the entry that `player` points to.
    List<Fighter> rivals = round.fighters;
    std::erase_if(rivals, [&](const Fighter& each) { return each.guild == player->guild || each.lives == 0; });
    if (rivals.empty())
        return;
    // For a player of level 50, rivals of 48, 53, 60 and 70 are 2, 3, 10 and 20 away, so the first
    // three go into the draw.
    std::ranges::stable_sort(rivals, {}, [&](const Fighter& each) { return std::abs(each.level - player->level); });
    rivals.resize(std::min(rivals.size(), nearestRivals));
    const Fighter& rival = Dice::of(session).pick(rivals);
    round.rival = rival.id;
    runs::grant(session, battleGround);
    session.send(1148, SCMD1148{battleGround, rival.name});
}

int timeOf(Session& session, std::string_view moment) {
    return session.state()["guildBattle"][moment].toInt();
}

bool hasFighterInTheHall(Session& session) {
    return session.inMemory<Hall>().hasPlayer && guilds::own(session);
}

void startRound(Session& session) {
    Kept<Round> round(session, "guildBattle");
    // The fighting starts only after the preparation; bouts and rivals are both timed from `begin`
    // at the earliest.
    round.begin = worldClock::now() + preparation;
    round.end = round.begin + fighting;
    round.fighters = muster(session);
    round.outcomes.clear();
    round.rival = 0;
    round.writeNow();
    activities::set(session, {.a_id = activityId, .b_endTime = round.end, .e_prepareTime = round.begin});
}

void waitForTheNextRound(Session& session) {
    Kept<Round> round(session, "guildBattle");
    // Only the times are cleared. Fighters and outcomes stay, so the last rankings can still be
    // asked for.
    round.begin = round.end = 0;
    activities::restore(session, activityId);
}

// False when the next round has to wait for a fighter.
bool goOn(Session& session) {
    Hall& hall = session.inMemory<Hall>();
    const int now = worldClock::now();
    // Renewed on each tick while he fights, so the rest is counted from the end of his fight if
    // that outlasts the round: with an end of 1195 and a fight until 1220, the next round comes at
    // 1280.
    if (hall.playerFights)
        hall.lastFought = now;
    if (now >= std::max(timeOf(session, "end"), hall.lastFought) + rest) {
        if (!hasFighterInTheHall(session)) {
            waitForTheNextRound(session);
            return false;
        }
        startRound(session);
        pushLives(session);
        pushOutcomes(session); // the last round's rankings may still be on show: the first bout replaces them
    }
    // Read again, since a round started just above has moved both times.
    const int begin = timeOf(session, "begin"), end = timeOf(session, "end");
    if (now < end && now >= std::max(begin, hall.lastBout) + boutInterval) {
        hall.lastBout = now;
        letOneOfTheCastFight(session);
    }
    if (now < end && hall.hasPlayer && !hall.playerFights && now >= std::max(begin, hall.waitingSince) + waitForRival) {
        // The wait starts over even if he ignores this rival, so another one replaces it five
        // seconds later.
        hall.waitingSince = now;
        sendRival(session);
    }
    return true;
}

// Schedules a single call that renews itself. The chain ends when `goOn` says so or when a newer
// clock has taken over the number.
void tick(Session& session, int clockNumber) {
    session.later(tickInterval, {nullptr, [&session, clockNumber] {
                                     if (clockNumber == session.inMemory<Hall>().clockNumber && goOn(session))
                                         tick(session, clockNumber);
                                 }});
}

// Raising the number first silences any clock still under way, so two never run side by side.
void startClock(Session& session) {
    tick(session, ++session.inMemory<Hall>().clockNumber);
}

// Every new link asks for the membership; the clock of the last one has ended with it.
const Rule resume(1100, [](Session& session, const Request&) {
    // An `end` that passed long ago is fine: the first tick either starts a new round or clears
    // the times.
    if (timeOf(session, "end") != 0)
        startClock(session);
});

// Whoever left the game in the hall begins elsewhere.
const OnLoggedIn beginElsewhere([](Session& session) {
    Hall& hall = session.inMemory<Hall>();
    hall.hasPlayer = hall.playerFights = false;
});

const Rule comeOrGo(1140, [](Session& session, const Request& request) {
    Hall& hall = session.inMemory<Hall>();
    hall.hasPlayer = request.as<Int8>().value == HallState::entered;
    hall.playerFights = false; // he may have walked out of his last fight
    hall.waitingSince = worldClock::now();
    // Only a battle that waits needs starting; if a round is running or resting, its clock already
    // goes and will notice him.
    if (timeOf(session, "end") == 0 && hasFighterInTheHall(session)) {
        startRound(session);
        startClock(session);
    }
});

const Rule leaveFight(1141, [](Session& session, const Request&) {
    Hall& hall = session.inMemory<Hall>();
    hall.playerFights = false;
    // The wait for the next rival counts from his return, not from before the fight.
    hall.waitingSince = worldClock::now();
});

const Rule askGuilds(1142, [](Session& session, const Request&) { pushGuilds(session); });
const Rule askPlayers(1143, [](Session& session, const Request&) { pushPlayers(session); });
const Rule askLives(1144, [](Session& session, const Request&) { pushLives(session); });

const Rule askParticipants(1145, [](Session& session, const Request&) {
    session.send(1145, SCMD1145{static_cast<int>(fightersOf(session).size())});
});

const Rule askOutcomes(1146, [](Session& session, const Request&) { pushOutcomes(session); });

// Turns the usual plan into a duel against the rival. If the cast has nobody of that id, its last
// player stands in, so there is always the one opponent that `decided` reads.
fight::RunPlan plan(Session& session, const CopyVo& copy) {
    fight::RunPlan duel = runs::usualPlan(session, copy);
    const cast::Player* rival = cast::find(Kept<Round>(session, "guildBattle").rival);
    duel.opponents = {fight::partyOf(rival ? *rival : cast::players().back())};
    return duel;
}

// The round may have ended since the rival was sent.
bool admit(Session& session, const CopyVo&) {
    const bool hasRival = Kept<Round>(session, "guildBattle").rival != 0;
    // While this is set, `goOn` sends no further rival and holds back the next round.
    session.inMemory<Hall>().playerFights = hasRival;
    if (!hasRival)
        session.refuse("No rival is waiting for you.");
    return hasRival;
}

void decided(Session& session, const fight::Run& run, Result& result) {
    {
        Kept<Round> round(session, "guildBattle");
        // Cleared so that the same rival cannot be admitted twice. The block ends this `Kept`
        // before `settle` opens its own on the same record.
        round.rival = 0;
    }
    // The id comes from the plan of the fight, not from the round, whose rival has just been
    // cleared.
    settle(session, run.plan.opponents.front().account, !result.won);
    settle(session, guilds::playerId(session), result.won);
    pushLives(session);
    if (result.won)
        result.rewards = {{AwardType::guildBattlePoints, 0, guildPointsPerWin}, {AwardType::gold, 0, goldPerWin}};
}

const runs::Kind battle(SceneType::GUILD_BATTLE,
                        {.plan = plan, .admit = admit, .decided = decided, .fightType = guildFight});

} // namespace
