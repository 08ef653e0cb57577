// Level-up, breakthrough, star-up and class change. Each answer goes out before the heroes that it has changed.
#include "practice/rules/growth.h"

#include "core/tables/idList.h"
#include "growth/classes/classRules.h"
#include "growth/stars/YLCPManager.h"
#include "home/task/TaskVo.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/tasks.h"
#include "practice/sampleTables.h"

#include <algorithm>
#include <set>

using growth::kindOf;

namespace {

// Handles the requests that make a hero stronger or turn it into another, and holds the helpers
// that other rules share for this. Each handler checks the whole request before it takes anything,
// works on a copy of the hero, and keeps the result through `heroes::change` or `heroes::store`;
// until then the session still holds the old hero. Level, cap and food value are looked up in
// tables by star, which `kindOf` derives from the hero's template, so changing `b_mercCfgId`
// changes them all at once.
constexpr int success = 1;
constexpr int mainHeroesValue = 30, mainHeroMentorsValue = 36;

struct MaterialRow {
    int id = 0, item_id = 0, num = 0, type = 0;
};
BOOST_DESCRIBE_STRUCT(MaterialRow, (), (id, item_id, num, type))

bool isListedIn(int systemValue, int id) {
    return std::ranges::count(idList(sampleTables::systemText(systemValue)), id) > 0;
}

bool isMainHero(const SCMD1500Info& hero) {
    return isListedIn(mainHeroesValue, kindOf(hero).mainId);
}

// Experience needed to leave the present level. A missing row gives 0, which `gainExperience`
// takes as the end of the table.
int needExp(const SCMD1500Info& hero) {
    const MercExpCfgVo* row = heroTables::experienceOf(kindOf(hero).star, hero.c_lv.value);
    return row ? row->needExp : 0;
}

// Highest level for the present star and number of breakthroughs: with a default limit of 20, a
// step of 5 and two breakthroughs it is 20 + 2 * 5 = 30. Without a rule it is 0, so such a hero
// counts as being at its cap.
int capOf(const SCMD1500Info& hero) {
    const MercTuPoCfgVo* rule = heroTables::breakthroughOf(kindOf(hero).star);
    return rule ? rule->defaultLvLimit + hero.g_tupo.value * rule->lvGrap : 0;
}

// Empty unless each is another spare hero.
std::vector<SCMD1500Info> sparesAmong(Session& session, const std::vector<int>& mercIds, unsigned eaterId) {
    std::vector<SCMD1500Info> spares;
    // The set drops duplicates, so a hero named twice counts and is used up once. One unfit hero
    // voids the whole choice, and callers cannot tell that from an empty one.
    for (const unsigned mercId : std::set<unsigned>(mercIds.begin(), mercIds.end())) {
        const std::optional<SCMD1500Info> hero = heroes::find(session, mercId);
        if (!hero || mercId == eaterId || !growth::isSpare(session, *hero))
            return {};
        spares.push_back(*hero);
    }
    return spares;
}

void consume(Session& session, const std::vector<SCMD1500Info>& food) {
    std::vector<unsigned> mercIds;
    for (const SCMD1500Info& hero : food)
        mercIds.push_back(hero.a_mercId);
    heroes::remove(session, mercIds);
}

// Pairs old and new values for the client and lists the skills that only the grown hero has. Both
// heroes are passed in, so it works before the growth is stored.
SCMD1519 levelGain(Session& session, const SCMD1500Info& before, const SCMD1500Info& after) {
    const SCMD1501Info old = heroes::valuesOf(session, before), now = heroes::valuesOf(session, after);
    SCMD1519 gain{before.b_mercCfgId, after.b_mercCfgId, before.c_lv, after.c_lv,  old.h_att,
                  now.h_att,          old.i_def,         now.i_def,   old.e_maxHp, now.e_maxHp};
    const auto idOf = [](const SCMD1501Skill& skill) { return skill.a_skillId.value; };
    for (const SCMD1501Skill& skill : now.o_skill)
        if (std::ranges::count(old.o_skill, idOf(skill), idOf) == 0)
            gain.k_skills.push_back(idOf(skill));
    return gain;
}

const Rule feed(1511, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1511>();
    const std::optional<SCMD1500Info> before = heroes::find(session, wish.a_mercId);
    const std::vector<SCMD1500Info> food = sparesAmong(session, wish.b_mercArr, wish.a_mercId);
    // The lock is tested here because `isSpare` ignores it.
    if (!before || food.empty() || std::ranges::any_of(food, [](const auto& hero) { return hero.h_lock.value != 0; }))
        return session.refuse("These heroes cannot be fed.");

    // `before` stays untouched, as the level comparison and `levelGain` need the old state.
    SCMD1500Info hero = *before;
    for (const SCMD1500Info& fed : food)
        growth::gainExperience(hero, growth::killExp(kindOf(fed).star, fed.c_lv.value));
    const bool hasRisen = hero.c_lv.value > before->c_lv.value;
    if (hasRisen)
        session.send(1519, levelGain(session, *before, hero));
    // The answer is the experience still missing for the next level, such as 100 - 60 = 40, or 0
    // if the hero has just risen or stands at its cap.
    session.send(1511, SCMD1511{hasRisen || hero.c_lv.value >= capOf(hero) ? 0 : needExp(hero) - hero.f_exp});
    consume(session, food);
    heroes::change(session, hero);
    tasks::countDeed(session, TaskTarget::heroLevel);
});

