// The roster, and the one place where a hero's values are worked out.
#include "practice/rules/heroes.h"

#include "engine/base/numbers.h"
#include "heroes/roster/HeroFormulas.h"
#include "heroes/roster/comboRules.h"
#include "net/records/codex.h"
#include "net/records/summon.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/items.h"
#include "practice/rules/vip.h"

#include <algorithm>

namespace {

using Combos = std::vector<const MercComboVo*>;
using heroes::Bonus;

// Keeps an account's heroes as records in the session state and works out their fighting values
// anew each time they are asked for. Changes to the roster first save which templates were owned
// so far, then edit the stored array, and mostly end in a push to the client. Values start from
// template and level, gather one bonus from combos, gear and hooks, and are raised by it in a
// single step. Heroes without an account take the same path, with gear and hooks left out.
constexpr int firstAdvanceLevel = 1;

Value::Array& stored(Session& session) {
    return session.state().edit("heroes").editArray();
}

// An id that the tables don't know gets one shared blank template, so callers read star, mainId or
// cost without a null check.
const MercInitCfgVo& kindOf(const SCMD1500Info& hero) {
    static const auto& unknown = forever(new MercInitCfgVo);
    const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
    return kind ? *kind : unknown;
}

// Gives each mainId in the line-up the highest star that it has anywhere in the roster, bench
// included. With one hero fielded at star 3 and another of the same mainId benched at star 5,
// activeCombos is handed 5.
Combos combosOf(const std::vector<SCMD1500Info>& roster) {
    std::map<int, int> bestStars, inLineUp;
    for (const SCMD1500Info& hero : roster) {
        const MercInitCfgVo& kind = kindOf(hero);
        bestStars[kind.mainId] = std::max(bestStars[kind.mainId], kind.star);
    }
    for (const SCMD1500Info& hero : roster)
        if (hero.d_chuzhan.value != MercBaseInfo::BENCH)
            inLineUp[kindOf(hero).mainId] = bestStars[kindOf(hero).mainId];
    return activeCombos(heroTables::combos(), inLineUp);
}

// What the heroes of one roster gain from each other.
struct Together {
    // Built once per roster and shared by the workOut calls for its heroes. Without an owner the
    // hook is skipped and `forAll` stays zero.
    Together(Session* owner, const std::vector<SCMD1500Info>& roster) : combos(combosOf(roster)) {
        if (owner)
            OnRosterValues::run(*owner, forAll);
    }

