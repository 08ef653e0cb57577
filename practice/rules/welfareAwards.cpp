// The level award, the charge awards and the upgrade targets: earned by the role's level, by the diamonds that it has
// bought and by its heroes' levels. What each needs stands in the client's own tables.
#include "engine/base/saturated.h"
#include "net/records/welfare.h"
#include "practice/game/Rule.h"
#include "practice/rules/gifts.h"
#include "practice/rules/heroes.h"
#include "practice/rules/levels.h"
#include "practice/rules/rewards.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "welfare/awards/WelfareAwardVo.h"
#include "welfare/awards/WelfareCfg.h"

#include <ranges>

namespace {

// The steps of the level award are several table rows that share this id and differ in progress,
// hence its separate handling throughout.
constexpr int levelAwardId = 1;

// Level steps are claimed in order, so a count is enough for them. Charge awards and targets share
// one list of ids, so an id may not occur in both tables, or claiming one would mark the other.
struct Earnings {
    int levelStepsClaimed = 0, diamondsBought = 0;
    List<int> claimed; // charge awards and targets
};
BOOST_DESCRIBE_STRUCT(Earnings, (), (levelStepsClaimed, diamondsBought, claimed))

struct AwardNeed {
    // What need measures depends on the id: the role's level for the level award, diamonds bought
    // for a charge award.
    int id = 0, progress = 0, need = 0;
};
BOOST_DESCRIBE_STRUCT(AwardNeed, (), (id, progress, need))

struct TargetNeed {
    int id = 0, heroCount = 0, heroLevel = 0;
};
BOOST_DESCRIBE_STRUCT(TargetNeed, (), (id, heroCount, heroLevel))

struct TargetsTold {
    // How many targets were earned at the last telling. It lives in the session's memory and not
    // in the account's state.
    std::optional<std::ptrdiff_t> earned; // nothing until the client has asked
};

const std::string awardTable = "LoadJIT/welfare_jl.xml", targetTable = "LoadJIT/welfare.xml";

// Claimed outranks earned, so an award that was taken does not become claimable again.
int stateOf(bool isEarned, bool isClaimed) {
    return isClaimed ? AwardState::claimed : isEarned ? AwardState::claimable : AwardState::notEarned;
}

bool isClaimed(const Earnings& earnings, int id) {
    return std::ranges::count(earnings.claimed, id) > 0;
}

// The first step that is not claimed, or the last one.
WelfareInfo levelAward(Session& session, const Earnings& earnings) {
    const int level = session.state()["role"]["c_level"].toInt();
    WelfareInfo award;
    // Each fitting row replaces the one before, so the steps have to stand in rising order in the
    // table. With 2 claimed, step 3 is the last that fits. With all 5 of 5 claimed, nothing
    // follows and step 5 is returned as claimed.
    for (const AwardNeed& step : sampleTables::kept<AwardNeed>(awardTable))
        if (step.id == levelAwardId && step.progress <= earnings.levelStepsClaimed + 1)
            award = {step.id, step.progress, stateOf(level >= step.need, step.progress <= earnings.levelStepsClaimed)};
    return award;
}

WelfareInfo chargeAward(const AwardNeed& row, const Earnings& earnings) {
    return {row.id, row.progress, stateOf(earnings.diamondsBought >= row.need, isClaimed(earnings, row.id))};
}

WelfareInfo award(Session& session, const Earnings& earnings, int id) {
    if (id == levelAwardId)
        return levelAward(session, earnings);
    const AwardNeed* row = sampleTables::find(awardTable, &AwardNeed::id, id);
    return row ? chargeAward(*row, earnings) : WelfareInfo{};
}

Reward rewardOf(const WelfareInfo& award) {
    // Looks for both id and progress, since level steps share an id. The result is used unchecked,
    // so the award passed in must have been built from a row of this table, as a claimable one is.
    const WelfareAwardVo& row =
        *std::ranges::find_if(sampleTables::kept<WelfareAwardVo>(awardTable), [&](const WelfareAwardVo& each) {
            return each.id == award.a_id.value && each.progress == award.b_process.value;
        });
    // A row gives one reward, the first that is filled in: item, hero, diamonds, crystals. Gold is
    // what remains, even if its amount is 0.
    if (row.goodsId > 0)
        return {AwardType::item, row.goodsId, row.goodsNum};
    if (row.ylId > 0)
        return {AwardType::hero, row.ylId, row.ylNum};
    if (row.diamond > 0)
        return {AwardType::diamonds, 0, row.diamond};
    return row.crystal > 0 ? Reward{AwardType::crystals, 0, row.crystal} : Reward{AwardType::gold, 0, row.gold};
}

void sendAwards(Session& session, const Earnings& earnings) {
    SCMD4000 all{{levelAward(session, earnings)}, {}};
    for (const AwardNeed& row : sampleTables::kept<AwardNeed>(awardTable))
        if (row.id != levelAwardId)
            all.b_charge.push_back(chargeAward(row, earnings));
    session.send(4000, all);
}

SCMD4004 targets(Session& session, const Earnings& earnings) {
    const List<SCMD1500Info> roster = heroes::all(session);
    SCMD4004 all;
    for (const TargetNeed& row : sampleTables::kept<TargetNeed>(targetTable)) {
        // Heroes above the asked level count as well: for three heroes of level 20, a roster with
        // levels 20, 25 and 31 is enough.
        const auto count =
            std::ranges::count_if(roster, [&](const SCMD1500Info& hero) { return hero.c_lv.value >= row.heroLevel; });
        all.a.push_back({row.id, 1, stateOf(count >= row.heroCount, isClaimed(earnings, row.id))});
    }
    return all;
}

void sendTargets(Session& session, bool onlyIfChanged) {
    const SCMD4004 all = targets(session, Kept<Earnings>(session, "welfareAwards"));
    // Claimed targets are counted too, so a claim leaves the number alone, while a newly earned
    // target raises it.
    const auto earned = std::ranges::count_if(
        all.a, [](const WelfareInfo& target) { return target.c_state.value != AwardState::notEarned; });
    // The exchange has to stand on the left of the "or". On the right it would be skipped when the
    // list is sent unasked for changes, the number would stay empty, and heroesGrew would hold
    // back for good. An empty number differs from any count, so the first telling is sent.
    if (std::exchange(session.inMemory<TargetsTold>().earned, earned) != earned || !onlyIfChanged)
        session.send(4004, all);
}

const Rule tellAwards(4000, [](Session& session, const Request&) {
    sendAwards(session, Kept<Earnings>(session, "welfareAwards"));
});

const Rule claimAward(4001, [](Session& session, const Request& request) {
    const int id = request.as<Int16>().value;
    Kept<Earnings> earnings(session, "welfareAwards");
    // Taken before the claim is recorded, because the reward belongs to this step. After step 2 is
    // claimed, award yields step 3: the client is sent step 3, while rewardOf still looks up step
    // 2.
    const WelfareInfo claimed = award(session, earnings, id);
    if (claimed.c_state.value != AwardState::claimable)
        return session.refuse("There is nothing to claim here.");
    if (id == levelAwardId)
        ++earnings.levelStepsClaimed;
    else
        earnings.claimed.push_back(id);
    session.send(4001, award(session, earnings, id));
    rewards::giveAndShow(session, {rewardOf(claimed)});
});

const Rule tellTargets(4004, [](Session& session, const Request&) { sendTargets(session, false); });

const Rule claimTarget(4005, [](Session& session, const Request& request) {
    const int id = request.as<Int16>().value;
    Kept<Earnings> earnings(session, "welfareAwards");
    // The targets are worked out afresh from the roster, so the client's word is not relied upon.
    // An id that the table lacks matches none and is refused, so the row looked up below exists.
    if (std::ranges::none_of(targets(session, earnings).a, [id](const WelfareInfo& target) {
            return target.a_id.value == id && target.c_state.value == AwardState::claimable;
        }))
        return session.refuse("There is nothing to claim here.");
    earnings.claimed.push_back(id);
    session.send(4005, SCMD4005{id});
    const WelfareCfg gift = sampleTables::find(targetTable, &WelfareRow::id, id)->target();
    gifts::give(session, {{gift.type, gift.value, gift.num}});
});

// An earlier build gave heroes without a template in the place of the promised ones. The later target's is the better
// hero, so it comes first.
const OnLoggedIn giveThePromisedHeroes([](Session& session) {
    const Kept<Earnings> earnings(session, "welfareAwards");
    for (const int id : earnings.claimed | std::views::reverse) {
        const WelfareRow* target = sampleTables::find(targetTable, &WelfareRow::id, id);
        // Read anew for each target, so that a hero who was given a template in the last pass is
        // not picked again. Once no hero with template 0 is left, the passes change nothing, and
        // later logins do no harm.
        List<SCMD1500Info> roster = heroes::all(session);
        const auto nobody = std::ranges::find(roster, Int16(0), &SCMD1500Info::b_mercCfgId);
        if (!target || target->role_id == 0 || nobody == roster.end())
            continue;
        nobody->b_mercCfgId = target->role_id;
        heroes::change(session, *nobody);
    }
});

const OnLevelsGained levelUp([](Session& session, int, int) {
    sendAwards(session, Kept<Earnings>(session, "welfareAwards"));
});

const OnRecharged recharge([](Session& session, int diamonds) {
    Kept<Earnings> earnings(session, "welfareAwards");
    // A total of its own, beside the one that the VIP level goes by. Like that one it is added in
    // 64 bits and limited.
    earnings.diamondsBought = saturated(std::int64_t{earnings.diamondsBought} + diamonds);
    sendAwards(session, earnings);
});

// Heroes gain levels in many ways, so the targets are looked at after every command.
const OnSuccess heroesGrew([](Session& session, const Request&) {
    // Spares the count over the whole roster after each command as long as the client has not
    // asked for its targets.
    if (session.inMemory<TargetsTold>().earned)
        sendTargets(session, true);
});

} // namespace
