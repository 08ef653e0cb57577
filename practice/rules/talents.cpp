// The talents of elite heroes: attributes train by the clock and for free, skills rise by scrolls and luck.
#include "practice/rules/talents.h"

#include "net/records/notices.h"
#include "practice/game/Rule.h"
#include "practice/game/recordValues.h"
#include "practice/game/worldClock.h"
#include "practice/heroTables.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/upgradeCost.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "skills/talents/talentRules.h"

namespace {

using namespace talentRules;

// The scale of the success values: a draw below 10,000 fails if it reaches the row's value, so
// 2,500 would succeed one time in four.
constexpr int secondsAMinute = 60, sureSuccess = 10'000;

// Slots count from 1, so the level of slot n stands at index n - 1. A trainingEnd of 0 means that
// nothing is in training.
struct StoredTalents {
    int mercId = 0;
    List<int> levels; // by slot
    int trainingEnd = 0, points = 0;
};
BOOST_DESCRIBE_STRUCT(StoredTalents, (), (mercId, levels, trainingEnd, points))

struct TalentBook {
    List<StoredTalents> heroes;
};
BOOST_DESCRIBE_STRUCT(TalentBook, (), (heroes))

std::map<int, Talents> allTalents(Session& session) {
    std::map<int, Talents> byHero;
    for (StoredTalents& stored : fromValue<TalentBook>(session.state()["talents"]).heroes) {
        Talents& talents = byHero[stored.mercId] = {.trainingEnd = stored.trainingEnd, .points = stored.points};
        // Fits a stored list of another length to the present number of slots: a longer one is
        // cut, and a shorter one is filled up.
        stored.levels.resize(talents.levels.size());
        std::ranges::copy(stored.levels, talents.levels.begin());
    }
    return byHero;
}

SCMD1544Info entryOf(int mercId, const Talents& talents) {
    SCMD1544Info entry = talents.entry(mercId);
    // The client gets the seconds that are left, not the end itself. Once the end has passed, this
    // is 0 rather than a negative number.
    entry.e_leftTime = std::max(0, talents.trainingEnd - worldClock::now());
    return entry;
}

// Replaces the hero's whole entry, so there is one for each hero, and sends just that hero to the
// client. It does not push the hero's values; callers that raise or reset a level do so
// themselves.
void storeAndPush(Session& session, int mercId, const Talents& talents) {
    Kept<TalentBook> book(session, "talents");
    std::erase_if(book.heroes, [&](const StoredTalents& stored) { return stored.mercId == mercId; });
    book.heroes.push_back(
        {mercId, {talents.levels.begin(), talents.levels.end()}, talents.trainingEnd, talents.points});
    session.send(1544, SCMD1544{{entryOf(mercId, talents)}});
}

// Throws when the level has no row, so callers may use the result without a check.
const TalentXiuLian& trainingRow(int level) {
    const TalentXiuLian* row = sampleTables::find("LoadJIT/talent_xiulian.xml", &TalentXiuLian::id, level);
    if (!row)
        throw std::invalid_argument("there is no talent level " + std::to_string(level));
    return *row;
}

// Looks up the hero's identity, then the attribute group of that identity. Null means that this
// hero has no talents.
const TalentAttrGroup* groupOf(const SCMD1500Info& hero) {
    const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
    const auto* row = sampleTables::find("LoadJIT/talent_yingling.xml", &TalentYingLing::id, kind ? kind->mainId : 0);
    return row ? sampleTables::find("LoadJIT/talent_atrr_group.xml", &TalentAttrGroup::id, row->attrGroupId) : nullptr;
}

bool isOwnedElite(Session& session, int mercId) {
    const std::optional<SCMD1500Info> hero = heroes::find(session, mercId);
    return hero && groupOf(*hero) && heroTables::templateOf(hero->b_mercCfgId.value)->isElite();
}

void tell(Session& session, int code, const std::string& words) {
    session.send(9002, SCMD9002{code, words});
}

// Only running trainings of heroes still owned take up a place. An entry left behind by a lost
// hero does not block one.
bool hasPlaceToTrain(Session& session) {
    const auto trains = [&](const auto& entry) {
        return entry.second.trainingEnd != 0 && heroes::find(session, static_cast<unsigned>(entry.first));
    };
    return std::ranges::count_if(allTalents(session), trains) <
           vip::limit(session, VIPTypeDefine::VIP_PRIVILEGE_SKILL_TALENT);
}

// talents is a copy, so the refusals below leave the stored state as it was.
void startTraining(Session& session, int mercId, Talents talents, int slot) {
    if (talents.level(slot) >= Talents::TOP_ATTRIBUTE_LEVEL)
        return session.refuse(RESULT_CODE, "attr_reach_max_level");
    // Attributes train one at a time and in a fixed order: the slot asked for must be the very one
    // that nextAttribute gives.
    if (talents.trainingEnd != 0 || nextStep(talents) != TalentStep::attribute || slot != nextAttribute(talents))
        return session.refuse("That attribute cannot be trained now.");
    if (!hasPlaceToTrain(session))
        return session.refuse("All your training places are taken.");
    // The table counts in minutes and the clock in seconds: a needTime of 30 ends 1,800 seconds
    // from now.
    talents.trainingEnd = worldClock::now() + trainingRow(trainingRowLevel(talents)).needTime * secondsAMinute;
    storeAndPush(session, mercId, talents);
}

void endTraining(Session& session, int mercId, Talents talents) {
    // The slot in training is not stored. nextAttribute works it out from the levels again, and
    // startTraining has accepted no other.
    const int slot = nextAttribute(talents);
    ++talents.levels[slot - 1];
    // Cleared together with the raise, or the same training could be ended again for another
    // level.
    talents.trainingEnd = 0;
    storeAndPush(session, mercId, talents);
    heroes::pushValues(session);
    tell(session, ATTRIBUTE_RAISED_CODE, std::to_string(slot));
}

bool payForUpgrade(Session& session, const CCMD1536& wish, const TalentXiuLian& terms) {
    // The price of sure success is added only if the player asked for it.
    const UpgradeCost cost{terms.skillNeedProId, terms.skillNeedProNum, terms.proPrice(),
                           wish.c_mustSucess.value != 0 ? terms.sucessPrice : 0};
    // Without automatic buying, missing scrolls end the request before anything is paid.
    if (wish.b_autoBuy.value == 0 && cost.missing(session) > 0) {
        session.refuse(RESULT_CODE, "not_enought_item");
        return false;
    }
    return cost.pay(session, wish.b_autoBuy.value != 0);
}

void upgradeSkill(Session& session, const CCMD1536& wish, Talents talents) {
    // A number above LAST_SKILL asks for the same skill to be raised with a saved point. Taking
    // off the offset gives the real slot.
    const bool byPoint = wish.d_skillId.value > Talents::LAST_SKILL;
    const int slot = wish.d_skillId.value - (byPoint ? POINT_SLOT_OFFSET : 0);
    if (!Talents::isSkill(slot) || nextStep(talents) != TalentStep::skill || (byPoint && talents.points == 0))
        return session.refuse("That skill cannot be raised now.");
    if (talents.level(slot) >= Talents::TOP_SKILL_LEVEL)
        return session.refuse(RESULT_CODE, "skill_reach_max_level");

    // The terms are read from the levels as they stand before the raise. A saved point then costs
    // nothing and cannot fail. Otherwise the payment comes first and the dice after it, so a
    // failed try still costs its scrolls; only a paid sure success skips the dice.
    const TalentXiuLian& terms = trainingRow(upgradeRowLevel(talents));
    if (byPoint)
        --talents.points;
    else if (!payForUpgrade(session, wish, terms))
        return;
    else if (wish.c_mustSucess.value == 0 && Dice::of(session).below(sureSuccess) >= terms.sucessValue)
        return tell(session, RESULT_CODE, "failed_to_upgrade");
    ++talents.levels[slot - 1];
    storeAndPush(session, wish.a_mercId.value, talents);
    heroes::pushValues(session);
    tell(session, RESULT_CODE, "skill_ok");
}

// Uses one hourglass, which brings the end nearer by the minutes in its row. If that reaches the
// present, the training ends at once; otherwise the new end is stored.
void turnHourglass(Session& session, int mercId, Talents talents) {
    if (bag::count(session, SPEED_UP_ITEM) == 0)
        return session.refuse("You have no hourglass.");
    bag::take(session, SPEED_UP_ITEM, 1);
    talents.trainingEnd -= bag::row(SPEED_UP_ITEM).eat_exp * secondsAMinute;
    if (talents.trainingEnd <= worldClock::now())
        endTraining(session, mercId, talents);
    else
        storeAndPush(session, mercId, talents);
}

const Rule tellList(1544, [](Session& session, const Request&) {
    SCMD1544 list;
    // Talents of heroes no longer owned stay in the state but are not listed.
    for (const auto& [mercId, talents] : allTalents(session))
        if (heroes::find(session, mercId))
            list.a_talentList.push_back(entryOf(mercId, talents));
    session.send(1544, list);
});

const Rule upgrade(1536, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1536>();
    const int mercId = wish.a_mercId.value;
    if (!isOwnedElite(session, mercId))
        return session.refuse("Only elite heroes have talents.");
    const Talents talents = allTalents(session)[mercId];
    // One request serves both: an attribute's slot starts a training, and any other number is
    // taken for a skill.
    if (Talents::isAttribute(wish.d_skillId.value))
        startTraining(session, mercId, talents, wish.d_skillId.value);
    else
        upgradeSkill(session, wish, talents);
});

