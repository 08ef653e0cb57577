// The village's expeditions, and the tools that raise or collect their wood. An ended run waits to be claimed.
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/rewards.h"
#include "practice/rules/upgradeCost.h"
#include "practice/rules/village.h"
#include "village/expeditions/expeditionRules.h"

#include <algorithm>
#include <cmath>

namespace {

// A request names dungeon 0 to mean all the open ones. The cap of eight counts heroes over all
// runs together, while villageRules::crewSize limits a single run.
constexpr int mostHeroesOut = 8, allDungeons = 0;

// The row is dereferenced without a check, so a run kept in the state has to name a dungeon that
// the table holds.
const VillageDunCfg& rowOf(const SCMD5000Info& run) {
    return *Village::tables().getDunCfg(run.a_id.value);
}

bool isOver(const SCMD5000Info& run) {
    return expeditionRules::isOver(run, worldClock::now());
}

// Null, with the request refused, for a dungeon that is not open.
SCMD5000Info* findRun(Session& session, Village& village, Int16 dungeon) {
    // The pointer that is returned leads into village.expeditions, so it is good only while that
    // Village lives and its list keeps its entries in place.
    const auto found = std::ranges::find(village.expeditions, dungeon, &SCMD5000Info::a_id);
    if (found != village.expeditions.end())
        return &*found;
    session.refuse("That dungeon is not open.");
    return nullptr;
}

// Adds up the members' speeds by star and elite rank. A star without a row in the table adds
// nothing, so even a crew with members can have speed 0. Each member needs a template, which
// sendHero checks before it lets a hero in.
int speedOf(const SCMD5000Info& run) {
    int speed = 0;
    for (const SCMD5000Role& member : run.e_roles) {
        const MercInitCfgVo* hero = heroTables::templateOf(member.a_id.value);
        if (const VillageDunRoleCfg* speeds = Village::tables().getDunRoleCfg(hero->star))
            speed += speeds->speed(hero->isElite());
    }
    return speed;
}

// From that share of the way on, at the speed of the crew as it is now.
void runOn(const Village& village, SCMD5000Info& run, double progress) {
    // A whole percentage, cut down: 0.429 is kept as 42. It is written before the speed is looked
    // at, so a run that stops for want of a crew still records how far it came.
    run.d_process = static_cast<int>(progress * 100);
    // Both times stay 0 for a run that stands still.
    run.b_start_time = run.c_end_time = 0;
    const int speed = speedOf(run);
    if (speed == 0)
        return;
    // The multiplication comes first to lose less to whole-number division. With 1000 steps, a
    // reduction of 10 percent and speed 7, it is 1000 * 90 / 100 = 900, and 900 / 7 = 128 seconds.
    // The floor of 1 keeps a very fast crew from a run without length.
    const int seconds =
        std::max(1, rowOf(run).totStep * (100 - village.rates().b_mine_time_des_rate.value) / 100 / speed);
    // The start is set back by the part already done, so the times agree with the progress. A
    // quarter of the way through 200 seconds, the start lies 50 seconds ago and the end 150
    // seconds ahead.
    run.b_start_time = worldClock::now() - static_cast<int>(std::lround(progress * seconds));
    run.c_end_time = run.b_start_time + seconds;
}

void changeCrew(Village& village, SCMD5000Info& run, List<SCMD5000Role> crew) {
    run.e_roles = std::move(crew);
    // The progress is worked out from the old times before runOn clears them, so a change of crew
    // alters the speed of the rest of the way and not the way already made. An ended run keeps its
    // times and still waits for its claim; the new crew's speed counts from the restart.
    if (!isOver(run))
        runOn(village, run, expeditionRules::progressOf(run, worldClock::now()));
    village.tellExpeditions();
}

// Compares mainId and not the hero's own id, so two templates of one family cannot be out
// together, not even in different dungeons.
bool isFamilyOut(const Village& village, const MercInitCfgVo& hero) {
    for (const SCMD5000Info& run : village.expeditions)
        for (const SCMD5000Role& member : run.e_roles)
            if (heroTables::templateOf(member.a_id.value)->mainId == hero.mainId)
                return true;
    return false;
}

// Pays for one ended run and sends the same crew off again from the beginning. However long the
// run has waited, it counts as one turn.
SCMD5006Info payAndRestart(Session& session, const Village& village, SCMD5000Info& run) {
    const VillageDunCfg& dungeon = rowOf(run);
    // A boost that has run out leaves its rate in the state, so the time decides whether the rate
    // counts.
    const int boost = village.tools.a_add_time > worldClock::now() ? village.tools.b_add_rate.value : 0;
    // The two bonuses are added and not compounded: 200 wood with 10 percent from combos and 20
    // from a tool gives 200 * 130 / 100 = 260.
    Rewards awards{
        {AwardType::wood, 0, dungeon.wood * (100 + village.rates().c_mine_wood_add_rate.value + boost) / 100}};
    awards.push_back({AwardType::item, Dice::of(session).pick(dungeon.items), 1});
    rewards::give(session, awards);
    run.f_award_num = 0;
    runOn(village, run, 0);
    return {.a_id = run.a_id, .b_turns = 1, .c_awards = awards};
}

// False when nothing waits there.
bool claim(Session& session, Village& village, int dungeon) {
    SCMD5006 results;
    for (SCMD5000Info& run : village.expeditions)
        if ((dungeon == allDungeons || run.a_id.value == dungeon) && isOver(run))
            results.a_list.push_back(payAndRestart(session, village, run));
    // The list is told even when nothing was paid, and settle relies on this. It comes after the
    // loop, so that it shows the restarted runs.
    village.tellExpeditions();
    if (!results.a_list.empty())
        session.send(5006, results);
    return !results.a_list.empty();
}

// Marks an ended run as having an award. While a collector is at work the run is claimed at once,
// which clears the mark and restarts it. Each branch tells the expeditions once, since claim does
// so itself.
void settle(Session& session, Village& village, SCMD5000Info& run) {
    if (isOver(run))
        run.f_award_num = 1;
    if (village.tools.c_auto_time > worldClock::now())
        claim(session, village, run.a_id.value);
    else
        village.tellExpeditions();
}

void putToWork(SCMD5030& effects, const VillageToolCfg& tool) {
    const int now = worldClock::now(), seconds = tool.time * worldClock::minute;
    if (tool.type == VillageToolCfg::COLLECTOR) {
        // Adds to the time that is left, or starts from now if the collector has stopped: with 300
        // seconds left, a tool of 600 gives 900 from now. Without the max, a time long past would
        // swallow the new one.
        effects.c_auto_time = std::max(effects.c_auto_time, now) + seconds;
        return;
    }
    // The same rate prolongs the boost, while another rate starts from now and drops what was
    // left. useTool refuses a weaker boost during a stronger one, so what is dropped belongs to a
    // weaker boost. The old rate is compared here, so it may be overwritten only afterwards.
    effects.a_add_time = (effects.b_add_rate.value == tool.rate ? std::max(effects.a_add_time, now) : now) + seconds;
    effects.b_add_rate = tool.rate;
}

const Rule tellOrSettle(5000, [](Session& session, const Request& request) {
    Village village(session);
    if (request.as<Int16>().value == allDungeons)
        village.tellExpeditions();
    else if (SCMD5000Info* run = findRun(session, village, request.as<Int16>()))
        settle(session, village, *run);
});

const Rule sendHero(5001, [](Session& session, const Request& request) {
    const auto order = request.as<CCMD5001>();
    Village village(session);
    SCMD5000Info* run = findRun(session, village, order.a_dun);
    if (!run)
        return;
    const MercInitCfgVo* hero = heroTables::templateOf(order.b_id.value);
    // The null check has to stand first, since the two others read the template.
    if (!hero || !heroes::collected(session).contains(hero->id) || isFamilyOut(village, *hero))
        return session.refuse("That hero is not at hand.");
    if (std::ssize(run->e_roles) >= villageRules::crewSize ||
        expeditionRules::heroesOut(village.expeditions) >= mostHeroesOut)
        return session.refuse("There is no room for another hero.");
    List<SCMD5000Role> crew = run->e_roles;
    crew.push_back({order.b_id});
    // Going through changeCrew and not changing e_roles directly is what gives the run its new end
    // time.
    changeCrew(village, *run, std::move(crew));
});

const Rule recallHero(5002, [](Session& session, const Request& request) {
    const auto order = request.as<CCMD5002>();
    Village village(session);
    SCMD5000Info* run = findRun(session, village, order.a_dun);
    if (!run)
        return;
    List<SCMD5000Role> crew = run->e_roles;
    // If the hero is not in this crew, nothing is erased and the run is merely timed and told
    // anew. When the last one leaves, the speed is 0 and the run stands still at its progress.
    std::erase_if(crew, [&](const SCMD5000Role& member) { return member.a_id == order.b_id; });
    changeCrew(village, *run, std::move(crew));
});

const Rule takeAwards(5003, [](Session& session, const Request& request) {
    Village village(session);
    if (!claim(session, village, request.as<Int16>().value))
        session.refuse("There is nothing to claim yet.");
});

const Rule tellCap(5004, [](Session& session, const Request&) { session.send(5004, SCMD5004{mostHeroesOut}); });

const Rule finishRunAtOnce(5005, [](Session& session, const Request& request) {
    Village village(session);
    SCMD5000Info* run = findRun(session, village, request.as<Int16>());
    if (!run)
        return;
    // A run that is standing still has end time 0, so it costs nothing here and goes straight to
    // settle.
    if (run->c_end_time > worldClock::now()) {
        const int price =
            villageRules::speedCost(Village::tables().expeditionPrices(), run->c_end_time - worldClock::now());
        // Paid before the end time is moved, so a failed payment leaves the run as it was.
        if (!purse::pay(session, Currency::diamonds, price))
            return;
        run->c_end_time = worldClock::now();
    }
    settle(session, village, *run);
});

const Rule tellTools(5030, [](Session& session, const Request&) { session.send(5030, Village(session).tools); });

const Rule useTool(5031, [](Session& session, const Request& request) {
    const auto order = request.as<CCMD5031>();
    const VillageToolCfg* tool = Village::tables().getToolById(order.a_id);
    Village village(session);
    if (!tool)
        return session.refuse("That is no tool.");
    // An equal rate passes and prolongs the boost. A weaker one passes once the stronger has run
    // out.
    if (tool->type == VillageToolCfg::WOOD_BOOST && tool->rate < village.tools.b_add_rate.value &&
        village.tools.a_add_time > worldClock::now())
        return session.refuse("A stronger boost is still at work.");
    // Payment precedes putToWork, so that a failed one leaves both timers untouched.
    if (!UpgradeCost{tool->id, 1, tool->price}.pay(session, order.b_auto.value != 0 && tool->isForSale()))
        return;
    putToWork(village.tools, *tool);
    session.send(5030, village.tools);
});

} // namespace
