// The ladder of the cast, with the account on it if it has a first rank. A win swaps two places.
#include "net/records/arena.h"

#include "battle/run/SceneType.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/runs.h"
#include "practice/sampleTables.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/arenaRules.h"

namespace {

constexpr int arenaScene = 14001, arenaFight = 7; // the result's fight type
constexpr int targetsShown = 4, ranksListed = 5, recordsKept = 30;
constexpr int restSeconds = 60, rewardHour = 21;
constexpr int pointsForAWin = 50, goldForAWin = 2000;
constexpr int firstGiftPack = 7539, lastGiftPack = 7552, firstPlayersPack = 7545;
constexpr int ironOre = 3001, silkThread = 3002, pointsAsGoods = 534;

struct Arena {
    int firstRank = 0;
    List<int> ladder; // players' ids from the top; empty while it stands as at first
    int rival = 0;    // of the challenge that was granted last, until it has ended
    int price = 0;    // in diamonds
    int restsUntil = 0, restAsTold = 0;
    int timesSupported = 0;
    List<int> supported; // an id for each support that the account has given
    List<SCMD5104Node> records;
};
BOOST_DESCRIBE_STRUCT(Arena, (),
                      (firstRank, ladder, rival, price, restsUntil, restAsTold, timesSupported, supported, records))

struct Group {
    SCMD5103Node entry;
    int score = 0;
};

int ownId(Session& session) {
    return session.state()["userId"].toInt();
}

int ownServer(Session& session) {
    return static_cast<int>(session.realm());
}

List<int> ladderOf(Session& session) {
    const Kept<Arena> arena(session, "arena");
    if (!arena.ladder.empty())
        return arena.ladder;
    List<int> ladder;
    for (const cast::Player& player : cast::players())
        ladder.push_back(player.id);
    if (arena.firstRank > 0)
        ladder.insert(ladder.begin() + arena.firstRank - 1, ownId(session));
    return ladder;
}

int rankOf(Session& session, int id) {
    const List<int> ladder = ladderOf(session);
    const auto place = std::ranges::find(ladder, id);
    return place == ladder.end() ? 0 : static_cast<int>(place - ladder.begin()) + 1;
}

int serverOf(Session& session, int id) {
    const cast::Player* player = cast::find(id);
    return player ? player->server : ownServer(session);
}

SCMD5102Node entryOf(Session& session, int id) {
    const Kept<Arena> arena(session, "arena");
    const int rank = rankOf(session, id);
    if (const cast::Player* player = cast::find(id)) {
        const int supports = player->level / 3 + static_cast<int>(std::ranges::count(arena.supported, id));
        const int power = heroes::lineUpOf(*player).fightPoint();
        return {rank, id, player->name, player->team.front().cfgId, power, player->level, player->server, supports};
    }
    const int power = heroes::lineUpOf(session).fightPoint();
    const Value& role = session.state()["role"];
    const std::string name = role["a_userName"].toText();
    const int hero = role["g_creatCfg"].toInt(), level = role["c_level"].toInt();
    return {rank, id, name, hero, power, level, ownServer(session), arena.timesSupported};
}

bool holds(const SCMD5103Node& group, int server) {
    return std::ranges::count(group.b_serverList, Int16(server), &SCMD5103NodeServerItem::a_serverID) > 0;
}

int scoreOf(int rank) {
    const auto& rows = sampleTables::kept<ArenaRankPointCfg>("LoadJIT/arena_rank_point.xml");
    return std::ranges::find_if(rows, [rank](const ArenaRankPointCfg& row) { return row.inRange(rank); })->point;
}

// By the score of their players' ranks.
List<SCMD5103Node> groupsOf(Session& session) {
    std::vector<Group> groups{{{0, {{2001}}, {}}}, {{0, {{4}}, {}}}, {{0, {{5}}, {}}}};
    for (int rank = 1; const int id : ladderOf(session)) {
        for (Group& group : groups)
            if (holds(group.entry, serverOf(session, id))) {
                group.score += scoreOf(rank);
                if (std::ssize(group.entry.c_rankList) < ranksListed)
                    group.entry.c_rankList.push_back({rank});
            }
        ++rank;
    }
    std::ranges::stable_sort(groups, std::greater{}, &Group::score);
    List<SCMD5103Node> ranking;
    for (Group& group : groups) {
        group.entry.a_rank = static_cast<int>(ranking.size()) + 1;
        ranking.push_back(group.entry);
    }
    return ranking;
}

SCMD5103Node ownGroup(Session& session) {
    const List<SCMD5103Node> groups = groupsOf(session);
    return *std::ranges::find_if(groups, [&](const SCMD5103Node& group) { return holds(group, ownServer(session)); });
}

// The client prices the rest by its length when told, less the second that has begun.
int tellOfRest(Arena& arena) {
    arena.restAsTold = std::max(0, arena.restsUntil - worldClock::now() - 1);
    return arena.restsUntil;
}

void restUntil(Session& session, Arena& arena, int moment) {
    arena.restsUntil = moment;
    session.send(5107, SCMD5107{ArenaManager::UPDATE_TYPE_CHALLENGE_CD, tellOfRest(arena)});
}

void tellStanding(Session& session) {
    const int rank = rankOf(session, ownId(session)), supportsGiven = daily::count(session, "arenaSupports");
    const SCMD5103Node group = ownGroup(session);
    Kept<Arena> arena(session, "arena");
    session.send(5100,
                 SCMD5100{rank, group.a_rank.value, worldClock::todayAt(rewardHour), tellOfRest(arena), supportsGiven,
                          arena.timesSupported, worldClock::todayAt(0) - worldClock::day, group.b_serverList});
}

fight::RunPlan planChallenge(Session& session, const CopyVo& copy) {
    fight::RunPlan plan = runs::usualPlan(session, copy);
    if (const cast::Player* rival = cast::find(Kept<Arena>(session, "arena").rival))
        plan.opponents = {fight::partyOf(*rival)};
    return plan;
}

bool admit(Session& session, const CopyVo&) {
    return purse::pay(session, Currency::diamonds, Kept<Arena>(session, "arena").price);
}

void rest(Session& session) {
    Kept<Arena> arena(session, "arena");
    restUntil(session, arena, worldClock::now() + restSeconds);
}

void climb(Session& session, int from, int to) {
    List<int> ladder = ladderOf(session);
    std::swap(ladder[from - 1], ladder[to - 1]);
    Kept<Arena> arena(session, "arena");
    arena.ladder = ladder;
    arena.writeNow();
    session.send(5107, SCMD5107{ArenaManager::UPDATE_TYPE_PERSON_RANK, to});
    session.send(5107, SCMD5107{ArenaManager::UPDATE_TYPE_SERVER_RANK, ownGroup(session).a_rank});
}

void payForWin(Session& session, Result& result) {
    const int timesSupported = Kept<Arena>(session, "arena").timesSupported;
    const int bonus = timesSupported / sampleTables::systemValue(arenaRules::supportLimitValue);
    result.rewards = {{AwardType::gold, 0, goldForAWin}, {AwardType::arenaPoints, 0, pointsForAWin + bonus}};
    result.shownOnly = {{AwardType::item, pointsAsGoods, pointsForAWin + bonus}};
}

void endChallenge(Session& session, const fight::Run&, Result& result) {
    const SCMD5102Node me = entryOf(session, ownId(session));
    const SCMD5102Node rival = entryOf(session, Kept<Arena>(session, "arena").rival);
    if (result.won && rival.a_rank.value > 0 && rival.a_rank.value < me.a_rank.value)
        climb(session, me.a_rank.value, rival.a_rank.value);
    if (result.won)
        payForWin(session, result);

    Kept<Arena> arena(session, "arena");
    arena.rival = 0;
    if (std::ssize(arena.records) == recordsKept)
        arena.records.erase(arena.records.begin());
    arena.records.push_back({me.b_playerID, me.c_playerName, me.g_serverID, rival.b_playerID, rival.c_playerName,
                             rival.g_serverID, result.won, worldClock::now()});
    session.send(5104, SCMD5104{SCMD5104::ADDED, {arena.records.back()}});
}

constexpr runs::Kind::Rules challenges{
    .plan = planChallenge, .admit = admit, .decided = endChallenge, .rest = rest, .fightType = arenaFight};
const runs::Kind duel(SceneType::ARENA, challenges);
const OnNewDay renew(tellStanding);

const Rule askStanding(5100, [](Session& session, const Request&) { tellStanding(session); });

// The four ranks above; near the top, the next ones below fill the row.
const Rule askTargets(5101, [](Session& session, const Request&) {
    const List<int> ladder = ladderOf(session);
    const int myRank = rankOf(session, ownId(session));
    SCMD5101 targets;
    for (int rank = std::max(1, myRank - targetsShown); myRank > 0 && std::ssize(targets.a_infoList) < targetsShown;
         ++rank)
        if (rank != myRank) {
            const SCMD5102Node player = entryOf(session, ladder[rank - 1]);
            targets.a_infoList.push_back({rank, player.b_playerID, player.c_playerName, player.d_ylCfgID,
                                          player.e_battlePoint, player.f_level, player.g_serverID});
        }
    session.send(5101, targets);
});

const Rule askLadder(5102, [](Session& session, const Request&) {
    SCMD5102 ranking;
    for (const int id : ladderOf(session))
        ranking.a_infoList.push_back(entryOf(session, id));
    session.send(5102, ranking);
});

const Rule askGroups(5103, [](Session& session, const Request&) { session.send(5103, SCMD5103{groupsOf(session)}); });

const Rule askRecords(5104, [](Session& session, const Request&) {
    session.send(5104, SCMD5104{0, Kept<Arena>(session, "arena").records});
});

const Rule challenge(5105, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD5105>();
    const List<int> ladder = ladderOf(session);
    const int myRank = rankOf(session, ownId(session)), rank = wish.a_rank.value;
    if (myRank == 0 || rank == myRank || rank < 1 || rank > std::ssize(ladder))
        return session.refuse("You can't challenge that rank.");

    Kept<Arena> arena(session, "arena");
    const bool isPaid = wish.b_isUseDiamond.value == 1;
    if (!isPaid && arena.restsUntil > worldClock::now() + 1)
        return session.refuse("Your team is still resting.");
    const int basePrice = sampleTables::systemValue(arenaRules::challengePriceValue);
    const int price = isPaid ? arenaRules::challengePrice(basePrice, myRank, rank) : 0;
    if (!purse::holdsOrRefuses(session, Currency::diamonds, price))
        return;
    arena.rival = ladder[rank - 1];
    arena.price = price;
    runs::grant(session, arenaScene);
    session.send(5105, SCMD5105{arenaScene});
});