    Combos combos;
    Bonus forAll;
};

SCMD1501Info ofTemplateAndLevel(const SCMD1500Info& hero) {
    const MercAttCfgVo* growth = heroTables::growthOf(hero.b_mercCfgId.value);
    // Growth counts from the template's starting level: level 10 with an initLv of 1 passes 9.
    // Without a growth row the record starts blank.
    SCMD1501Info values = growth ? grownAttributes(*growth, hero.c_lv.value - kindOf(hero).initLv) : SCMD1501Info();
    // Integer division drops the remainder, so 129 attack gives 12. The inputs are the values
    // before any bonus, and the raising at the end of workOut leaves these three alone.
    values.j_str = values.h_att / 10; // the tables give none of these three
    values.k_int = values.e_maxHp / 100;
    values.l_aig = values.i_def / 10;
    values.a_mercId = hero.a_mercId;
    values.b_mercCfgId = hero.b_mercCfgId;
    if (const MercSkillCfgVo* skills = heroTables::skillsOf(hero.b_mercCfgId.value)) {
        for (const MercSkillCfgVo::Slot& slot : skills->skill)
            if (slot.skillId > 0 && slot.openLv <= hero.c_lv.value)
                values.o_skill.push_back({slot.skillId});
        values.r_lead_skill = skills->skill_lead;
        values.s_aoyi_skill = skills->skill_aoyi;
    }
    return values;
}

// `owner` is null for a hero of nobody's account.
SCMD1501Info workOut(Session* owner, const SCMD1500Info& hero, const Together& together) {
    SCMD1501Info values = ofTemplateAndLevel(hero);
    Bonus bonus = together.forAll;
    // Only fielded heroes named by the combo gain from it, though a benched one may have supplied
    // the star it was judged by.
    for (const MercComboVo* combo : together.combos)
        if (hero.d_chuzhan.value != MercBaseInfo::BENCH && std::ranges::count(combo->role_arr, kindOf(hero).mainId) > 0)
            bonus.add(combo->type, combo->value);
    if (owner) {
        // Gear goes into the flat amounts, so the percentages gathered here multiply it too.
        for (const ItemCfg* gear : bag::wornBy(*owner, static_cast<int>(hero.a_mercId))) {
            bonus.amounts.attack += gear->att;
            bonus.amounts.defence += gear->def;
            bonus.amounts.health += gear->hp;
        }
        // Runs before the raising, so what a handler adds to the bonus counts with the rest, and
        // attack, defence or health that it writes into `values` is raised as well.
        OnHeroValues::run(*owner, hero, bonus, values);
    }

    // With 100 attack, an amount of 20 and 10 percent this gives (100 + 20) * 110 / 100 = 132.
    // Rounding happens once, at the end.
    const auto raised = [&](int value, double heroes::Attributes::*part) {
        return toInt32(roundHalfUp((value + bonus.amounts.*part) * (100 + bonus.percents.*part) / 100));
    };
    values.h_att = raised(values.h_att, &heroes::Attributes::attack);
    values.i_def = raised(values.i_def, &heroes::Attributes::defence);
    values.d_hp = values.e_maxHp = raised(values.e_maxHp, &heroes::Attributes::health);
    return values;
}

heroes::LineUp lineUpAmong(Session* owner, std::vector<SCMD1500Info> roster) {
    std::ranges::stable_sort(roster, {}, [](const SCMD1500Info& hero) { return hero.e_pos.value; });
    // Built from the whole roster before the bench is filtered out, because benched heroes count
    // for the combos' stars.
    const Together together(owner, roster);
    heroes::LineUp lineUp;
    for (const SCMD1500Info& hero : roster)
        if (const int state = hero.d_chuzhan.value; state != MercBaseInfo::BENCH)
            (state == MercBaseInfo::MATES ? lineUp.mates : lineUp.team)
                .push_back({hero, workOut(owner, hero, together)});
    return lineUp;
}

int breakthroughsToReach(const SCMD1500Info& hero) {
    const MercTuPoCfgVo* rule = heroTables::breakthroughOf(kindOf(hero).star);
    if (!rule || rule->lvGrap <= 0 || hero.c_lv.value <= rule->defaultLvLimit)
        return 0;
    // Rounds up to whole steps. With a limit of 20 and a step of 5, levels 21 to 25 need one
    // breakthrough and level 26 needs two. The check above also keeps a step of 0 from being
    // divided by.
    return (hero.c_lv.value - rule->defaultLvLimit + rule->lvGrap - 1) / rule->lvGrap;
}

// Sends the whole roster even when one hero changed, since combos and the roster hook can shift
// the values of the others.
void pushExtendedRecords(Session& session) {
    const List<SCMD1500Info> roster = heroes::all(session);
    const Together together(&session, roster);
    SCMD1501 records;
    for (const SCMD1500Info& hero : roster)
        records.a_mercList.push_back(workOut(&session, hero, together));
    session.send(1501, records);
}

void pushFightPoint(Session& session) {
    session.send(1522, SCMD1522{heroes::lineUpOf(session).fightPoint()});
}

// Before every change of the roster, so that what leaves it stays collected.
std::set<int> rememberCollected(Session& session) {
    // This joins the saved set with the templates owned now, so saving it before the change keeps
    // a template that is about to be overwritten or removed. Callers get the set as it was before
    // the change.
    const std::set<int> templates = heroes::collected(session);
    session.state().set("collectedHeroes", Value::Array(templates.begin(), templates.end()));
    return templates;
}

bool isWorthShowingOff(int cfgId) {
    constexpr int leastGrade = 4, highestFighterCost = 500;
    const MercInitCfgVo* kind = heroTables::templateOf(cfgId);
    return kind && !kind->isMaterialCard() && kind->star >= leastGrade && kind->cost <= highestFighterCost;
}

// `known` is a copy that grows in the loop, so a template listed twice is announced once. The ones
// worth showing off are gathered into a single message.
void announceFirstOwned(Session& session, const std::vector<int>& cfgIds, std::set<int> known) {
    SCMD1542 showOff;
    for (const int cfgId : cfgIds) {
        if (!known.insert(cfgId).second)
            continue;
        session.send(3011, SCMD3011{cfgId});
        session.send(3001, SCMD3001{.a_id = cfgId, .d_state = 1});
        if (isWorthShowingOff(cfgId))
            showOff.a_arr.push_back({cfgId});
    }
    if (!showOff.a_arr.empty())
        session.send(1542, showOff);
}

const Rule sendCollected(3010, [](Session& session, const Request&) {
    SCMD3010 record;
    for (const int cfgId : heroes::collected(session))
        record.a_list.push_back({cfgId});
    session.send(3010, record);
});

const Rule sendRoster(1500, [](Session& session, const Request&) { heroes::pushRoster(session); });

const Rule sendFightPoint(1522, [](Session& session, const Request&) { pushFightPoint(session); });

// Resets the counter that addAll raises by one for each new hero.
const Rule seeNewHeroes(1519, [](Session& session, const Request&) { session.state().set("unseenHeroes", 0); });

const Rule lock(1548, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1548>();
    if (std::optional<SCMD1500Info> hero = heroes::find(session, wish.a_mercId)) {
        hero->h_lock = wish.b_isLock.value != 0;
        // Storing sends nothing to the client. An unknown id never gets here, so the throw in
        // store is not reached.
        heroes::store(session, *hero);
    }
});

} // namespace

