// The bosses that the player finds: one in every third stage that he wins, for an hour.
#include "battle/run/SceneType.h"
#include "net/records/bossRaids.h"
#include "practice/game/Rule.h"
#include "practice/rules/bossFights.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr int scene = 16005, firstGroup = 16021, lastGroup = 16030, specialGroup = 16022;
constexpr int stageFight = 1, bossFight = 7; // the results' fight types
constexpr int winsForABoss = 3, longestList = 10, clearPrice = 10, damageForACoin = 10, crystalsForTheKill = 20;

struct Bosses {
    // The pointer leads into found, so it must not be used after a boss is added or removed.
    SCMD2207Node* find(int id) {
        const auto boss = std::ranges::find(found, id, &SCMD2207Node::a_bossId);
        return boss == found.end() ? nullptr : &*boss;
    }

    List<SCMD2207Node> found; // the oldest first
    // wins counts on without being reset, and readyAt is a time of the world clock, 0 when no rest
    // is due.
    int wins = 0, readyAt = 0;
    int attacked = 0; // in the fight that was granted last
};
BOOST_DESCRIBE_STRUCT(Bosses, (), (found, wins, readyAt, attacked))

struct KeptBosses : Kept<Bosses> {
    explicit KeptBosses(Session& session) : Kept(session, "discoveredBosses") {}
};

// Beaten and expired bosses may stay in the list. tellCount leaves them out, while tellList sends
// them too.
bool isAlive(const SCMD2207Node& boss) {
    return boss.c_power > 0 && boss.e_time >= worldClock::now();
}

// Some VIP levels need no rest.
int endOfRest(Session& session) {
    // A limit other than 0 means no rest, and the end given is then 0, which has long passed.
    return vip::limit(session, VIPTypeDefine::CLEAR_BA_CD_TYPE) == 0 ? worldClock::now() + bossFights::coolDown : 0;
}

void tellCoolDown(Session& session) {
    session.send(2202, SCMD2202{KeptBosses(session).readyAt, clearPrice});
}

void tellCount(Session& session) {
    const KeptBosses bosses(session);
    session.send(2206, SCMD2206{static_cast<int>(std::ranges::count_if(bosses.found, isAlive))});
}

void tellList(Session& session) {
    const KeptBosses bosses(session);
    session.send(2207, SCMD2207{bosses.found});
}

// The two strongest that are no stronger than their finder take turns.
int groupFor(int level, int bossId) {
    // Keeps the groups from firstGroup to lastGroup that are within the level, strongest first.
    // Boss 1 gets the second strongest, boss 2 the strongest, and a lone group serves for both. At
    // least one must fit, as at throws on an empty list.
    std::vector<MonsterGroupVo> fair = sampleTables::kept<MonsterGroupVo>("BIN/LoadJIT/copy_monsterGroup.xml");
    std::erase_if(fair, [=](const MonsterGroupVo& group) {
        return group.id < firstGroup || group.id > lastGroup || group.lev > level;
    });
    std::ranges::sort(fair, std::greater(), &MonsterGroupVo::lev);
    return fair.at(fair.size() > 1 ? bossId % 2 : 0).id;
}

const OnResultOffered discover([](Session& session, SCMD2003& result) {
    if (result.a_fightType.value != stageFight || result.b_isWin.value != 1)
        return;
    KeptBosses bosses(session);
    // Only won stage fights get this far, so the third, sixth and ninth such win each bring a
    // boss.
    if (++bosses.wins % winsForABoss != 0)
        return;
    SCMD2207Node boss;
    // New bosses go to the back and the oldest leave from the front, so the last id is the highest
    // and one more is free.
    boss.a_bossId = bosses.found.empty() ? 1 : bosses.found.back().a_bossId + 1;
    boss.b_mgId = groupFor(session.state()["role"]["c_level"].toInt(), boss.a_bossId);
    boss.c_power = boss.d_totalPower = bossFights::fullHealth(boss.b_mgId);
    boss.e_time = worldClock::now() + worldClock::hour;
    boss.g_discoverName = bossFights::playerOf(session).a_name;
    boss.j_bosstype = boss.b_mgId == specialGroup ? SCMD2207Node::SPECIAL : 1;
    // Makes room before the new boss is added, so the list never grows past ten.
    if (bosses.found.size() == longestList)
        bosses.found.erase(bosses.found.begin());
    bosses.found.push_back(boss);
    // tellCount reads the record through a KeptBosses of its own, so the new boss must be written
    // first.
    bosses.writeNow();
    result.m_bossId = boss.a_bossId;
    tellCount(session);
});

