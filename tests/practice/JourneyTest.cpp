// A new player's way through all areas by his tasks. Nobody draws it, so the whole game takes seconds. It guards the
// sample's numbers beyond the first hour: each task can be done, and energy neither runs out nor piles up.
#include "battle/run/SceneType.h"
#include "heroes/roster/MercBaseInfo.h"
#include "home/task/TaskVo.h"
#include "net/records/guild.h"
#include "net/records/items.h"
#include "net/records/stages.h"
#include "net/records/summon.h"
#include "net/records/tasks.h"
#include "net/records/trade.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/runs.h"
#include "practice/rules/stages.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"
#include "support/PracticeTest.h"

namespace {

constexpr int ownHero = 1, ownTemplate = 1651, anyGuild = 2;
constexpr int crystalSummon = 4, crystalsForASummon = 99, freeSummons[] = {5, 6, 7};
constexpr int gearSlots = 4, mostTries = 10; // at one task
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

    bool isDone(const TaskVo& task) { return session().state()["task"]["progress"].toInt() >= task.count; }

    // Battles by hand are fought with plain attacks alone.
    bool clear(int copyId) {
        hasWon = false;
        send(2002, Int16(copyId));
        send(2000, CCMD20000{copyId, 1});
        while (const fight::Battle* battle = runs::last(session())->handBattle())
            send(2101, CCMD2101{battle->id(), {}});
        send(2003, CCMD2003{copyId});
        send(2004, Int16(copyId));
        return hasWon;
    }

    void summon() {
        for (const int kind : freeSummons)
            send(1514, CCMD1514{kind});
        for (int left = purse::amount(session(), Currency::crystals) / crystalsForASummon; left > 0; --left)
            send(1514, CCMD1514{crystalSummon});
    }

    static int rankOf(const SCMD1500Info& hero) {
        const MercInitCfgVo& kind = growth::kindOf(hero);
        return heroTables::skillsOf(kind.id) ? kind.star * 1000 + hero.c_lv.value : 0;
    }

    // The server refuses whoever no longer fits in.
    void fillTheTeam() {
        List<SCMD1500Info> roster = heroes::all(session());
        std::ranges::stable_sort(roster, std::greater(), &rankOf);
        for (const SCMD1500Info& hero : roster)
            if (rankOf(hero) > 0 && hero.d_chuzhan.value == MercBaseInfo::BENCH)
                send(1515, CCMD1515{hero.a_mercId, MercBaseInfo::BATTLE_TEAM});
    }

    std::vector<SCMDItemBase> gearOf(int slot) {
        std::vector<SCMDItemBase> gear;
        for (const Value& item : session().state()["bag"].array())
            if (const ItemCfg& row = bag::row(item["b_cfg_id"].toInt());
                row.type_1 == ItemType::EQUIPMENT && row.type_2 == slot)
                gear.push_back(fromValue<SCMDItemBase>(item));
        return gear;
    }

    void dressTheCaptain() {
        const auto worth = [](const SCMDItemBase& item) {
            const ItemCfg& row = bag::row(item.b_cfg_id.value);
            return row.att + row.def + row.hp / 5;
        };
        for (int slot = 1; slot <= gearSlots; ++slot)
            if (const std::vector<SCMDItemBase> gear = gearOf(slot); !gear.empty())
                send(1203, CCMD1203{ownHero, static_cast<unsigned>(std::ranges::max(gear, {}, worth).a_world_id)});
    }

    void feedTheWeakest() {
        List<int> food;
        for (const SCMD1500Info& hero : heroes::all(session()))
            if (growth::isSpare(session(), hero))
                food.push_back(static_cast<int>(hero.a_mercId));
        const auto levelOf = [](const heroes::Hero& member) { return member.base.c_lv.value; };
        const heroes::Hero eater = std::ranges::min(heroes::lineUpOf(session()).team, {}, levelOf);
        send(1511, CCMD1511{eater.base.a_mercId, food});
    }

    void grow() {
        summon();
        fillTheTeam();
        dressTheCaptain();
        feedTheWeakest();
    }

    // The last stage that he has cleared, for what it brings.
    void practise() {
        int known = 1;
        for (const CopyVo& copy : stageTables::copies())
            if (copy.type == SceneType::COPY && copy.areaId != 0 && copy.quality != CopyVo::LIMITED &&
                stages::rateOf(session(), copy.id) == CopyVo::FULL_RATE)
                known = copy.id;
        clear(known);
        grow();
    }

    void workAt(const TaskVo& task) {
        switch (task.targetType) {
        case TaskTarget::guild: send(1121, CCMD1121{anyGuild}); return pass(5000);
        case TaskTarget::tradingPost:
            return send(2602, CCMD2602{static_cast<unsigned>(
                                  session().state()["tradingPost"]["offers"].array().front()["id"].toInt())});
        case TaskTarget::wearGear: return dressTheCaptain();
        case TaskTarget::summon: return summon();
        case TaskTarget::stage:
            if (clear(task.targetId))
                return;
        }
        practise();
    }

    bool hasWon = false;
};

TEST_F(Journey, TheTasksLeadThroughAllAreas) {
    int done = 0;
    for (; const TaskVo* now = task(); ++done) {
        SCOPED_TRACE(now->des);
        for (int tries = 0; !isDone(*now); ++tries) {
            ASSERT_LT(tries, mostTries);
            workAt(*now);
        }
        send(1701, CCMD1701{now->id});
        grow();
        const int energy = purse::amount(session(), Currency::energy);
        EXPECT_GT(energy, leastEnergy);
        EXPECT_LT(energy, mostEnergy);
    }
    EXPECT_EQ(done, std::ssize(sampleTables::rows<TaskVo>("BIN/LoadOnInit/task.xml")));
}

} // namespace