// The player's own hero is the one that was picked when the role was made.
List<SCMD1500Info> heroes::all(Session& session) {
    List<SCMD1500Info> list;
    for (const Value& hero : session.state()["heroes"].array()) {
        list.push_back(fromValue<SCMD1500Info>(hero));
        list.back().i_advan_lv = std::max<int>(list.back().i_advan_lv.value, firstAdvanceLevel);
        // For the player's own hero the role's entry overrules the stored template; store keeps
        // the two in step.
        if (hero["_isPlayer"].toFlag())
            list.back().b_mercCfgId = session.state()["role"]["g_creatCfg"].toInt();
    }
    return list;
}

// Gives a copy: edits to it count only once they are passed to store or change.
std::optional<SCMD1500Info> heroes::find(Session& session, unsigned mercId) {
    const List<SCMD1500Info> roster = all(session);
    const auto found = std::ranges::find(roster, mercId, &SCMD1500Info::a_mercId);
    return found == roster.end() ? std::nullopt : std::optional(*found);
}

std::set<int> heroes::collected(Session& session) {
    std::set<int> templates;
    for (const Value& cfgId : session.state()["collectedHeroes"].array())
        templates.insert(cfgId.toInt());
    for (const SCMD1500Info& hero : all(session))
        templates.insert(hero.b_mercCfgId.value);
    return templates;
}

unsigned heroes::add(Session& session, int cfgId, int level) {
    return addAll(session, {cfgId}, level).front();
}

// Returns one id per entry of `cfgIds`, in the same order, which `add` relies on. An empty list
// adds nothing but still pushes and answers.
std::vector<unsigned> heroes::addAll(Session& session, const std::vector<int>& cfgIds, int level) {
    const std::set<int> known = rememberCollected(session);
    Value& state = session.state();
    std::vector<unsigned> mercIds;
    for (const int cfgId : cfgIds) {
        const auto mercId = static_cast<unsigned>(state["nextHeroId"].toInt());
        // The counter only moves forward here, so the id of a removed hero is not handed out
        // again.
        state.set("nextHeroId", mercId + 1);
        state.set("unseenHeroes", state["unseenHeroes"].toInt() + 1);
        stored(session).push_back(toValue(SCMD1500Info{.a_mercId = mercId, .b_mercCfgId = cfgId, .c_lv = level}));
        mercIds.push_back(mercId);
    }
    pushRoster(session);
    pushFightPoint(session); // a better grade counts for the combos even on the bench
    session.answer("1518");
    announceFirstOwned(session, cfgIds, known);
    return mercIds;
}

void heroes::store(Session& session, const SCMD1500Info& hero) {
    rememberCollected(session);
    const auto found = std::ranges::find_if(
        stored(session), [&](const Value& other) { return other["a_mercId"].toInt64() == hero.a_mercId; });
    if (found == stored(session).end())
        throw std::invalid_argument("there is no hero " + std::to_string(hero.a_mercId));
    const Value fields = toValue(hero);
    // Copies field by field instead of replacing the entry, so that keys outside the record, such
    // as `_isPlayer`, survive.
    for (const auto& [name, value] : fields.object())
        found->set(name, value);
    // Reading takes this hero's template from the role, so without this line a new template would
    // be lost at the next read.
    if ((*found)["_isPlayer"].toFlag())
        session.state().edit("role").set("g_creatCfg", hero.b_mercCfgId.value);
}