const Rule finishNow(1545, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1545>();
    const int mercId = wish.a_mercId.value;
    const Talents talents = allTalents(session)[mercId];
    // A hero without an entry has an end of 0 as well and is refused here.
    if (talents.trainingEnd == 0)
        return session.refuse("That hero is not in training.");
    if (wish.b_useSpeedGoods.value != 0)
        return turnHourglass(session, mercId, talents);
    // The second under way counts as over, or the price could exceed the one that the player has agreed to.
    const int secondsLeft = talents.trainingEnd - worldClock::now() - 1;
    // Uses the same row that set the length of the training, as the levels change only when it
    // ends.
    const int price = finishPrice(trainingRow(trainingRowLevel(talents)), secondsLeft);
    if (purse::pay(session, Currency::diamonds, price))
        endTraining(session, mercId, talents);
});

// A client whose clock runs ahead asks again a second later.
const Rule timeIsOver(1546, [](Session& session, const Request& request) {
    const int mercId = request.as<CCMD1546>().a_merId.value;
    const Talents talents = allTalents(session)[mercId];
    // A request that comes too early gets no answer and changes nothing.
    if (talents.trainingEnd != 0 && talents.trainingEnd <= worldClock::now())
        endTraining(session, mercId, talents);
});

const Rule resetSkills(1537, [](Session& session, const Request& request) {
    const int mercId = request.as<CCMD1537>().a_mercId.value;
    Talents talents = allTalents(session)[mercId];
    if (talents.skillSum() == 0)
        return session.refuse("There is nothing to reset.");
    // The price goes by the sum of all skill levels, so it has to be read before they are cleared.
    if (!purse::pay(session, Currency::diamonds, trainingRow(talents.skillSum()).resetPrice))
        return;
    // Each level comes back as a point: skills at 3 and 2 with 1 point saved give 6. This must
    // come before the fill, which would make the sum 0.
    talents.points += talents.skillSum();
    // Slots count from 1, so this index is the first one after the attributes. Their trained
    // levels stay.
    std::fill(talents.levels.begin() + Talents::LAST_ATTRIBUTE, talents.levels.end(), 0);
    storeAndPush(session, mercId, talents);
    heroes::pushValues(session);
    tell(session, RESULT_CODE, "true");
});

