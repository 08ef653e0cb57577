// A new player's way through all areas. Nobody draws it, so the whole game takes seconds. It guards the sample's
// numbers beyond the first hour: each task can be done, each area's last stage needs what the tasks have taught,
// whoever finds a boss can fell it, energy lasts the first hour and never piles up, and heroes and team keep pace.
#include "battle/run/SceneType.h"
#include "heroes/roster/MercBaseInfo.h"
#include "home/task/TaskVo.h"
#include "net/records/bossRaids.h"
#include "net/records/guild.h"
#include "net/records/items.h"
#include "net/records/login.h"
#include "net/records/stages.h"
#include "net/records/summon.h"
#include "net/records/tasks.h"
#include "net/records/trade.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/bossFights.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/levels.h"
#include "practice/rules/runs.h"
#include "practice/rules/stages.h"
#include "practice/rules/tasks.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"
#include "support/PracticeTest.h"

namespace {

// The hero with this id is the captain: he is left out when the team is filled, and gear and spare
// heroes go to him.
constexpr int ownHero = 1, ownTemplate = 1651, anyGuild = 2;
constexpr int crystalSummon = 4, crystalsForASummon = 99, freeSummons[] = {5, 6, 7};
constexpr int newcomersSummon = 7, firstStageWithGear = 4;
constexpr int areasOfTheFirstHour = 2, lastStage = 35, mostDaysAtTheGate = 4;
constexpr int gearSlots = 4, mostTries = 100; // at one task
constexpr int sampleSize = 10, mostFightsWithABoss = 12, lair = 16005;
constexpr int energyOfADay = 200, leastEnergy = 20, mostEnergy = 300, sweepsAtOnce = 5, mostLevelsApart = 10;

// Plays through the client's messages, as a player would, but reads the account directly from the
// server's state. Plans and table values serve to judge the way; what moves it forward is mostly
// sent through the socket.
struct Journey : PracticeTest {
    Journey() {
        // Only a result message sets this, so clear() has to reset it before each battle, or an
        // earlier victory would count again.
        socket.addCmdListener(2003, {this, [this](const SCMD2003& told) { hasWon = told.b_isWin.value == 1; }});
        connectTo(Realm::newPlayer);
        session().state().edit("role").set("g_creatCfg", ownTemplate);
    }

    Session& session() { return game.session(); }

    // Settling before the return means that callers can read the state, or hasWon, in their next
    // line.
    void send(int cmd, const auto& body) {
        socket.sendMessage(cmd, body);
        game.settle();
    }

    // Points to the table's row and not into the account, so playThrough() can still read a task
    // after claiming it has moved the account on.
    const TaskVo* task() {
        return sampleTables::find("BIN/LoadOnInit/task.xml", &TaskVo::id, session().state()["task"]["id"].toInt());
    }

    static bool isATrial(int copyId) { return stageTables::copy(copyId)->type == SceneType::BOSS_TEST; }
    bool isOpen(int copyId) { return stages::rateOf(session(), copyId).has_value(); }
    bool isDone(const TaskVo& task) { return session().state()["task"]["progress"].toInt() >= task.count; }

    // Of so many automatic tries, as the team stands now.
    int winsAt(int copyId) {
        fight::RunPlan plan = runs::usualPlan(session(), *stageTables::copy(copyId));
        // Lets a stage that is otherwise fought by hand run to its end. The numbers 1 to 10 are
        // the same at each call, so differences between two calls come from the team and not from
        // other draws.
        plan.endsByHand = false;
        int wins = 0;
        for (int number = 1; number <= sampleSize; ++number)
            wins += fight::Run(plan, number).won;
        return wins;
    }

    // The automatic button picks each hero's highest skill that is ready. The ultimate is left out.
    static fight::Orders automaticPicks(const fight::Battle& battle) {
        const std::vector<fight::Fighter> team = battle.outcome().own.team;
        fight::Orders picks;
        for (const SCMD2100SkillCD& left : battle.opening().l_skill_cd) {
            const auto& slots = std::ranges::find(team, left.a_id, &fight::Fighter::id)->slots;
            // Indexed like the slots, with the plain attack at 0. The search runs down from the
            // fourth slot and stops before the plain one, so a hero with nothing ready gets no
            // order.
            const std::array cooldowns{left.b_cd1, left.c_cd2, left.d_cd3, left.e_cd4};
            for (int slot = fight::fourthSlot; slot > fight::plainSlot; --slot)
                if (slots[slot].skill != 0 && cooldowns[slot].value == 0) {
                    picks.push_back({left.a_id, slots[slot].skill});
                    break;
                }
        }
        return picks;
    }