fight::RunPlan planFight(Session& session, const CopyVo& copy) {
    KeptBosses bosses(session);
    // attack stored this id when it granted the fight. If the boss has since dropped out of the
    // list, the first group with 1 health stands in.
    const SCMD2207Node* boss = bosses.find(bosses.attacked);
    return bossFights::plan(session, copy, boss ? boss->b_mgId : firstGroup, boss ? boss->c_power : 1);
}

void takeFight(Session& session, const fight::Run& run, Result& result) {
    const int damage = bossFights::damageOf(run);
    // Gold must stay first, as askAward reports the front reward. A damage of 1234 pays 123.
    result.rewards = {{AwardType::gold, 0, damage / damageForACoin}};
    if (result.won)
        result.rewards.push_back({AwardType::crystals, 0, crystalsForTheKill});
    else
        result.bossPage = "Bosses";

    KeptBosses bosses(session);
    // The hour isn't checked again, so a fight begun in time still counts after it. Without the
    // boss in the list, the rewards stand but no health or rate is set.
    if (SCMD2207Node* boss = bosses.find(bosses.attacked)) {
        boss->c_power = std::max(0, boss->c_power - damage);
        // Multiplied before dividing, as whole numbers would otherwise give 0 until the kill. With
        // 250 of 1000 health left, the rate is three quarters of the full one.
        result.rate = CopyVo::FULL_RATE * (boss->d_totalPower - boss->c_power) / boss->d_totalPower;
        if (result.won)
            boss->i_ksName = bossFights::playerOf(session).a_name;
    }
    // Both messages below read the record anew, so it has to be written before them.
    bosses.writeNow();
    tellCount(session);
    tellList(session);
}

void rest(Session& session) {
    KeptBosses bosses(session);
    bosses.readyAt = endOfRest(session);
    // Written first, since tellCoolDown reads readyAt from a fresh record.
    bosses.writeNow();
    tellCoolDown(session);
}

constexpr runs::Kind::Rules attacks{.plan = planFight, .decided = takeFight, .rest = rest, .fightType = bossFight};
const runs::Kind lair(SceneType::BOSS_ATTACK, attacks);

const Rule askBoss(2201, [](Session& session, const Request& request) {
    KeptBosses bosses(session);
    if (const SCMD2207Node* boss = bosses.find(request.as<int>()))
        session.send(2201, SCMD2201{boss->a_bossId, boss->b_mgId, boss->e_time, boss->c_power, boss->d_totalPower,
                                    boss->j_bosstype});
});

const Rule askCoolDown(2202, [](Session& session, const Request&) { tellCoolDown(session); });
const Rule askCount(2206, [](Session& session, const Request&) { tellCount(session); });
const Rule askList(2207, [](Session& session, const Request&) { tellList(session); });

const Rule clear(2203, [](Session& session, const Request&) {
    KeptBosses bosses(session);
    // Sends the 0 itself instead of calling tellCoolDown, which would read a record that this rule
    // hasn't written yet.
    if (bossFights::payToClear(session, bosses.readyAt, clearPrice))
        session.send(2202, SCMD2202{0, clearPrice});
});

const Rule attack(2204, [](Session& session, const Request& request) {
    KeptBosses bosses(session);
    const SCMD2207Node* boss = bosses.find(request.as<int>());
    // The list may hold bosses that are dead or whose hour is over, so being found isn't enough.
    if (!boss || !isAlive(*boss))
        return session.refuse("That boss is gone.");
    if (!bossFights::isRested(session, bosses.readyAt))
        return;
    // Set only after both checks, so a refused attack leaves the earlier choice in place.
    bosses.attacked = boss->a_bossId;
    runs::grant(session, scene);
    session.send(2204, SCMD2204{scene});
});

const Rule askAward(2205, [](Session& session, const Request&) {
    // The front reward is the gold that takeFight put there. Without a result to tell, nothing is
    // sent.
    if (const std::optional<Result> result = runs::tell(session, scene))
        session.send(2205, SCMD2205{{}, result->rewards.front().c_num, 0});
});

} // namespace
