/*
 * Lets the player rob others of the cast for trophies, gold and experience, and be robbed in turn.
 * All rules share the Plunder kept under "plunder": grantFight notes the rival and the report
 * number, planRob sets up the fight from them, decide settles it and stores the result, and
 * askResult sends that result. Robberies against the player are simulated in letSomebodyRob, and
 * both directions enter trophies and reports through addReport.
 */
#include "practice/rules/plunder.h"

#include "battle/run/SceneType.h"
#include "net/records/rob.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/runs.h"
#include "practice/rules/vip.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/robRules.h"

namespace {

constexpr int robScene = 4001, refusalCode = 117;
constexpr int attemptsADay = 5, attemptsBought = 5, attemptsPrice = 50;
constexpr int targetsShown = 4, reportsKept = 20;
constexpr int trophiesPerLevel = 12, trophiesForDefence = 4, trophiesLost = 8, streakCrystals = 30;
constexpr Millis robberDelay = 60'000;
constexpr int purchases = VIPTypeDefine::BUY_ROBBERY_TIMES_TYPE;

struct Plunder {
    int left = 0, page = 0; // attempts, and how often the targets were refreshed
    int trophies = 0, streak = 0, wins = 0;
    // grantFight sets both. They must last until the fight is over, as planRob and decide read the
    // rival, and askResult compares the report number.
    int rival = 0, report = 0; // of the fight that was granted last
    SCMD1903 result;           // of the last one
    int nextReport = 0;
    List<SCMD1904Node> reports; // newest first
};
BOOST_DESCRIBE_STRUCT(Plunder, (), (left, page, trophies, streak, wins, rival, report, result, nextReport, reports))

struct WeeklyPrize {
    int downToRank, crystals, item, count, hero;
};
// Must stay sorted by downToRank, because tellWeek searches it with lower_bound. A row covers the
// ranks after the row before it: the one with 10 is for ranks 4 to 10.
constexpr WeeklyPrize weeklyPrizes[] = {
    {1, 1000, 3003, 10, 124}, {3, 600, 3003, 6, 118}, {10, 300, 3003, 3, 0}, {15, 100, 3001, 10, 0}};

int levelOf(Session& session) {
    return session.state()["role"]["c_level"].toInt();
}

// What a player is worth as a target follows from the levels alone. The trophies to win are 12
// plus the difference in level, held between 2 and 30: a rival of level 30 brings a robber of
// level 25 17 trophies, and one of level 10 brings him 2.
SCMD1900Node targetOf(Session& session, const cast::Player& player) {
    const std::optional<guilds::Guild> guild = guilds::of(session, player.id);
    return {.a0_accountId = player.id,
            .a1_name = player.name,
            .b_iconId = player.head,
            .c_lev = player.level,
            .d_jiangbeiNum = trophiesPerLevel * player.level,
            .e_gold = 500 + 100 * player.level,
            .f_exp = 10 * player.level,
            .g_jiangbei = std::clamp(12 + player.level - levelOf(session), 2, 30),
            .h_gonghuiName = guild ? guild->name : ""};
}

// The nearest in level first, and of two as near the weaker.
std::vector<cast::Player> neighboursOf(Session& session) {
    // The cast is copied in reverse, and the stable sort keeps that order among players equally
    // near, so of two such players the one later in the cast comes first.
    std::vector<cast::Player> players(cast::players().rbegin(), cast::players().rend());
    std::ranges::stable_sort(
        players, {}, [level = levelOf(session)](const cast::Player& player) { return std::abs(player.level - level); });
    return players;
}

void tellOverview(Session& session) {
    const Kept<Plunder> me(session, "plunder");
    // Nothing is left to use or to buy. The client is then told 0 as the day's number of attempts.
    const bool isOver = me.left == 0 && !vip::hasUsesLeft(session, purchases);
    SCMD1900 overview{me.left, isOver ? 0 : attemptsADay, 0, attemptsPrice, {}, attemptsBought};
    const std::vector<cast::Player> near = neighboursOf(session);
    // Each page shows the next four neighbours and goes round at the end of the list: with 10
    // players, page 2 shows places 8, 9, 0 and 1.
    for (int place = 0; place < targetsShown; ++place)
        overview.c_roberList.push_back(targetOf(session, near[(me.page * targetsShown + place) % near.size()]));
    session.send(1900, overview);
}

// Enters one fight, attack or defence, into the trophies and the reports, and pushes the new
// report.
void addReport(Session& session, Plunder& me, int id, int type, const SCMD1900Node& other, bool won, int change) {
    // Trophies stop at 0: with 5 of them, a loss of 8 leaves none, while the report still shows
    // the change as -8.
    me.trophies = std::max(0, me.trophies + change);
    me.reports.insert(me.reports.begin(), {id, type, other.a1_name, other.b_iconId, other.c_lev, other.d_jiangbeiNum,
                                           won, change, 1, other.h_gonghuiName});
    // The newest stands first, so shortening the list drops the oldest. Without std::min, resize
    // would fill a short list up with blank reports.
    me.reports.resize(std::min<std::size_t>(me.reports.size(), reportsKept));
    session.send(1907, me.reports.front());
}

void decide(Session& session, Result& result) {
    Kept<Plunder> me(session, "plunder");
    // The figures are worked out anew from the stored rival, who must be found in the cast, as
    // grantFight made sure.
    const SCMD1900Node rival = targetOf(session, *cast::find(me.rival));
    const int change = result.won ? rival.g_jiangbei : -trophiesLost;
    // Counts from 1 up to winsForStreak and then begins at 1 again: if three wins made a streak,
    // it would run 1, 2, 3, 1. A loss sets it to 0.
    me.streak = result.won ? me.streak % robRules::winsForStreak + 1 : 0;
    me.wins += result.won;
    addReport(session, me, me.report, SCMD1904Node::ATTACK, rival, result.won, change);
    // Gold and experience begin at 0 and are filled in below only after a win, so a defeat is
    // stored with none.
    me.result = {result.won, 0, 0, change, me.streak, RobAward::crystals, streakCrystals};
    // std::to_string writes the minus itself, so only the plus has to be added, as in "+17
    // trophies" and "-8 trophies".
    result.besides = (change > 0 ? "+" : "") + std::to_string(change) + " trophies";
    if (!result.won)
        return;
    me.result.b_gold = rival.e_gold;
    me.result.c_exp = rival.f_exp;
    result.rewards = {{AwardType::gold, 0, rival.e_gold}, {AwardType::teamExperience, 0, rival.f_exp}};
    // The crystals come with the win that completes the streak, not with those before it.
    if (me.streak == robRules::winsForStreak)
        result.rewards.push_back({AwardType::crystals, 0, streakCrystals});
}

// Used both for a chosen target and for revenge. A null rival is refused here, so callers pass on
// what their search returned. An attempt must be left, but it is takeAttempt that uses it up.
void grantFight(Session& session, const cast::Player* rival) {
    Kept<Plunder> me(session, "plunder");
    if (!rival)
        return session.refuse(refusalCode, "That player is not to be found.");
    if (me.left == 0)
        return session.refuse(refusalCode, "You have no plunders left.");
    me.rival = rival->id;
    // Attacks and defences draw their numbers from the same counter, so a number picks out one
    // report.
    me.report = me.nextReport++;
    runs::grant(session, robScene);
    session.send(1902, SCMD1902{robScene, me.report});
}

fight::RunPlan planRob(Session& session, const CopyVo& copy) {
    fight::RunPlan plan = runs::usualPlan(session, copy);
    // Only the opponents differ from the usual plan. If the rival is not found, the usual ones
    // stay.
    if (const cast::Player* rival = cast::find(Kept<Plunder>(session, "plunder").rival))
        plan.opponents = {fight::partyOf(*rival)};
    return plan;
}

// Always admits the fight, since grantFight has already asked whether an attempt is left.
bool takeAttempt(Session& session, const CopyVo&) {
    Kept<Plunder> me(session, "plunder");
    --me.left;
    return true;
}

void letSomebodyRob(Session& session) {
    const fight::Party defenders = runs::partyOf(session);
    // Without a team there is nobody to defend, so no robbery takes place and no report is
    // written.
    if (defenders.team.empty())
        return;
    Kept<Plunder> me(session, "plunder");
    Dice dice(me.nextReport); // the account's dice would then fall by how long the player has been on
    // One of the four nearest in level, whatever page of targets the player has turned to.
    const cast::Player robber = neighboursOf(session)[dice.below(targetsShown)];
    // The player's party is the fight's own side, so won means that the robber was beaten off.
    const bool won = fight::simulate({.own = defenders, .foe = fight::partyOf(robber), .seed = dice.next()}).won;
    // A defence that holds brings 4 trophies, and one that fails costs 8.
    addReport(session, me, me.nextReport++, SCMD1904Node::DEFENCE, targetOf(session, robber), won,
              won ? trophiesForDefence : -trophiesLost);
}

void list(const WeeklyPrize& prize, int& crystals, List<SCMD1906NodeGoods>& items, List<SCMD1906NodeMerc>& heroes) {
    crystals = prize.crystals;
    items = {{prize.item, prize.count}};
    heroes = {{prize.hero, 1}};
}

void tellWeek(Session& session) {
    SCMD1906 week;
    week.b_jiangbei = Kept<Plunder>(session, "plunder").trophies;
    week.a_rank = 1;
    // The rank is 1 plus the number of players with strictly more trophies, so a tie does not
    // lower it. With 100 trophies against levels 8, 9 and 10, which count as 96, 108 and 120, the
    // player is third.
    for (const cast::Player& player : cast::players())
        week.a_rank += trophiesPerLevel * player.level > week.b_jiangbei;

    // Finds the first row that reaches down to the rank: rank 7 gets the row with 10. From rank 16
    // on it finds the end, and no prize is listed as earned.
    const WeeklyPrize* earned = std::ranges::lower_bound(weeklyPrizes, week.a_rank, {}, &WeeklyPrize::downToRank);
    // The next better prize is the row before. The first row has none before it and stands for
    // itself, and from the end this step leads to the last row, for rank 15.
    const WeeklyPrize* next = earned == weeklyPrizes ? earned : earned - 1;
    if (earned != std::end(weeklyPrizes))
        list(*earned, week.c_shuijing, week.d_goodsList, week.e_mercList);
    list(*next, week.g_nextShuijing, week.h_goodsList, week.i_mercList);
    week.f_nextRank = next->downToRank;
    session.send(1906, week);
}

const runs::Kind rob(SceneType::PVP,
                     {.plan = planRob,
                      .admit = takeAttempt,
                      .decided = [](Session& session, const fight::Run&, Result& result) { decide(session, result); },
                      .isAskedAtHome = true});
const OnNewDay renew(tellOverview);

const Rule askOverview(1900, [](Session& session, const Request& request) {
    // me lives only as long as this if statement, so the new page is put back before tellOverview
    // opens the state for itself.
    if (Kept<Plunder> me(session, "plunder"); request.as<Int8>().value == PVPController::NEW_TARGETS)
        ++me.page;
    tellOverview(session);
});

const Rule buyAttempts(1901, [](Session& session, const Request&) {
    Kept<Plunder> me(session, "plunder");
    // Attempts can be bought only when none are left, which is why the number below is set and not
    // added to.
    if (me.left > 0 || !vip::hasUsesLeft(session, purchases))
        return session.refuse(refusalCode, "You can't buy more plunders now.");
    if (!purse::payCrystalsFirst(session, attemptsPrice))
        return;
    // Counted only after the payment went through, so a failed one does not use up a purchase.
    vip::countUse(session, purchases);
    me.left = attemptsBought;
    session.send(1901, SCMD1901{me.left, attemptsBought});
});

const Rule askToRob(1902, [](Session& session, const Request& request) {
    grantFight(session, cast::find(request.as<int>()));
});

const Rule askResult(1903, [](Session& session, const Request& request) {
    const Plunder me = Kept<Plunder>(session, "plunder");
    // Only the result of the fight granted last is kept, so any other report number is turned
    // away.
    if (request.as<int>() != me.report)
        return runs::refuseUnknown(session);
    if (runs::tell(session, robScene))
        session.send(1903, me.result);
});

const Rule askReports(1904, [](Session& session, const Request&) {
    session.send(1904, SCMD1904{Kept<Plunder>(session, "plunder").reports});
    // Asking for the reports also sets up a robbery against the player one minute later, whose
    // report is then pushed.
    session.later(robberDelay, {nullptr, [&session] { letSomebodyRob(session); }});
});

const Rule takeRevenge(1905, [](Session& session, const Request& request) {
    const int reportId = request.as<int>();
    Kept<Plunder> me(session, "plunder");
    const auto report = std::ranges::find(me.reports, reportId, &SCMD1904Node::a_reportId);
    // Only a robbery suffered can be avenged, not an attack of one's own.
    if (report == me.reports.end() || report->b_type.value != SCMD1904Node::DEFENCE)
        return session.refuse(refusalCode, "That is long forgotten.");
    // The report holds the robber's name but no id. It has to be read before the erase, which
    // makes the iterator invalid.
    const cast::Player* robber = cast::named(report->c_name);
    me.reports.erase(report);
    // grantFight opens the same state for itself and must find the report already gone.
    me.writeNow();
    grantFight(session, robber);
    session.allowRepetition(false); // the report is gone
});

const Rule askWeek(1906, [](Session& session, const Request&) { tellWeek(session); });

const Rule markSeen(1908, [](Session& session, const Request&) {
    Kept<Plunder> me(session, "plunder");
    for (SCMD1904Node& report : me.reports)
        report.i_isNew = 0;
});

} // namespace

// Counts the player's own successful attacks, which decide adds up. Defences that held are not
// among them.
int plunder::robberiesWon(Session& session) {
    return Kept<Plunder>(session, "plunder").wins;
}