    // The order is that of the client: enter, fetch the battle, fight its rounds, ask for the
    // result, take the award. The result must be asked for before the return, since hasWon hangs
    // on it.
    bool clear(int copyId) {
        hasWon = false;
        send(2002, Int16(copyId));
        send(2000, CCMD20000{copyId, 1});
        // The battle is looked up again for each round, because the message before may have ended
        // it. A stage without a fight by hand skips the loop.
        while (const fight::Battle* battle = runs::last(session())->handBattle())
            send(2101, CCMD2101{battle->id(), automaticPicks(*battle)});
        send(2003, CCMD2003{copyId});
        send(2004, Int16(copyId));
        return hasWon;
    }

    void summon() {
        for (const int kind : freeSummons)
            send(1514, CCMD1514{kind});
        // The number is fixed before the first one: 250 crystals pay for 2 summons and leave 52.
        // Crystals gained meanwhile wait for the next call.
        for (int left = purse::amount(session(), Currency::crystals) / crystalsForASummon; left > 0; --left)
            send(1514, CCMD1514{crystalSummon});
        fillTheTeam();
    }

    // Heroes without a row of skills count as 0, which keeps them out of the team.
    int attackOf(const SCMD1500Info& hero) {
        return heroTables::skillsOf(hero.b_mercCfgId.value) ? heroes::valuesOf(session(), hero).h_att : 0;
    }

    // The strongest first. The server refuses whoever no longer fits in.
    void fillTheTeam() {
        // A multimap, since two heroes may have the same attack and neither may be dropped.
        std::multimap<int, unsigned, std::greater<>> byAttack;
        for (const SCMD1500Info& hero : heroes::all(session()))
            if (const int attack = attackOf(hero); attack > 0 && hero.a_mercId != ownHero)
                byAttack.emplace(attack, hero.a_mercId);
        // Each candidate goes to the bench before the first is put into the team. This frees the
        // places, so a strong newcomer isn't refused because a weaker hero still holds one.
        for (const int place : {MercBaseInfo::BENCH, MercBaseInfo::BATTLE_TEAM})
            for (const auto& [attack, hero] : byAttack)
                send(1515, CCMD1515{hero, place});
    }

    void dressTheCaptain() {
        // A common measure for different pieces: attack 30, defence 10 and 100 health make 30 + 10
        // + 20 = 60.
        const auto worth = [](const SCMDItemBase& item) {
            const ItemCfg& row = bag::row(item.b_cfg_id.value);
            return row.att + row.def + row.hp / 5;
        };
        const int level = heroes::find(session(), ownHero)->c_lv.value;
        for (int slot = 1; slot <= gearSlots; ++slot) {
            // Read again for each slot, since putting on a piece changes what the account holds.
            List<SCMDItemBase> gear = fromValue<List<SCMDItemBase>>(session().state()["bag"]);
            std::erase_if(gear, [&](const SCMDItemBase& item) {
                const ItemCfg& row = bag::row(item.b_cfg_id.value);
                return row.type_1 != ItemType::EQUIPMENT || row.type_2 != slot || row.level > level;
            });
            // The largest element of an empty list is undefined, so a slot without a fitting piece
            // is skipped.
            if (!gear.empty())
                send(1203, CCMD1203{ownHero, static_cast<unsigned>(std::ranges::max(gear, {}, worth).a_world_id)});
        }
    }

    void feedTheCaptain() {
        // Whether a hero is spare is asked just before he is sent, on the account as the previous
        // feeding has left it.
        for (const SCMD1500Info& hero : heroes::all(session()))
            if (growth::isSpare(session(), hero))
                send(1511, CCMD1511{ownHero, {static_cast<int>(hero.a_mercId)}});
    }

    std::vector<CopyVo> clearedStages() { // those with unlimited tries
        std::vector<CopyVo> stages = stageTables::copies();
        // Keeps the order of the table, whose last remaining row the callers take for the furthest
        // stage. They need at least one stage cleared at full rate, or back() has nothing to
        // return.
        std::erase_if(stages, [&](const CopyVo& copy) {
            return copy.type != SceneType::COPY || copy.areaId == 0 || copy.quality == CopyVo::LIMITED ||
                   stages::rateOf(session(), copy.id) != CopyVo::FULL_RATE;
        });
        return stages;
    }

    void practise() {
        clear(clearedStages().back().id);
        if (follows)
            summon();
    }

