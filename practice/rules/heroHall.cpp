// The hero hall, alone and in a room.
#include "net/records/heroHall.h"

#include "battle/run/SceneType.h"
#include "net/records/guildBattle.h"
#include "practice/cast.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/levels.h"
#include "practice/rules/rooms.h"
#include "practice/rules/runs.h"
#include "practice/rules/worldChat.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"
#include "tips/awards/awardRules.h"
#include "towers/hall/hallRows.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

using sampleTables::systemValue;

// Single runs and team runs differ in how they are entered, but share one scene and one set of run
// rules. `enterAlone` or `startTeamRun` checks the limits and notes an `Entry` in the kept `Hall`
// before the scene is pushed. The run rules then read that entry: `admit` counts and charges,
// `planRun` sets up the fight, `addPrizes` rewards a win and `rest` starts the cool-down. Rooms
// are managed by `rooms`, which reaches this code through the hooks in `pairs`. Several methods
// open the kept `Hall` for themselves, so a change must be written before they are called.
constexpr int scene = 12001, difficulties = 3, themes = 3, coolDownSeconds = 60;
constexpr int refreshPriceValue = 158, singleRunsValue = 160, skipPriceValue = 162;
constexpr int roomsValue = 198, teamRunsValue = 199, countdownValue = 202;
constexpr int wallStone = 5060, amberChip = 4001, plainEmblem = 5011; // each is followed by its better ones
// Names of the daily counters. Single and team runs are counted apart, so one kind doesn't use up
// the other.
constexpr std::string_view singleRuns = "hallSingleRuns", teamRuns = "hallTeamRuns", roomsBuilt = "hallRooms";

// The defaults describe a single run; a partner of 0 means that nobody comes along. Each way in
// sets the whole entry, so nothing is left from the run before.
struct Entry {
    int difficulty = 1, theme = 1;
    bool isTeamRun = false;
    int partner = 0;
};
BOOST_DESCRIBE_STRUCT(Entry, (), (difficulty, theme, isTeamRun, partner))

struct Hall {
    // The world-clock time at which the cool-down ends; once it has passed, entering costs nothing
    // extra.
    int restedAt = 0;
    // The entry for a difficulty stands at that difficulty minus 1.
    List<int> themes; // of the single runs, by difficulty
    int roomTheme = 1;
    Entry entry; // to the run whose scene was pushed last
};
BOOST_DESCRIBE_STRUCT(Hall, (), (restedAt, themes, roomTheme, entry))

int levelOf(Session& session) {
    return session.state()["role"]["c_level"].toInt();
}

// Holds whatever the client asks for to 1 to 3, so 0 becomes 1 and 9 becomes 3. The lookups by
// difficulty minus 1 in `themes` and `strengths` rely on it.
int difficultyOf(Int8 asked) {
    return std::clamp<int>(asked.value, 1, difficulties);
}

// The table is also searched by theme and class in `monstersOf`; here the theme's id alone picks
// the row for name and bonus. The theme must exist, as the result is used without a check.
const YLDRandomMonsterVo& leaderOf(int theme) {
    return *sampleTables::find("LoadJIT/yl_dian_randomMonsters.xml", &YLDRandomMonsterVo::id, theme);
}

// The monsters follow the player's level, which needs a row of its own in the table.
const YLDMonsterGroupVo& groupFor(Session& session) {
    return *sampleTables::find("LoadJIT/yl_dian_monsters.xml", &YLDMonsterGroupVo::level, levelOf(session));
}

// The first of the fight's monsters, as the client dresses it there: by the theme and its class.
List<SCMD4901MonsterInfo> monstersOf(Session& session, int theme) {
    const int career = stageTables::monstersOf(groupFor(session).monsterGroupId).front()->zhuanzhi;
    const auto& enemies = sampleTables::kept<YLDRandomMonsterVo>("LoadJIT/yl_dian_randomMonsters.xml");
    const auto isShown = [&](const auto& enemy) { return enemy.id == theme && enemy.zhuanzhi == career; };
    return {{std::ranges::find_if(enemies, isShown)->monsterModelId}};
}

// The better grades have the ids that follow, so the difficulty is simply added. Difficulty 1
// alone gives two of 5060, one of 4001 and one of 5011; difficulty 3 in a team gives three of
// 5062, two of 4003 and one of 5013.
List<SCMD4901GoodsInfo> prizesOf(int difficulty, bool isTeamRun) {
    const int better = difficulty - 1;
    return {
        {wallStone + better, isTeamRun ? 3 : 2}, {amberChip + better, isTeamRun ? 2 : 1}, {plainEmblem + better, 1}};
}