void heroes::change(Session& session, const SCMD1500Info& hero) {
    // Taken before storing; afterwards the new template would already count as collected and never
    // be announced.
    const std::set<int> known = collected(session);
    store(session, hero);
    pushRoster(session);
    pushFightPoint(session);
    announceFirstOwned(session, {hero.b_mercCfgId.value}, known);
}

void heroes::remove(Session& session, const std::vector<unsigned>& mercIds) {
    rememberCollected(session);
    SCMD1502 gone;
    for (const unsigned mercId : mercIds) {
        // An id that is not there, or is listed a second time, erases nothing and is skipped, so
        // gear and hook are handled once per hero.
        if (!std::erase_if(stored(session), [&](const Value& hero) { return hero["a_mercId"].toInt64() == mercId; }))
            continue;
        bag::undress(session, static_cast<int>(mercId));
        OnHeroGone::run(session, static_cast<int>(mercId));
        gone.a_mercList.push_back({mercId});
    }
    if (gone.a_mercList.empty())
        return;
    session.send(1502, gone);
    // Those who stay may have lost a combo or its star, so their values go out again.
    pushValues(session);
}

// The client drops base records that come before any extended one.
void heroes::pushRoster(Session& session) {
    pushExtendedRecords(session);
    session.send(1500, SCMD1500{all(session)});
}

void heroes::pushValues(Session& session) {
    pushExtendedRecords(session);
    pushFightPoint(session);
}

int heroes::costCap(Session& session) {
    return heroTables::costCap(session.state()["role"]["c_level"].toInt()) +
           vip::limit(session, VIPTypeDefine::VIP_PRIVILEGE_EXTRA_COST);
}

// Works out `hero` as passed, but takes the combos from the stored roster, so edits not yet stored
// don't reach them.
SCMD1501Info heroes::valuesOf(Session& session, const SCMD1500Info& hero) {
    return workOut(&session, hero, Together(&session, all(session)));
}

heroes::LineUp heroes::lineUpOf(Session& session) {
    return lineUpAmong(&session, all(session));
}

heroes::LineUp heroes::lineUpOf(const cast::Player& player) {
    LineUp lineUp = lineUpOf(player.team, player.mates);
    for (std::vector<Hero>* group : {&lineUp.team, &lineUp.mates})
        for (Hero& hero : *group)
            for (int* value : {&hero.values.h_att, &hero.values.i_def, &hero.values.d_hp, &hero.values.e_maxHp})
                *value = *value * player.strength / 100;
    return lineUp;
}

heroes::LineUp heroes::lineUpOf(const std::vector<cast::Hero>& team, const std::vector<cast::Hero>& mates) {
    std::vector<SCMD1500Info> roster;
    const auto enter = [&](const std::vector<cast::Hero>& group, int state) {
        for (const auto& [cfgId, level] : group) {
            // Serves as both id and position and runs on through the mates: after a team of three,
            // the first mate is 4. Sorting by position therefore keeps the given order.
            const int number = static_cast<int>(roster.size()) + 1;
            roster.push_back({static_cast<unsigned>(number), cfgId, level, state, number});
            roster.back().g_tupo = breakthroughsToReach(roster.back());
        }
    };
    enter(team, MercBaseInfo::BATTLE_TEAM);
    enter(mates, MercBaseInfo::MATES);
    return lineUpAmong(nullptr, roster);
}

int heroes::LineUp::fightPoint() const {
    constexpr int healthPerPoint = 5;
    int point = 0;
    // Mates don't count. Health is divided per hero: 200 attack, 100 defence and 1003 health make
    // 200 + 100 + 200 = 500.
    for (const auto& [base, values] : team)
        point += values.h_att + values.i_def + values.e_maxHp / healthPerPoint;
    return point;
}

int heroes::LineUp::cost() const {
    int sum = 0;
    for (const Hero& hero : team)
        sum += kindOf(hero.base).cost;
    return sum;
}

void heroes::Bonus::add(std::string_view key, double value) {
    Attributes& share = key.ends_with("_rate") ? percents : amounts;
    // "att_rate" is cut to "att" and goes to the percentages; plain "att" has no suffix to find,
    // so it stays whole and goes to the amounts. Other attributes are ignored.
    const std::string_view attribute = key.substr(0, key.find("_rate"));
    if (attribute == "att")
        share.attack += value;
    else if (attribute == "def")
        share.defence += value;
    else if (attribute == "hp")
        share.health += value;
}
