// Ultimates and leader skills: an account has one candidate of each kind, which it re-rolls or has a hero learn.
#include "heroes/skills/skillRows.h"
#include "net/records/skills.h"
#include "practice/game/Rule.h"
#include "practice/game/recordValues.h"
#include "practice/rules/Dice.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/sampleTables.h"

namespace {

// Each kind has its own counter, so an account gets three free re-rolls of ultimates and three of
// leader skills.
constexpr int freeRerollsADay = 3;
// Indexed by quality, which must lie from 0 to 5. A row of quality 1 weighs 16 and one of quality
// 5 weighs 1, so the first is sixteen times as likely to come as the second. Quality 0 is not
// drawn.
constexpr int weightByQuality[] = {0, 16, 8, 4, 2, 1};

struct Learnt {
    unsigned mercId = 0;
    int skillId = 0;
};
BOOST_DESCRIBE_STRUCT(Learnt, (), (mercId, skillId))

struct Training {
    int candidate = 0;
    List<Learnt> learnt;
};
BOOST_DESCRIBE_STRUCT(Training, (), (candidate, learnt))

// Of either table.
struct SkillRow {
    int id = 0, type = 0, quality = 0;
};
BOOST_DESCRIBE_STRUCT(SkillRow, (), (id, type, quality))

struct Kind {
    std::string_view name; // of its state and of its daily counter
    std::string_view table;
    int rowType;
    int priceValue;
    // A pointer to member, so that the same code can read and write the right field of a hero's
    // record for either kind.
    Int16 SCMD1501Info::*heroField;
};
constexpr Kind ultimates{"ultimateTraining", "BIN/LoadJIT/skillMain.xml", BaseSkillMainVo::ULTIMATE, 65,
                         &SCMD1501Info::s_aoyi_skill};
constexpr Kind leaderSkills{"leaderTraining", "LoadJIT/leader_skill.xml", 0, 68, &SCMD1501Info::r_lead_skill};

// Gives a copy for reading. Changes go through Kept instead.
Training stateOf(Session& session, const Kind& kind) {
    return fromValue<Training>(session.state()[kind.name]);
}

void sendState(Session& session) {
    session.send(1530, SCMD1530{freeRerollsADay - daily::count(session, ultimates.name),
                                freeRerollsADay - daily::count(session, leaderSkills.name),
                                stateOf(session, ultimates).candidate, stateOf(session, leaderSkills).candidate});
}

// Draws by weight among the table's rows of the right type. The present candidate weighs 0, so a
// re-roll always brings another skill.
int drawAnother(Session& session, const Kind& kind, int candidate) {
    const std::vector<SkillRow> rows = sampleTables::rows<SkillRow>(kind.table);
    // Unfit rows get a weight of 0 rather than being left out, as the drawn index must point into
    // rows too.
    std::vector<int> weights;
    for (const SkillRow& row : rows)
        weights.push_back(row.type == kind.rowType && row.id != candidate ? weightByQuality[row.quality] : 0);
    return rows[Dice::of(session).weighted(weights)].id;
}

// A free use is tried first, and diamonds are asked for only when none is left. If the payment
// fails too, the candidate stays.
void reroll(Session& session, const Kind& kind) {
    if (!daily::use(session, kind.name, freeRerollsADay) &&
        !purse::pay(session, Currency::diamonds, sampleTables::systemValue(kind.priceValue)))
        return;
    Kept<Training> training(session, kind.name);
    training.candidate = drawAnother(session, kind, training.candidate);
    // sendState reads the session's state afresh, so the new candidate has to be written before it
    // is told.
    training.writeNow();
    sendState(session);
}

// Drops what the hero has learnt of this kind before adding the new skill, so a hero has at most
// one entry in each list.
void teach(Training& training, unsigned mercId, int skillId) {
    std::erase_if(training.learnt, [&](const Learnt& earlier) { return earlier.mercId == mercId; });
    training.learnt.push_back({mercId, skillId});
}

void learn(Session& session, const Kind& kind, const Request& request) {
    const auto mercId = static_cast<unsigned>(request.as<Int32>().value);
    Kept<Training> training(session, kind.name);
    if (training.candidate == 0 || !heroes::find(session, mercId))
        return session.refuse("That needs a hero and a skill to learn.");
    // The exchange hands over the candidate and leaves 0 behind, so one candidate can be learnt
    // only once. The next hero needs a new re-roll.
    teach(training, mercId, std::exchange(training.candidate, 0));
    // Both calls below work from the session, so the lesson is written first.
    training.writeNow();
    heroes::pushRoster(session);
    sendState(session);
}

const Rule tellState(1530, [](Session& session, const Request&) { sendState(session); });
const Rule rerollUltimate(1531, [](Session& session, const Request&) { reroll(session, ultimates); });
const Rule rerollLeaderSkill(1532, [](Session& session, const Request&) { reroll(session, leaderSkills); });
const Rule learnUltimate(1533, [](Session& session, const Request& request) { learn(session, ultimates, request); });
const Rule learnLeaderSkill(1534,
                            [](Session& session, const Request& request) { learn(session, leaderSkills, request); });

const OnNewDay renewFreeRerolls(sendState);

// Puts the learnt skills into the hero's record. A hero without an entry keeps whatever the field
// already holds.
const OnHeroValues learntSkills([](Session& session, const SCMD1500Info& hero, heroes::Bonus&, SCMD1501Info& record) {
    for (const Kind& kind : {ultimates, leaderSkills})
        for (const Learnt& learnt : stateOf(session, kind).learnt)
            if (learnt.mercId == hero.a_mercId)
                record.*kind.heroField = learnt.skillId;
});

// Swaps the skills of two heroes by teaching each the other's. Both must be owned, as value()
// throws on a hero that is not found.
void exchange(Session& session, const Kind& kind, unsigned heirId, unsigned giverId) {
    const auto skillOf = [&](unsigned mercId) {
        return (heroes::valuesOf(session, heroes::find(session, mercId).value()).*kind.heroField).value;
    };
    // Both are read before either is taught. With 11 on the heir and 22 on the giver, the heir
    // ends with 22 and the giver with 11.
    const int heirs = skillOf(heirId), givers = skillOf(giverId);
    Kept<Training> training(session, kind.name);
    teach(training, heirId, givers);
    teach(training, giverId, heirs);
}

// The player chooses each kind by its own flag, so one, both or neither may be exchanged.
const OnInheritance exchangeSkills([](Session& session, const CCMD1541& wish) {
    if (wish.c_aoyi.value != 0)
        exchange(session, ultimates, wish.a_id.value, wish.b_id.value);
    if (wish.d_lead.value != 0)
        exchange(session, leaderSkills, wish.a_id.value, wish.b_id.value);
});

} // namespace