// Adds a hero's talents to its values: attributes go into the shared bonus, and skills are listed
// in the record with their levels. A hero without a talent group or a row of skills gets neither.
const OnHeroValues talentShare([](Session& session, const SCMD1500Info& hero, heroes::Bonus& gain,
                                  SCMD1501Info& record) {
    const TalentAttrGroup* group = groupOf(hero);
    const MercSkillCfgVo* skills = heroTables::skillsOf(hero.b_mercCfgId.value);
    if (!group || !skills)
        return;
    const Talents talents = allTalents(session)[static_cast<int>(hero.a_mercId)];
    for (int slot = 1; slot <= Talents::LAST_ATTRIBUTE; ++slot)
        if (const auto* row = sampleTables::find("LoadJIT/talent_attr.xml", &TalentAttr::id, group->attrs()[slot - 1]))
            gain.add(row->attrType, bonus(*row, talents.level(slot)));
    // Skills that have not been raised yet are left out of the record.
    for (int slot = Talents::FIRST_SKILL; slot <= Talents::LAST_SKILL; ++slot)
        if (talents.level(slot) > 0)
            record.p_skills_level.push_back({skills->skill[Talents::skillNumber(slot)].skillId, talents.level(slot)});
});

const OnInheritance exchangeTalents([](Session& session, const CCMD1541& wish) {
    if (wish.e_talent.value == 0)
        return;
    // Both entries come from this one copy, so the first store cannot affect the second.
    // Everything changes hands: levels, saved points and a training under way with its end.
    std::map<int, Talents> before = allTalents(session);
    storeAndPush(session, wish.a_id.value, before[wish.b_id.value]);
    storeAndPush(session, wish.b_id.value, before[wish.a_id.value]);
});

} // namespace

// The level of the first slot alone, not a sum over the slots.
int talentLevelOf(Session& session, int mercId) {
    return allTalents(session)[mercId].level(1);
}