    void practiseUntilTired() {
        summon();
        feedTheCaptain();
        const CopyVo known = clearedStages().back();
        // With 130 energy and a stage that costs 10 this sweeps 5, 5 and 3 times, then gets 0 and
        // stops. It relies on each sweep spending its energy.
        while (const int times = std::min(purse::amount(session(), Currency::energy) / known.power, sweepsAtOnce)) {
            send(2009, CCMD2009{known.id, 0, times});
            send(2004, Int16(known.id));
        }
    }

    void sleep() {
        moveClock(24 * worldClock::hour);
        // Brings the energy to exactly 200 whatever the night has added: at 240 it adds -40. It
        // has to follow the clock, or the growth of the night would come on top.
        purse::add(session(), Currency::energy, energyOfADay - purse::amount(session(), Currency::energy));
        ++day;
    }

    // The last stage waits for another evening.
    void growUpTo(int copyId) {
        // Whoever arrives on day 6 may practise on the evenings of days 6 to 9; a stage still
        // closed on day 10 fails. The assertion leaves only this method, and playThrough() goes on
        // from there.
        for (const int latest = day + mostDaysAtTheGate; !isOpen(copyId); sleep()) {
            ASSERT_LT(day, latest);
            practiseUntilTired();
        }
    }

    // One attempt, which need not finish the task; playThrough() repeats it. Joining the guild
    // needs a wait until the answer counts.
    void workAt(const TaskVo& task) {
        switch (task.targetType) {
        case TaskTarget::guild: send(1121, CCMD1121{anyGuild}); return pass(5000);
        case TaskTarget::tradingPost:
            return send(2602, CCMD2602{static_cast<unsigned>(
                                  session().state()["tradingPost"]["offers"].array().front()["id"].toInt())});
        case TaskTarget::heroLevel: summon(); return feedTheCaptain();
        case TaskTarget::summon: summon(); break;
        case TaskTarget::stage:
            if (clear(task.targetId))
                return;
            // A follower who loses spends the day's energy on growing stronger. Whoever does not
            // follow leaves the switch instead and repeats a known stage once.
            if (follows)
                return practiseUntilTired();
        }
        // Task types without a case of their own arrive here as well and are worked at by clearing
        // a stage.
        if (!isDone(task))
            practise();
    }

    // The first two areas only ask for what the tasks have taught. The others want a day's practice of everybody.
    void expectAChallenge(const TaskVo& task) {
        if (!endsItsArea(task))
            return;
        const int wins = winsAt(task.targetId);
        // Followers in the first two areas must win at least 9 of 10 tries. Followers further on,
        // and whoever ignores the tasks anywhere, may win at most 5 before they practise.
        const bool isReady = follows && stageTables::copy(task.targetId)->areaId <= areasOfTheFirstHour;
        EXPECT_TRUE(isReady ? wins >= sampleSize * 9 / 10 : wins <= sampleSize / 2) << wins;
    }

    void expectAFairBoss() {
        const auto found = fromValue<List<SCMD2207Node>>(session().state()["discoveredBosses"]["found"]);
        // Each boss is judged once, against the team that has just found him; later growth would
        // hide one that was too strong.
        if (found.empty() || found.back().a_bossId == lastBoss)
            return;
        const SCMD2207Node& boss = found.back();
        lastBoss = boss.a_bossId;
        const fight::Run run(bossFights::plan(session(), *stageTables::copy(lair), boss.b_mgId, boss.c_power), 1);
        // A boss with 60000 health needs a team that deals at least 5000 in a fight.
        EXPECT_GE(bossFights::damageOf(run) * mostFightsWithABoss, boss.c_power) << boss.b_mgId;
    }

    void expectToWinBesideTheRoad(const TaskVo& task) {
        const int opened = task.targetType == TaskTarget::stage ? stageTables::termsOf(task.targetId).alsoOpens : 0;
        EXPECT_TRUE(opened == 0 || winsAt(opened) > 0) << opened;
    }

    static bool endsItsArea(const TaskVo& task) {
        // The type is checked first, because the target of another task need not be a stage.
        return task.targetType == TaskTarget::stage && stageTables::termsOf(task.targetId).byHand != 0;
    }

    // Of a day's energy, spent there.
    static int experienceOfADay(const CopyVo& copy) {
        fight::Loot loot;
        for (const SpecialMG& group : stageTables::groupsIn(copy.id))
            loot.addMonsters(group.mgId, stageTables::termsOf(copy.id).strength);
        // Multiplies before it divides: 30 experience for 12 energy make 500 a day, while dividing
        // first would round 2.5 down and give 400.
        return loot.experience * energyOfADay / copy.power;
    }