// Each hero that suits the theme adds a share, with one rate for the player's own and another for
// those of his mates. Two own at 0.1 and one mate's at 0.05 make 0.25, so 25 percent. It is
// rounded, not cut off, because a share like 0.29 times 100 can come out just below 29.
int bonusPercent(Session& session, int theme) {
    const auto belongs = [theme](const heroes::Hero& hero) {
        const int mainId = heroTables::templateOf(hero.base.b_mercCfgId.value)->mainId;
        const auto* row = sampleTables::find("LoadJIT/yl_dian_yLType.xml", &YLDYingLingTypeVo::id, mainId);
        return row && row->monsterTypeId == theme;
    };
    const heroes::LineUp lineUp = heroes::lineUpOf(session);
    const double share = std::ranges::count_if(lineUp.team, belongs) * leaderOf(theme).ylAttrValue +
                         std::ranges::count_if(lineUp.mates, belongs) * leaderOf(theme).friendAttrValue;
    return static_cast<int>(std::lround(share * 100));
}

// Sends the runs that are left, whereas `tellTeamRuns` sends those already used.
void tellSingleRuns(Session& session) {
    const int left = systemValue(singleRunsValue) - daily::count(session, singleRuns);
    const int restedAt = Kept<Hall>(session, "heroHall").restedAt;
    session.send(4900, SCMD4900{left, restedAt, levelOf(session)});
}

void tellTeamRuns(Session& session) {
    const int runs = daily::count(session, teamRuns);
    session.send(4915, SCMD4915{runs, daily::count(session, roomsBuilt)});
}

void tellRoomEnemy(Session& session, const rooms::Room& room) {
    const int theme = Kept<Hall>(session, "heroHall").roomTheme;
    session.send(4905, SCMD4905{theme, monstersOf(session, theme), prizesOf(room.difficulty, true),
                                bonusPercent(session, theme)});
}

// The enemy follows at once, so whoever is told of a room also learns its theme, prizes and bonus.
void tellRoom(Session& session, const rooms::Room& room) {
    SCMD4907 record{room.id, room.difficulty, {}};
    for (const int id : room.players) {
        const rooms::Player player = rooms::player(session, id);
        record.c_playerArr.push_back({id, player.name, player.head, player.power, player.level});
    }
    session.send(4907, record);
    tellRoomEnemy(session, room);
}

// Declared ahead because `pairs` names it as a hook and its body in turn needs `pairs`.
void startTeamRun(Session& session);

void pushScene(Session& session) {
    session.send(1148, SCMD1148{scene, ""});
}

// What sets the hall's rooms apart from other kinds: its numbers, its records and the way a run
// starts. `rooms` handles the players and calls these hooks when the client must be told.
const rooms::Kind pairs{
    .firstId = 4101,
    .invitationType = worldChat::heroHallInvitation,
    .countdownValue = countdownValue,
    .captainsFights = 0,
    .tellRoom = tellRoom,
    .tellReady = [](Session& session, const rooms::Room&) { session.send(4911, SCMD4911{1}); },
    .tellGone = [](Session& session, int roomId) { session.send(4913, SCMD4913{roomId}); },
    .start = startTeamRun,
    .scene = scene,
    .tellFight = pushScene,
};

Entry entryOf(Session& session) {
    return Kept<Hall>(session, "heroHall").entry;
}

void setEntry(Session& session, const Entry& entry) {
    Kept<Hall>(session, "heroHall").entry = entry;
}

// Serves both the client's request and the `start` hook of `pairs`. It checks the daily limit
// without counting; `admit` does that when the run begins.
void startTeamRun(Session& session) {
    const rooms::Room* room = rooms::ownOrRefuse(session, pairs);
    if (!room)
        return;
    if (daily::count(session, teamRuns) >= systemValue(teamRunsValue))
        return session.refuse("No team run is left today.");
    const int theme = Kept<Hall>(session, "heroHall").roomTheme;
    // Must be set before the players are sent in, because the run is planned from this entry. The
    // partner's id is noted here, so the plan doesn't depend on the room any more.
    setEntry(session, {room->difficulty, theme, true, rooms::partner(session, pairs)});
    rooms::sendIn(session, pairs);
}

// Only single runs cool down. The new time is written before `tellSingleRuns`, which reads the
// kept hall for itself while `hall` is still open.
void rest(Session& session) {
    if (entryOf(session).isTeamRun)
        return;
    Kept<Hall> hall(session, "heroHall");
    hall.restedAt = worldClock::now() + coolDownSeconds;
    hall.writeNow();
    tellSingleRuns(session);
}