const Rule breakThrough(1517, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1517>();
    std::optional<SCMD1500Info> hero = heroes::find(session, wish.a_mercId);
    // A null rule covers both an unknown hero and a star without a breakthrough row.
    const MercTuPoCfgVo* rule = hero ? heroTables::breakthroughOf(kindOf(*hero).star) : nullptr;
    if (!rule || capOf(*hero) >= rule->lvLimit)
        return session.refuse("This hero's cap cannot rise.");
    // Fit are a hero of the same template, the one template that the rule names, and for the
    // player's main hero also the listed mentors.
    const auto serves = [&](const SCMD1500Info& material) {
        const int cfgId = material.b_mercCfgId.value;
        return cfgId == hero->b_mercCfgId.value || cfgId == rule->tpId ||
               (isMainHero(*hero) && isListedIn(mainHeroMentorsValue, cfgId));
    };
    const std::vector<SCMD1500Info> materials = sparesAmong(session, wish.b_mercArr, wish.a_mercId);
    // The number must match exactly after duplicates are dropped; with `num` 2, the same twin
    // named twice gives one material and is refused.
    if (std::ssize(materials) != rule->num || !std::ranges::all_of(materials, serves))
        return session.refuse("That takes a twin or a mentor.");

    // This raises the cap by one `lvGrap`; level and experience stay as they are.
    hero->g_tupo = hero->g_tupo.value + 1;
    session.send(1517, SCMD1517{success});
    consume(session, materials);
    heroes::change(session, *hero);
});

// The least grown go first. Fewer than the row asks for when there are no more.
std::vector<SCMD1500Info> materialHeroes(Session& session, const MaterialRow& row, unsigned eaterId) {
    std::vector<SCMD1500Info> found = heroes::all(session);
    std::erase_if(found, [&](const SCMD1500Info& hero) {
        return hero.b_mercCfgId.value != row.item_id || hero.a_mercId == eaterId || hero.h_lock.value ||
               !growth::isSpare(session, hero);
    });
    // Heroes of equal level keep their roster order, so the check and the later consumption choose
    // by the same order.
    std::ranges::stable_sort(found, {}, [](const SCMD1500Info& hero) { return hero.c_lv.value; });
    found.resize(std::min<std::size_t>(found.size(), row.num));
    return found;
}

const Rule starUp(1520, [](Session& session, const Request& request) {
    std::optional<SCMD1500Info> hero = heroes::find(session, request.as<CCMD1520>().id);
    // The step is found by the template that the hero has now, and names both its materials and
    // the template that follows.
    const MercCpVo* step =
        hero ? sampleTables::find("LoadJIT/yl_compose.xml", &MercCpVo::mer1, hero->b_mercCfgId.value) : nullptr;
    if (!step || hero->c_lv.value < step->lv)
        return session.refuse("This hero is not ready for another star.");
    std::vector<MaterialRow> materials = sampleTables::rows<MaterialRow>("LoadJIT/merc_upstar_stuff.xml");
    std::erase_if(materials, [&](const MaterialRow& row) { return row.id != step->stuff_id; });
    // All rows are checked before any is taken, so a refusal costs nothing. Items are counted in
    // the bag, heroes by how many spare ones can be found.
    for (const MaterialRow& row : materials)
        if (row.num > (row.type == MerCpStuffVo::ITEM ? bag::count(session, row.item_id)
                                                      : std::ssize(materialHeroes(session, row, hero->a_mercId))))
            return session.refuse("Some materials are missing.");

    session.send(1520, SCMD1520{success});
    for (const MaterialRow& row : materials)
        if (row.type == MerCpStuffVo::ITEM)
            bag::take(session, row.item_id, row.num);
        else
            consume(session, materialHeroes(session, row, hero->a_mercId));

    // Read before the template changes, since `kindOf` would then give the new star.
    const int oldStar = kindOf(*hero).star;
    hero->b_mercCfgId = step->mer2;
    // A new star starts without breakthroughs. `g_tupo` must be cleared before `capOf` is asked: a
    // hero of level 50 whose new star has a default limit of 40 falls to 40, while old
    // breakthroughs would still raise that cap.
    if (kindOf(*hero).star != oldStar) {
        hero->g_tupo = 0;
        hero->c_lv = std::min(hero->c_lv.value, capOf(*hero));
    }
    growth::changeWithinTeamCost(session, *hero);
});