    // On the sweeps that teach the most.
    int experienceOfADay() {
        int most = 0;
        for (const CopyVo& copy : clearedStages())
            most = std::max(most, experienceOfADay(copy));
        return most;
    }

    void expectToKeepPace(int area) {
        const int teamLevel = session().state()["role"]["c_level"].toInt(), lesson = experienceOfADay();
        const std::vector<heroes::Hero> team = heroes::lineUpOf(session()).team;
        int sum = 0;
        for (const auto& [hero, values] : team) {
            sum += hero.c_lv.value;
            // The lesson is given to a copy, so the check doesn't raise the hero himself.
            SCMD1500Info taught = hero;
            growth::gainExperience(taught, lesson);
            if (area >= areasOfTheFirstHour) { // a beginner still makes great strides
                EXPECT_LE(taught.c_lv.value - hero.c_lv.value, mostLevelsApart);
            }
        }
        EXPECT_NEAR(sum / std::ssize(team), teamLevel, mostLevelsApart);
        EXPECT_LE(levels::after(session(), lesson).a_level.value - teamLevel, mostLevelsApart);
    }

    void playThrough(int lastArea = INT_MAX) {
        send(1514, CCMD1514{newcomersSummon}); // in the tutorial
        fillTheTeam();
        int previous = 0, area = 0; // that are behind him
        // The end is reached when claiming a task brings no new one, so that its id equals the
        // previous one, or when enough areas are finished.
        for (const TaskVo* now = task(); now->id != previous && area < lastArea; now = task()) {
            SCOPED_TRACE(now->des);
            if (now->targetId == lastStage) {
                // The task's text names the level that the stage needs; the two stand in different
                // tables and must agree.
                EXPECT_NE(now->des.find(std::to_string(stageTables::termsOf(lastStage).needsLevel)), std::string::npos);
                growUpTo(lastStage);
            }
            EXPECT_TRUE(now->targetType != TaskTarget::stage || isOpen(now->targetId) || isATrial(now->targetId));
            expectAChallenge(*now);
            // Other tasks are simply marked as done for him, so he gets past them without what
            // working at them would have taught.
            if (!follows && now->targetType != TaskTarget::stage)
                tasks::finish(session());
            for (int tries = 0; !isDone(*now); ++tries) {
                ASSERT_LT(tries, mostTries);
                if (purse::amount(session(), Currency::energy) < leastEnergy)
                    sleep();
                workAt(*now);
                expectAFairBoss();
            }
            send(1701, CCMD1701{now->id});
            previous = now->id;
            // Counts finished areas, since the condition adds 1 or 0. It must come before the
            // checks below, which ask for the areas behind him.
            area += endsItsArea(*now);
            if (follows) {
                expectToWinBesideTheRoad(*now);
                if (endsItsArea(*now))
                    expectToKeepPace(area);
                // As long as fewer than two areas are finished it must still be the first day, so
                // the energy has lasted without a night.
                EXPECT_TRUE(area >= areasOfTheFirstHour || day == 1);
                if (isOpen(firstStageWithGear))
                    dressTheCaptain();
                EXPECT_LT(purse::amount(session(), Currency::energy), mostEnergy);
            }
        }
    }

    bool follows = true; // his tasks, and does not only clear one stage after the other
    int day = 1, lastBoss = 0;
    bool hasWon = false;
};

TEST_F(Journey, TheTasksLeadThroughAllAreas) {
    playThrough();
    EXPECT_GE(day, 2);
    EXPECT_LE(day, 20);
}

TEST_F(Journey, AKeyMazePaysAtLeastHalfOfWhatASweepBesideItDoes) {
    // Compares table values of two neighbours, without playing: a maze that gives 500 a day
    // suffices beside a stage that gives 1000.
    for (const auto& [maze, stage] : {std::pair(26, 24), {36, 34}})
        EXPECT_GE(2 * experienceOfADay(*stageTables::copy(maze)), experienceOfADay(*stageTables::copy(stage))) << maze;
}

TEST_F(Journey, WhoLearnsNothingFromThemIsHeldUpFromTheFirstAreaOn) {
    // The practice between the tries still lets him through in the end; what is checked is that he
    // first stands before each area's last stage too weak.
    follows = false;
    playThrough(areasOfTheFirstHour);
}

} // namespace