// Costs something only while the cool-down lasts; afterwards it is 0.
int priceOfHaste(Session& session) {
    return Kept<Hall>(session, "heroHall").restedAt > worldClock::now() ? systemValue(skipPriceValue) : 0;
}

// Here the run is really counted, and for a single run the cool-down is paid off. The price is
// worked out anew, so a cool-down that has ended since `enterAlone` costs nothing. If the payment
// fails, no run is counted.
bool admit(Session& session, const CopyVo&) {
    if (entryOf(session).isTeamRun) {
        daily::add(session, teamRuns);
        tellTeamRuns(session);
        return true;
    }
    if (!purse::pay(session, Currency::diamonds, priceOfHaste(session)))
        return false;
    daily::add(session, singleRuns);
    return true;
}

// Anything but "att" and "def" raises the life. Whole numbers cut the gain: 250 raised by 15
// percent gains 37 and becomes 287. Life is filled up in each case, so that a raised maximum
// doesn't leave the hero wounded at the start.
void raise(fight::Fighter& hero, std::string_view attribute, int percent) {
    int& value = attribute == "att" ? hero.attack : attribute == "def" ? hero.defence : hero.maxHp;
    value += value * percent / 100;
    hero.hp = hero.maxHp;
}

fight::RunPlan planRun(Session& session, const CopyVo& copy) {
    const Entry entry = entryOf(session);
    fight::RunPlan plan = runs::usualPlan(session, copy);
    const int bonus = bonusPercent(session, entry.theme);
    // The bonus goes to the player's team before the partner is added, so the partner's heroes
    // fight without it.
    for (fight::Fighter& hero : plan.party.team)
        raise(hero, leaderOf(entry.theme).attrType, bonus);
    if (entry.partner != 0)
        plan.party = fight::withPartner(plan.party, fight::partyOf(*cast::find(entry.partner)));

    const YLDMonsterGroupVo& row = groupFor(session);
    // In order of difficulty, so that difficulty 1 takes the first factor.
    const int strengths[] = {row.simpFactor, row.normalFactor, row.difficultFactor};
    plan.opponents = {fight::scaled(fight::monsterParty(row.monsterGroupId), strengths[entry.difficulty - 1])};
    plan.opponents.front().name = leaderOf(entry.theme).monsterName; // as the client dresses them
    return plan;
}

// A partner adds up to three prizes from the row of the player's level. A team run without one
// gives just the usual prizes.
List<SCMD4901GoodsInfo> prizesWon(Session& session, const Entry& entry) {
    List<SCMD4901GoodsInfo> prizes = prizesOf(entry.difficulty, entry.isTeamRun);
    if (entry.partner != 0) {
        const auto& row = *sampleTables::find("LoadJIT/yld_extra_prize.xml", &YLDExtraPrizeVo::id, levelOf(session));
        prizes.insert(prizes.end(),
                      {{row.goodsId1, row.goodsNum1}, {row.goodsId2, row.goodsNum2}, {row.goodsId3, row.goodsNum3}});
    }
    return prizes;
}

void addPrizes(Session& session, const fight::Run&, Result& result) {
    if (result.won)
        for (const SCMD4901GoodsInfo& prize : prizesWon(session, entryOf(session)))
            if (prize.a_goodsId != 0)
                result.rewards.push_back({AwardType::item, prize.a_goodsId, prize.b_goodsNum});
}

constexpr runs::Kind::Rules hallRuns{
    .plan = planRun, .admit = admit, .decided = addPrizes, .rest = rest, .fightType = SCMD2003::HERO_HALL};
// Ties the rules above to the scene type, for single and team runs alike; the entry tells them
// apart.
const runs::Kind hallRun(SceneType::YING_LING_DIAN, hallRuns);

void tellEnemies(Session& session) {
    const Kept<Hall> hall(session, "heroHall");
    SCMD4901 record;
    // The list is in order of difficulty, so counting along gives the difficulty for each theme.
    for (int difficulty = 1; const int theme : hall.themes) {
        record.a_yingLingDianInfo.push_back(
            {difficulty, prizesOf(difficulty, false), theme, monstersOf(session, theme)});
        ++difficulty;
    }
    session.send(4901, record);
}

const OnNewDay renew([](Session& session) {
    tellSingleRuns(session);
    tellTeamRuns(session);
});

// The monsters are chosen by level, and the record of the single runs carries the level too, so
// both are out of date after a gain.
const OnLevelsGained bringOthers([](Session& session, int, int) {
    tellSingleRuns(session);
    tellEnemies(session);
});

