// The team battles. The partner's heroes stand in the place of the mates, and so do the second rival's. A captain who
// comes alone meets both rivals in turn.
#include "net/records/teamBattles.h"

#include "net/records/guildBattle.h"
#include "net/records/ranks.h"
#include "practice/cast.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/activities.h"
#include "practice/rules/daily.h"
#include "practice/rules/guilds.h"
#include "practice/rules/rooms.h"
#include "practice/rules/runs.h"
#include "practice/rules/worldChat.h"
#include "practice/sampleTables.h"
#include "pvp/team/teamRows.h"
#include "tips/awards/awardRules.h"

#include <algorithm>

namespace {

// A room holds the captain and perhaps a partner. startMatching sets a short delay before
// rooms::sendIn, and the rules in matches plan the fight, count it and score it. The points won
// are kept in Medal, and from there they strengthen the party in later fights and set the place in
// the ranking.
constexpr int activity = 111, copyType = 19, scene = 19001, fightType = 14, scoreItem = 30000;
// These are keys of system values, not the amounts themselves.
constexpr int countdownValue = 223, fightsADayValue = 224;
constexpr int secondsToMatch = 4, pointsForAWin = 120, pointsForALoss = 30, goldForAWin = 5000;
constexpr std::string_view fightsToday = "teamBattles";

struct Medal {
    int points = 0;
};
BOOST_DESCRIBE_STRUCT(Medal, (), (points))

int pointsOf(Session& session, int id) {
    // A computer player's points follow from the level: level 30 gives 30 * 30 * 2 = 1800. Any id
    // outside the cast gets the points of the session's own player.
    const cast::Player* other = cast::find(id);
    return other ? other->level * other->level * 2 : Kept<Medal>(session, "teamBattles").points;
}

SCMD5503Info seatOf(Session& session, int id) {
    const rooms::Player player = rooms::player(session, id);
    SCMD5503Info seat{id, player.name, player.head, player.power, player.level, pointsOf(session, id), {}};
    // An id outside the cast is taken for the session's own player, as in pointsOf.
    const heroes::LineUp lineUp = cast::find(id) ? heroes::lineUpOf(*cast::find(id)) : heroes::lineUpOf(session);
    for (const heroes::Hero& hero : lineUp.team)
        seat.g_merList.push_back({hero.base.b_mercCfgId.value, hero.base.c_lv.value});
    return seat;
}

void tellRoom(Session& session, const rooms::Room& room) {
    SCMD5503 record{room.id, {}};
    for (const int id : room.players)
        record.b_playerList.push_back(seatOf(session, id));
    session.send(5503, record);
}

// Declared ahead because pairs needs its address, while its body needs pairs.
void startMatching(Session& session);

void tellMatch(Session& session) {
    session.send(5507, SCMD5507{});
    session.send(1148, SCMD1148{scene, ""});
}

const rooms::Kind pairs{
    .firstId = 5101,
    .invitationType = worldChat::teamBattleInvitation,
    .countdownValue = countdownValue,
    .captainsFights = 2,
    .tellRoom = tellRoom,
    .tellReady = [](Session& session, const rooms::Room& room) { session.send(5510, SCMD5510{room.id}); },
    .tellGone = [](Session& session, int roomId) { session.send(5508, SCMD5508{roomId}); },
    .start = startMatching,
    .scene = scene,
    .tellFight = tellMatch,
};

// Sends the refusal itself, so callers just stop. With a limit of 3, counts of 0 to 2 pass.
bool mayFightOrRefuses(Session& session) {
    const bool isOpen = activities::isOpen(session, activity);
    if (isOpen && daily::count(session, fightsToday) < sampleTables::systemValue(fightsADayValue))
        return true;
    session.refuse(isOpen ? "You have fought all of today's team battles." : "Team battles are closed just now.");
    return false;
}

void startMatching(Session& session) {
    // The room is checked first, so a player without one gets a single refusal. The other checks
    // are repeated because the activity may have closed, or the day's fights run out, since the
    // room was made.
    const rooms::Room* room = rooms::ownOrRefuse(session, pairs);
    if (!room || !mayFightOrRefuses(session))
        return;
    session.send(5513, SCMD5513{room->id});
    rooms::later(session, pairs, secondsToMatch, rooms::sendIn);
}

void tellFights(Session& session) {
    session.send(5511, SCMD5511{daily::count(session, fightsToday)});
}

fight::Party withMedal(fight::Party party, int points) {
    XunZhangVo reached;
    // The loop does not stop at the first match but keeps the last tier reached, so the rows must
    // rise by integration. If tiers 1, 2 and 3 began at 0, 100 and 300 points, 150 points would
    // reach tier 2 and scale the party to 102 per cent.
    for (const XunZhangVo& tier : sampleTables::kept<XunZhangVo>("LoadJIT/pvpTeam_XunZhang.xml"))
        if (tier.integration <= points)
            reached = tier;
    return fight::scaled(std::move(party), 100 + reached.id); // one per cent a tier
}

// The id must belong to the cast, since the lookup is dereferenced unchecked.
fight::Party partyOf(Session& session, int castId) {
    return withMedal(fight::partyOf(*cast::find(castId)), pointsOf(session, castId));
}

// The rivals are the two nearest in power, of those not in the room.
fight::RunPlan planMatch(Session& session, const CopyVo& copy) {
    // A partner of 0 means that the captain is alone.
    const int me = guilds::playerId(session), partner = rooms::partner(session, pairs);
    const int power = rooms::player(session, me).power;
    std::vector<rooms::Player> rivals;
    for (const cast::Player& other : cast::players())
        if (other.id != partner)
            rivals.push_back(rooms::player(session, other.id));
    // Sorts by distance from the player's power; equals keep the cast's order. At a power of 1000,
    // rivals of 900, 1150 and 1300 leave 1150 and 900 in front.
    std::ranges::stable_sort(rivals, {}, [power](const rooms::Player& one) { return std::abs(one.power - power); });
    // The cast must offer at least two players besides the partner, as resize would fill a gap
    // with blank ones.
    rivals.resize(2);
    // Puts the weaker rival first, which is the order in which a lone captain meets them.
    std::ranges::stable_sort(rivals, {}, &rooms::Player::power);

    fight::RunPlan plan = runs::usualPlan(session, copy);
    // The medal is applied before the partner joins, so that each party is scaled by its own
    // points alone.
    plan.party = withMedal(plan.party, pointsOf(session, me));
    for (const rooms::Player& rival : rivals)
        plan.opponents.push_back(partyOf(session, rival.id));
    if (partner != 0) {
        plan.party = fight::withPartner(plan.party, partyOf(session, partner));
        // Both opponents are in the list by now; a later push_back could leave these references
        // dangling.
        fight::Party &first = plan.opponents.front(), &second = plan.opponents.back();
        first.mates = std::move(second.team);
        first.matesAccount = second.account;
        first.matesName = std::move(second.name);
        // The second rival's heroes now stand as the first one's mates, so the emptied entry goes
        // and a single fight is left.
        plan.opponents.pop_back();
    }
    return plan;
}

// The fight is used up on admission, whatever its outcome. It always admits, as mayFightOrRefuses
// has been asked before the delay.
bool countFight(Session& session, const CopyVo&) {
    daily::add(session, fightsToday);
    tellFights(session);
    return true;
}

int scoreOf(bool won) {
    return won ? pointsForAWin : pointsForALoss;
}

void score(Session& session, const fight::Run&, Result& result) {
    {
        // The block ends this Kept before pointsOf opens another under the same name, so that the
        // totals sent below include this fight.
        Kept<Medal> medal(session, "teamBattles");
        medal.points += scoreOf(result.won);
    }
    // For a lone captain front and back are the same player, so both totals are equal. Without a
    // room nothing is sent.
    if (const rooms::Room* room = rooms::own(session, pairs))
        session.send(5514, SCMD5514{pointsOf(session, room->players.front()), pointsOf(session, room->players.back())});
    result.rewards = {{AwardType::gold, 0, result.won ? goldForAWin : 0}};
    // Only shown, because the points have already been added to the medal above.
    result.shownOnly = {{AwardType::item, scoreItem, scoreOf(result.won)}};
    result.besides = "+" + std::to_string(scoreOf(result.won)) + " medal points";
}

constexpr runs::Kind::Rules matches{.plan = planMatch, .admit = countFight, .decided = score, .fightType = fightType};
const runs::Kind match(copyType, matches);

// Results of every fight type arrive here, so others must be passed over before the room's count
// is touched.
const OnResultClosed afterTheMatch([](Session& session, const Result& result) {
    if (result.fightType == fightType)
        rooms::countFight(session, pairs);
});

const Rule create(5501, [](Session& session, const Request&) {
    if (mayFightOrRefuses(session))
        rooms::create(session, pairs);
});

// Leaving is not tied to opening hours or the day's limit, unlike creating and joining.
const Rule leave(5502, [](Session& session, const Request&) { rooms::leave(session, pairs); });

const Rule join(5503, [](Session& session, const Request& request) {
    if (mayFightOrRefuses(session))
        rooms::join(session, pairs, request.as<CCMD5503>().a_roomId);
});

const Rule removePartner(5504, [](Session& session, const Request&) {
    // A result of 0 means that nobody was removed, and then nothing is sent.
    if (const int removed = rooms::removePartner(session, pairs)) {
        session.send(5504, SCMD5504{removed});
        session.send(5502, SCMD5502{removed});
    }
});

const Rule invite(5505, [](Session& session, const Request& request) {
    const auto invitation = request.as<CCMD5505>();
    rooms::invite(session, pairs, invitation.a_type.value, invitation.b_contentStr);
});

const Rule listRooms(5506, [](Session& session, const Request&) {
    SCMD5506 record;
    for (const rooms::Room& room : rooms::list(session, pairs)) {
        // The first player of a room is its captain, who stands for the whole room in the list.
        const rooms::Player captain = rooms::player(session, room.players.front());
        record.a_roomList.push_back({room.id, static_cast<int>(room.players.size()), captain.id, captain.name,
                                     captain.head, captain.power, captain.level});
    }
    session.send(5506, record);
});

// The same function as the start of pairs, so both ways into matching pass the same checks.
const Rule findMatch(5507, [](Session& session, const Request&) { startMatching(session); });
const Rule getReady(5510, [](Session& session, const Request&) { rooms::getReady(session, pairs); });
const Rule askFights(5511, [](Session& session, const Request&) { tellFights(session); });

const Rule cancelMatching(5512, [](Session& session, const Request&) {
    rooms::callOff(session, pairs);
    session.send(5512, SCMD5512{});
});

// The player's own row follows the list once more.
const Rule askRanking(1311, [](Session& session, const Request& request) {
    // Other ranking types get no answer from this rule.
    if (request.as<CCMD1311>().a_type.value != SCMD1311::medalType)
        return;
    const auto rowOf = [&session](int id, int server) {
        const rooms::Player player = rooms::player(session, id);
        return SCMD1306Node{0, id, player.name, "", player.level, player.head, server, pointsOf(session, id)};
    };
    const int me = guilds::playerId(session);
    // The own row goes in first. As the sort is stable, the player stands above computer players
    // with equal points: 1800 of one's own beats a level 30 rival's 1800.
    List<SCMD1306Node> rows{rowOf(me, static_cast<int>(session.realm()))};
    for (const cast::Player& other : cast::players())
        rows.push_back(rowOf(other.id, other.server));
    std::ranges::stable_sort(rows, std::greater{}, [](const SCMD1306Node& row) { return row.h_specialVal.value; });
    // Equal points do not share a place; the numbers run on from 1.
    for (int place = 0; SCMD1306Node & row : rows)
        row.a_rank = ++place;
    // Copied after the numbering, so that the repeated row carries its place. The search cannot
    // fail, since the own row is in the list from the start.
    const SCMD1306Node own = *std::ranges::find(rows, me, [](const SCMD1306Node& row) { return row.b_userId.value; });
    rows.push_back(own);
    session.send(1311, SCMD1311{SCMD1311::medalType, 0, rows});
});

} // namespace