const Rule support(5106, [](Session& session, const Request& request) {
    const cast::Player* player = cast::find(request.as<CCMD5106>().a_playerID.value);
    if (!player || rankOf(session, ownId(session)) > 0)
        return session.refuse("You can't support that player.");
    if (!daily::use(session, "arenaSupports", sampleTables::systemValue(arenaRules::supportLimitValue)))
        return session.refuse("You have no supports left today.");
    Kept<Arena> arena(session, "arena");
    arena.supported.push_back(player->id);
    arena.writeNow();
    rewards::give(session, {{AwardType::item, ironOre, 3}, {AwardType::item, silkThread, 2}});
    const SCMD5102Node entry = entryOf(session, player->id);
    session.send(5106, SCMD5106{entry.b_playerID,
                                entry.g_serverID,
                                entry.h_been_supported_nums,
                                daily::count(session, "arenaSupports"),
                                {{ironOre, 3}, {silkThread, 2}}});
});

const Rule endRest(5108, [](Session& session, const Request&) {
    Kept<Arena> arena(session, "arena");
    const int price =
        arenaRules::clearingPrice(sampleTables::systemValue(arenaRules::minutePriceValue), arena.restAsTold);
    if (arena.restsUntil <= worldClock::now() || purse::pay(session, Currency::diamonds, price))
        restUntil(session, arena, 0);
});

// A pack for a better rank has a lower id, and holds more.
const Rule tellContents(1298, [](Session& session, const Request& request) {
    const auto asked = request.as<CCMD1298>();
    const int pack = asked.a_id.value;
    if (pack < firstGiftPack || pack > lastGiftPack)
        return;
    const int size = (pack < firstPlayersPack ? firstPlayersPack : lastGiftPack + 1) - pack;
    const Rewards contents{
        {AwardType::arenaPoints, 0, 50 * size}, {AwardType::gold, 0, 5000 * size}, {AwardType::crystals, 0, 20 * size}};
    session.send(1298, SCMD1298{contents, asked.b_type, asked.a_id});
    session.skipAnswers();
});

} // namespace