const Rule askSingleRuns(4900, [](Session& session, const Request&) { tellSingleRuns(session); });
const Rule askTeamRuns(4915, [](Session& session, const Request&) { tellTeamRuns(session); });

const Rule askEnemies(4901, [](Session& session, const Request&) { tellEnemies(session); });

const Rule askTeamPrizes(4917, [](Session& session, const Request&) {
    SCMD4917 record;
    for (int difficulty = 1; difficulty <= difficulties; ++difficulty)
        record.a_goodsList.push_back({difficulty, prizesOf(difficulty, true)});
    session.send(4917, record);
});

const Rule refreshEnemy(4902, [](Session& session, const Request& request) {
    if (!purse::pay(session, Currency::diamonds, systemValue(refreshPriceValue)))
        return;
    const int difficulty = difficultyOf(request.as<CCMD4902>().a_type);
    Kept<Hall> hall(session, "heroHall");
    int& theme = hall.themes.at(difficulty - 1);
    // Goes round the three themes: 1, 2, 3 and then 3 % 3 + 1 = 1 again. The reference changes the
    // kept list directly.
    theme = theme % themes + 1;
    session.send(4902, SCMD4902{difficulty, theme, monstersOf(session, theme)});
});

const Rule enterAlone(4903, [](Session& session, const Request& request) {
    if (daily::count(session, singleRuns) >= systemValue(singleRunsValue))
        return session.refuse("No single run is left today.");
    // Only checks that the player could pay off the cool-down; `admit` takes the diamonds once the
    // run begins.
    if (!purse::holdsOrRefuses(session, Currency::diamonds, priceOfHaste(session)))
        return;
    const int difficulty = difficultyOf(request.as<CCMD4903>().a_type);
    // The two fields left out keep their defaults, no team run and no partner, which overwrites an
    // earlier team entry.
    setEntry(session, {difficulty, Kept<Hall>(session, "heroHall").themes.at(difficulty - 1)});
    // The scene is granted before it is pushed, so that the client may enter as soon as it hears
    // of it.
    runs::grant(session, scene);
    pushScene(session);
});

// The client leaves its room before it builds another. If it hasn't, it never heard of that one.
const Rule build(4904, [](Session& session, const Request& request) {
    // A player who still leads a room skips the count, as `&&` stops there; the repeated request
    // doesn't use up another of the day's rooms.
    if (!rooms::leadsOne(session, pairs) && !daily::use(session, roomsBuilt, systemValue(roomsValue)))
        return session.refuse("You cannot create another room today.");
    rooms::create(session, pairs, difficultyOf(request.as<CCMD4904>().a_diffType));
    tellTeamRuns(session);
});

const Rule refreshRoomEnemy(4905, [](Session& session, const Request&) {
    const rooms::Room* room = rooms::own(session, pairs);
    // Without a room the request is dropped before anything is paid.
    if (!room || !purse::pay(session, Currency::diamonds, systemValue(refreshPriceValue)))
        return;
    {
        // The block ends before `tellRoomEnemy`, which reads the theme from the kept state and
        // would otherwise find the old one.
        Kept<Hall> hall(session, "heroHall");
        hall.roomTheme = hall.roomTheme % themes + 1;
    }
    tellRoomEnemy(session, *room);
});

const Rule leave(4906, [](Session& session, const Request&) { rooms::leave(session, pairs); });

const Rule join(4907, [](Session& session, const Request& request) {
    rooms::join(session, pairs, request.as<CCMD4907>().a_roomId);
});

const Rule removePartner(4908, [](Session& session, const Request&) {
    // 0 means that nobody was removed, and then nothing is sent.
    if (const int removed = rooms::removePartner(session, pairs)) {
        session.send(4908, SCMD4908{removed});
        session.send(4906, SCMD4906{removed});
    }
});

const Rule invite(4909, [](Session& session, const Request& request) {
    const auto invitation = request.as<CCMD4909>();
    rooms::invite(session, pairs, invitation.a_type.value, invitation.b_contentStr);
});

const Rule listRooms(4910, [](Session& session, const Request&) {
    SCMD4910 record;
    for (const rooms::Room& room : rooms::list(session, pairs)) {
        // The first player of a room is listed as its captain.
        const rooms::Player captain = rooms::player(session, room.players.front());
        record.a_roomList.push_back({room.id, room.difficulty, static_cast<int>(room.players.size()), captain.id,
                                     captain.name, captain.head, captain.power, captain.level});
    }
    session.send(4910, record);
});

const Rule getReady(4911, [](Session& session, const Request&) { rooms::getReady(session, pairs); });
const Rule startFight(4912, [](Session& session, const Request&) { startTeamRun(session); });

} // namespace
