// The awakening of elite heroes. Only the skills of a hero's active branch count in its values.
#include "practice/rules/awakening.h"

#include "net/records/awakening.h"
#include "net/records/notices.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"
#include "treasures/awakening/VocationAwakeVo.h"

namespace {

constexpr int branches = 3, lowestStar = 4;
constexpr int resetPriceValue = 204;

// The levels go by the order of a career's skills, so that they can pass to a hero of another career.
struct Awakening {
    int mercId = 0, branch = 0;
    List<int> levels{};
};
BOOST_DESCRIBE_STRUCT(Awakening, (), (mercId, branch, levels))

struct Awakenings {
    Awakening* find(int mercId) {
        const auto found = std::ranges::find(heroes, mercId, &Awakening::mercId);
        return found == heroes.end() ? nullptr : &*found;
    }
    Awakening& of(int mercId) {
        Awakening* found = find(mercId);
        return found ? *found : heroes.emplace_back(Awakening{.mercId = mercId});
    }

    List<Awakening> heroes;
};
BOOST_DESCRIBE_STRUCT(Awakenings, (), (heroes))

const std::vector<VocationAwakeVo>& table() {
    return sampleTables::kept<VocationAwakeVo>("LoadJIT/vocation_awake.xml");
}

const VocationAwakeVo* rowOf(int id, int level) {
    for (const VocationAwakeVo& row : table())
        if (row.id == id && row.level == level)
            return &row;
    return nullptr;
}

// Every skill of the hero's career; none for a hero that can't awaken.
List<SCMD1560Info> skillsOf(const SCMD1500Info& hero, const List<int>& levels = {}) {
    const MercInitCfgVo& kind = growth::kindOf(hero);
    List<SCMD1560Info> skills;
    for (const VocationAwakeVo& row : table())
        if (row.career == kind.career && row.level == 1 && kind.isElite() && kind.star >= lowestStar)
            skills.push_back({row.awakeId, row.id, skills.size() < levels.size() ? levels[skills.size()] : 0});
    return skills;
}

SCMD1560 recordOf(const SCMD1500Info& hero, const Awakening& state) {
    return {state.branch, state.mercId, skillsOf(hero, state.levels)};
}

// Nobody, with the request refused, unless the hero can awaken.
std::optional<SCMD1500Info> eligibleHero(Session& session, int mercId) {
    const std::optional<SCMD1500Info> hero = heroes::find(session, static_cast<unsigned>(mercId));
    if (hero && !skillsOf(*hero).empty())
        return hero;
    session.refuse("That hero cannot awaken.");
    return std::nullopt;
}

void storeAndPush(Session& session, Kept<Awakenings>& all, const SCMD1500Info& hero) {
    const SCMD1560 record = recordOf(hero, all.of(static_cast<int>(hero.a_mercId)));
    all.writeNow();
    session.send(1560, record);
    heroes::pushValues(session);
}

bool payFor(Session& session, const VocationAwakeVo& level) {
    if (bag::count(session, level.propIIId) < level.propIINum) {
        session.send(9003, SCMD9003{level.propIIId});
        session.skipAnswers();
        return false;
    }
    if (!purse::pay(session, Currency::gold, level.propINum))
        return false;
    bag::take(session, level.propIIId, level.propIINum);
    return true;
}

const Rule tellAll(1561, [](Session& session, const Request&) {
    const Kept<Awakenings> all(session, "awakenings");
    SCMD1561 list;
    for (const Awakening& state : all.heroes)
        if (const std::optional<SCMD1500Info> hero = heroes::find(session, static_cast<unsigned>(state.mercId)))
            list.a_vocationList.push_back(recordOf(*hero, state));
    session.send(1561, list);
});

// The client moves the mark only for a hero whose state it has, so that goes out first.
const Rule activate(1559, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1559>();
    const int mercId = wish.a_merId.value, branch = wish.b_awakeid.value;
    if (branch < 1 || branch > branches)
        return session.refuse("There is no such branch.");
    const std::optional<SCMD1500Info> hero = eligibleHero(session, mercId);
    if (!hero)
        return;
    Kept<Awakenings> all(session, "awakenings");
    if (!all.find(mercId))
        session.send(1560, recordOf(*hero, all.of(mercId)));
    all.of(mercId).branch = branch;
    all.writeNow();
    session.send(1559, SCMD1559{mercId, branch});
    heroes::pushValues(session);
});

const Rule learn(1560, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1560>();
    const std::optional<SCMD1500Info> hero = eligibleHero(session, wish.a_merId.value);
    if (!hero)
        return;
    Kept<Awakenings> all(session, "awakenings");
    const Awakening* before = all.find(wish.a_merId.value);
    const VocationAwakeVo* next = nullptr;
    List<int> levels;
    for (const SCMD1560Info& skill : skillsOf(*hero, before ? before->levels : List<int>())) {
        levels.push_back(skill.c_level.value);
        if (skill.b_skillId.value == wish.c_skillId.value)
            next = rowOf(skill.b_skillId.value, ++levels.back());
    }
    if (!next)
        return session.refuse("There is nothing more to learn there.");
    if (!payFor(session, *next))
        return;
    all.of(wish.a_merId.value).levels = levels;
    storeAndPush(session, all, *hero);
});

const Rule reset(1565, [](Session& session, const Request& request) {
    const int mercId = request.as<CCMD1565>().a_merId.value;
    const std::optional<SCMD1500Info> hero = eligibleHero(session, mercId);
    if (!hero)
        return;
    if (awakeningLevelOf(session, *hero) == 0)
        return session.refuse("That hero has no skills to reset.");
    if (!purse::pay(session, Currency::diamonds, sampleTables::systemValue(resetPriceValue)))
        return;
    Kept<Awakenings> all(session, "awakenings");
    all.of(mercId) = {.mercId = mercId};
    storeAndPush(session, all, *hero);
});

const OnInheritance exchangeAwakenings([](Session& session, const CCMD1541& wish) {
    if (wish.g_vocationAwake.value == 0)
        return;
    Kept<Awakenings> all(session, "awakenings");
    const int heir = wish.a_id.value, giver = wish.b_id.value;
    const Awakening heirs = all.of(heir), givers = all.of(giver);
    all.of(heir) = {heir, givers.branch, givers.levels};
    all.of(giver) = {giver, heirs.branch, heirs.levels};
    for (const int mercId : {heir, giver})
        if (const std::optional<SCMD1500Info> hero = heroes::find(session, static_cast<unsigned>(mercId)))
            storeAndPush(session, all, *hero);
});

const OnHeroValues addActiveBranch([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus, SCMD1501Info&) {
    Kept<Awakenings> all(session, "awakenings");
    if (const Awakening* state = all.find(static_cast<int>(hero.a_mercId)))
        for (const SCMD1560Info& skill : skillsOf(hero, state->levels))
            if (const VocationAwakeVo* row = rowOf(skill.b_skillId.value, skill.c_level.value))
                if (row->awakeId == state->branch)
                    bonus.add(row->attrName, row->attrValue);
});

} // namespace

int awakeningLevelOf(Session& session, const SCMD1500Info& hero) {
    Kept<Awakenings> all(session, "awakenings");
    int highest = 0;
    if (const Awakening* state = all.find(static_cast<int>(hero.a_mercId)))
        for (const SCMD1560Info& skill : skillsOf(hero, state->levels))
            highest = std::max<int>(highest, skill.c_level.value);
    return highest;
}
