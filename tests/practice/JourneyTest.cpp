// A new player's way through all areas. Nobody draws it, so the whole game takes seconds. It guards the sample's
// numbers beyond the first hour: each task can be done, each area's last stage needs what the tasks have taught,
// whoever finds a boss can fell it, and energy neither runs out nor piles up.
#include "battle/run/SceneType.h"
#include "heroes/roster/MercBaseInfo.h"
#include "home/task/TaskVo.h"
#include "net/records/bossRaids.h"
#include "net/records/guild.h"
#include "net/records/items.h"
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
#include "practice/rules/runs.h"
#include "practice/rules/stages.h"
#include "practice/rules/tasks.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"
#include "support/PracticeTest.h"

namespace {

constexpr int ownHero = 1, ownTemplate = 1651, anyGuild = 2;
constexpr int crystalSummon = 4, crystalsForASummon = 99, freeSummons[] = {5, 6, 7};
constexpr int newcomersSummon = 7, firstStageWithGear = 4;
constexpr int gearSlots = 4, mostTries = 10; // at one task
constexpr int sampleSize = 10, mostFightsWithABoss = 8, lair = 16005, energyOfADay = 200;
constexpr int leastEnergy = 20, mostEnergy = 200;

struct Journey : PracticeTest {
    Journey() {
        socket.addCmdListener(2003, {this, [this](const SCMD2003& told) { hasWon = told.b_isWin.value == 1; }});
        connectTo(Realm::newPlayer);
        session().state().edit("role").set("g_creatCfg", ownTemplate);
    }

    Session& session() { return game.session(); }

    void send(int cmd, const auto& body) {
        socket.sendMessage(cmd, body);
        game.settle();
    }

    const TaskVo* task() {
        return sampleTables::find("BIN/LoadOnInit/task.xml", &TaskVo::id, session().state()["task"]["id"].toInt());
    }

    static bool isATrial(int copyId) { return stageTables::copy(copyId)->type == SceneType::BOSS_TEST; }
    bool isOpen(int copyId) { return stages::rateOf(session(), copyId).has_value(); }
    bool isDone(const TaskVo& task) { return session().state()["task"]["progress"].toInt() >= task.count; }

    // Of so many automatic tries, as the team stands now.
    int winsAt(int copyId) {
        fight::RunPlan plan = runs::usualPlan(session(), *stageTables::copy(copyId));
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
            const std::array cooldowns{left.b_cd1, left.c_cd2, left.d_cd3, left.e_cd4};
            for (int slot = fight::fourthSlot; slot > fight::plainSlot; --slot)
                if (slots[slot].skill != 0 && cooldowns[slot].value == 0) {
                    picks.push_back({left.a_id, slots[slot].skill});
                    break;
                }
        }
        return picks;
    }

    bool clear(int copyId) {
        hasWon = false;
        send(2002, Int16(copyId));
        send(2000, CCMD20000{copyId, 1});
        while (const fight::Battle* battle = runs::last(session())->handBattle())
            send(2101, CCMD2101{battle->id(), automaticPicks(*battle)});
        send(2003, CCMD2003{copyId});
        send(2004, Int16(copyId));
        return hasWon;
    }

    void summon() {
        for (const int kind : freeSummons)
            send(1514, CCMD1514{kind});
        for (int left = purse::amount(session(), Currency::crystals) / crystalsForASummon; left > 0; --left)
            send(1514, CCMD1514{crystalSummon});
        fillTheTeam();
    }

    int attackOf(const SCMD1500Info& hero) {
        return heroTables::skillsOf(hero.b_mercCfgId.value) ? heroes::valuesOf(session(), hero).h_att : 0;
    }

    // The strongest first. The server refuses whoever no longer fits in.
    void fillTheTeam() {
        std::multimap<int, unsigned, std::greater<>> byAttack;
        for (const SCMD1500Info& hero : heroes::all(session()))
            if (const int attack = attackOf(hero); attack > 0 && hero.a_mercId != ownHero)
                byAttack.emplace(attack, hero.a_mercId);
        for (const int place : {MercBaseInfo::BENCH, MercBaseInfo::BATTLE_TEAM})
            for (const auto& [attack, hero] : byAttack)
                send(1515, CCMD1515{hero, place});
    }