const Rule changeClass(1564, [](Session& session, const Request& request) {
    const auto wish = request.as<SCMD1564>();
    std::optional<SCMD1500Info> hero = heroes::find(session, wish.a_worldId.value);
    const MercInitCfgVo* wanted = heroTables::templateOf(wish.b_mercCfgId.value);
    if (!hero || !isMainHero(*hero) || hero->d_chuzhan.value != MercBaseInfo::BENCH)
        return session.refuse("Only your own hero changes its class, and not while it is in the line-up.");
    // `templateOf` supplies both rows, so comparing addresses tells whether the wanted class is
    // the present one. The equal star keeps the level within the same cap.
    if (!wanted || !isListedIn(mainHeroesValue, wanted->mainId) || wanted->star != kindOf(*hero).star ||
        wanted == &kindOf(*hero))
        return session.refuse("That is no other class of this grade.");
    // Payment comes last among the conditions, so that no refused request costs diamonds.
    if (!purse::pay(session, Currency::diamonds, sampleTables::systemValue(classRules::PRICE_VALUE)))
        return;
    hero->b_mercCfgId = wanted->id;
    session.send(1564, wish);
    heroes::change(session, *hero);
});

} // namespace

// Looks at line-up, main hero and loans, but not at `h_lock`; callers that spare locked heroes
// test it themselves, as feeding and star-up do.
bool growth::isSpare(Session& session, const SCMD1500Info& hero) {
    return hero.d_chuzhan.value == MercBaseInfo::BENCH && !isMainHero(hero) && !guilds::isLent(session, hero.a_mercId);
}

// The reference is to the table row, not to the hero, so it does not follow a later change of
// `b_mercCfgId`.
const MercInitCfgVo& growth::kindOf(const SCMD1500Info& hero) {
    const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
    if (!kind)
        throw std::invalid_argument("there is no hero template " + std::to_string(hero.b_mercCfgId.value));
    return *kind;
}

int growth::killExp(int star, int level) {
    const MercExpCfgVo* row = heroTables::experienceOf(star, level);
    return row ? row->killExp : 0;
}

// Raises the hero level by level and carries the rest over. With 20 in hand, 200 gained and needs
// of 100 and then 150, it rises once and keeps 120. The hero is only changed in place; the caller
// has to store it.
void growth::gainExperience(SCMD1500Info& hero, int experience) {
    hero.f_exp += experience;
    // The need is looked up anew for each level. The test for more than 0 stops the rise where the
    // table has no row; otherwise a need of 0 would lift the hero straight to its cap.
    while (hero.c_lv.value < capOf(hero) && needExp(hero) > 0 && hero.f_exp >= needExp(hero)) {
        hero.f_exp -= needExp(hero);
        hero.c_lv = hero.c_lv.value + 1;
    }
    if (hero.c_lv.value >= capOf(hero))
        hero.f_exp = 0;
}

List<SCMD2003YLLevUp> growth::teach(Session& session, const fight::Party& party, int experience) {
    List<SCMD2003YLLevUp> risen;
    for (const fight::Fighter& fighter : party.team) {
        std::optional<SCMD1500Info> hero = heroes::find(session, static_cast<unsigned>(fighter.id));
        if (!hero) // he has left the account since
            continue;
        const int oldLevel = hero->c_lv.value;
        gainExperience(*hero, experience);
        // Heroes are stored one by one without a message; the roster and the values go out once,
        // after the loop.
        heroes::store(session, *hero);
        if (hero->c_lv.value > oldLevel)
            risen.push_back({hero->b_mercCfgId.value, oldLevel, hero->c_lv.value});
    }
    heroes::pushRoster(session);
    heroes::pushValues(session);
    return risen;
}

void growth::changeWithinTeamCost(Session& session, SCMD1500Info hero) {
    // Stored first, because the line-up's cost is worked out from the session and has to include
    // the hero as it is now.
    heroes::store(session, hero);
    if (hero.d_chuzhan.value == MercBaseInfo::BATTLE_TEAM &&
        heroes::lineUpOf(session).cost() > heroes::costCap(session)) {
        // Leaving the team also clears the position, and the final state is what `heroes::change`
        // gets.
        hero.d_chuzhan = MercBaseInfo::BENCH;
        hero.e_pos = 0;
    }
    heroes::change(session, hero);
}