    void dressTheCaptain() {
        const auto worth = [](const SCMDItemBase& item) {
            const ItemCfg& row = bag::row(item.b_cfg_id.value);
            return row.att + row.def + row.hp / 5;
        };
        const int level = heroes::find(session(), ownHero)->c_lv.value;
        for (int slot = 1; slot <= gearSlots; ++slot) {
            List<SCMDItemBase> gear = fromValue<List<SCMDItemBase>>(session().state()["bag"]);
            std::erase_if(gear, [&](const SCMDItemBase& item) {
                const ItemCfg& row = bag::row(item.b_cfg_id.value);
                return row.type_1 != ItemType::EQUIPMENT || row.type_2 != slot || row.level > level;
            });
            if (!gear.empty())
                send(1203, CCMD1203{ownHero, static_cast<unsigned>(std::ranges::max(gear, {}, worth).a_world_id)});
        }
    }

    void feedTheCaptain() {
        for (const SCMD1500Info& hero : heroes::all(session()))
            if (growth::isSpare(session(), hero))
                send(1511, CCMD1511{ownHero, {static_cast<int>(hero.a_mercId)}});
    }

    // The last stage that he has cleared, for what it brings.
    void practise() {
        int known = 1;
        for (const CopyVo& copy : stageTables::copies())
            if (copy.type == SceneType::COPY && copy.areaId != 0 && copy.quality != CopyVo::LIMITED &&
                stages::rateOf(session(), copy.id) == CopyVo::FULL_RATE)
                known = copy.id;
        clear(known);
        if (follows)
            summon();
    }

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
        }
        if (!isDone(task))
            practise();
    }

    void expectAChallenge(const TaskVo& task) {
        if (task.targetType != TaskTarget::stage || stageTables::termsOf(task.targetId).byHand == 0)
            return;
        const int wins = winsAt(task.targetId);
        EXPECT_TRUE(follows ? wins >= sampleSize * 9 / 10 : wins <= sampleSize / 2) << wins;
    }

    void expectAFairBoss() {
        const auto found = fromValue<List<SCMD2207Node>>(session().state()["discoveredBosses"]["found"]);
        if (found.empty() || found.back().a_bossId == lastBoss)
            return;
        const SCMD2207Node& boss = found.back();
        lastBoss = boss.a_bossId;
        const fight::Run run(bossFights::plan(session(), *stageTables::copy(lair), boss.b_mgId, boss.c_power), 1);
        EXPECT_GE(bossFights::damageOf(run) * mostFightsWithABoss, boss.c_power) << boss.b_mgId;
    }

    void playThrough() {
        send(1514, CCMD1514{newcomersSummon}); // in the tutorial
        fillTheTeam();
        int previous = 0;
        for (const TaskVo* now = task(); now->id != previous; now = task()) {
            SCOPED_TRACE(now->des);
            EXPECT_TRUE(now->targetType != TaskTarget::stage || isOpen(now->targetId) || isATrial(now->targetId));
            expectAChallenge(*now);
            if (!follows) {
                purse::add(session(), Currency::energy, energyOfADay);
                if (now->targetType != TaskTarget::stage)
                    tasks::finish(session());
            }
            for (int tries = 0; !isDone(*now); ++tries) {
                ASSERT_LT(tries, mostTries);
                workAt(*now);
                expectAFairBoss();
            }
            send(1701, CCMD1701{now->id});
            previous = now->id;
            if (follows) {
                if (isOpen(firstStageWithGear))
                    dressTheCaptain();
                EXPECT_GT(purse::amount(session(), Currency::energy), leastEnergy);
                EXPECT_LT(purse::amount(session(), Currency::energy), mostEnergy);
            }
        }
    }

    bool follows = true; // his tasks, and does not only clear one stage after the other
    int lastBoss = 0;
    bool hasWon = false;
};

TEST_F(Journey, TheTasksLeadThroughAllAreas) {
    playThrough();
}

TEST_F(Journey, WhoLearnsNothingFromThemIsHeldUpAtTheEndOfEachArea) {
    follows = false;
    playThrough();
}

} // namespace
