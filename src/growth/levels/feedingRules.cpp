/*
 * Turns the picker's selection into what the pages show and what may be sent. chosen gives a
 * filtered Feeding, and the other rules work from that: experience and preview compute the
 * figures, while levelUp, plainLevelUp and breakthrough give an order with its questions, or a
 * refusal. Sums are made in 64 bits and then saturated to an int. The hero stands first in an
 * order, and the senders rely on that.
 */
#include "growth/levels/feedingRules.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "engine/base/saturated.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/picker/pickerRules.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

using namespace YLSelectInstance;

namespace {

constexpr std::size_t fewestCards = 4;
constexpr int lowestPreciousGrade = 5;

constexpr int noHeroText = 42, noFoodText = 43, noMaterialText = 68, nobodyToBreakThroughText = 69;

// Questions; the two texts after each are its buttons'.
constexpr int preciousText = 44, pastTheCapText = 47, alsoPastTheCapText = 50;
constexpr int plainPreciousText = 65, strongerMaterialText = 70;

// Text 44 brings buttons 45 and 46, so a question's three texts must stay next to each other.
GrowthQuestion question(int text) {
    return {LanguageConfig::Get(text), text + 1, text + 2};
}

// Material cards don't count, whatever their grade, and neither does a hero without a template.
bool isPrecious(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    return kind && kind->star >= lowestPreciousGrade && !kind->isMaterialCard();
}

GrowthOrder orderFor(const Feeding& feeding) {
    GrowthOrder order{.heroes = feeding.food};
    // The caller must have checked that there is a hero, for value() throws without one.
    order.heroes.insert(order.heroes.begin(), feeding.hero.value());
    return order;
}

// Null without a hero, a template or a row for this grade and level; callers take each case as
// nothing to show.
const MercExpCfgVo* experienceRow(const std::optional<MercBaseInfo>& hero) {
    const MercInitCfgVo* kind = hero ? templateOf(*hero) : nullptr;
    return kind ? roster().getExpCfgByMercIdAndLv(kind->star, hero->mercLv) : nullptr;
}

// Empty when the level stays the same or the hero's attributes aren't known, which leaves the gain
// labels blank.
std::optional<LevelPreview::Gains> gainsAt(const MercBaseInfo& hero, int level) {
    const SCMD1501Info* now = roster().getExInfoByMercId(hero.mercId);
    if (!now || level == hero.mercLv)
        return {};
    // The template can change with the level, so the one for the new level is looked up too.
    const SCMD1501Info then =
        roster().getAfterAttri(*now, hero.mercLv, level, hero.mercCfgId, roster().get_zz_cfgId(hero.mercCfgId, level));
    const auto gain = [&](int SCMD1501Info::*field) { return saturated(std::int64_t{then.*field} - now->*field); };
    return LevelPreview::Gains{gain(&SCMD1501Info::h_att), gain(&SCMD1501Info::i_def), gain(&SCMD1501Info::d_hp)};
}

} // namespace

int feedingRules::heroMode(int type) {
    return type == YLShengJiMrg::BREAKTHROUGH ? MERC_SELECT_TUPO_MAIN : MERC_SELECT_SHENGJI_MAIN;
}

int feedingRules::foodMode(int type) {
    return type == YLShengJiMrg::BREAKTHROUGH ? MERC_SELECT_TUPO_SUB : MERC_SELECT_SHENGJI_SUB;
}

Feeding feedingRules::chosen(int type) {
    YLSelectManager& choices = YLSelectManager::getInstance();
    Feeding feeding;
    if (const std::vector<int> heroes = choices.getSelections(heroMode(type)); !heroes.empty())
        feeding.hero = *roster().getBaseInfoByMercId(heroes.front());
    for (const int mercId : choices.getSelections(foodMode(type))) {
        const MercBaseInfo& hero = *roster().getBaseInfoByMercId(mercId);
        // Heroes above BENCH drop out for both types. A locked hero can't be fed for a level-up
        // but may serve as breakthrough material.
        if (hero.isChuZhan <= MercBaseInfo::BENCH && (hero.isLock <= 0 || type == YLShengJiMrg::BREAKTHROUGH))
            feeding.food.push_back(hero);
    }
    // Written back so that the picker agrees with the pages: a hero locked since it was chosen
    // also leaves the selection for a level-up.
    choices.setSelectArr(foodMode(type), idsOf(feeding.food));
    return feeding;
}

bool feedingRules::chooseCheapFood() {
    std::vector<MercBaseInfo> food = pickerRules::candidates(MERC_SELECT_SHENGJI_SUB);
    std::erase_if(food, std::not_fn(pickerRules::isCheapFood));
    YLSelectManager& choices = YLSelectManager::getInstance();
    // setCurSelectArr takes no mode, so the mode has to be set first.
    choices.setTYPE(MERC_SELECT_SHENGJI_SUB);
    choices.setCurSelectArr(idsOf(food));
    return !food.empty();
}

std::vector<MercBaseInfo> feedingRules::cardsFor(std::vector<MercBaseInfo> food) {
    // No food gives 4 cards, three give 4 and four give 5, so at least one empty card is left to
    // tap.
    food.resize(std::max(fewestCards, food.size() + 1));
    return food;
}

std::optional<FeedingExperience> feedingRules::experience(const Feeding& feeding) {
    const MercExpCfgVo* row = experienceRow(feeding.hero);
    if (!row)
        return {};
    const MercBaseInfo& hero = *feeding.hero;
    // The experience already held goes in negated, in 64 bits because the lowest int has no
    // positive counterpart. A negative result counts as no room.
    const int room = roster().calculate_exp_can_take(row->star, hero.mercLv, roster().getLvLimit(hero),
                                                     saturated(-std::int64_t{hero.mercExp}));
    return FeedingExperience{roster().calculate_eat_exp(feeding.food), std::max(0, room)};
}

std::optional<LevelPreview> feedingRules::preview(const Feeding& feeding) {
    const MercExpCfgVo* row = experienceRow(feeding.hero);
    if (!row || feeding.food.empty())
        return {};
    const MercBaseInfo& hero = *feeding.hero;
    const int cap = roster().getLvLimit(hero);
    // Includes what the hero already holds, so the level and the bar are reckoned from the start
    // of its present level.
    const int total = saturated(std::int64_t{hero.mercExp} + roster().calculate_eat_exp(feeding.food));
    const int level = hero.mercLv + roster().calculate_up_lv(row->star, hero.mercLv, cap, total);
    // The present bar is the held experience over what the level needs; the later one is already a
    // share, hence the divisor 1.
    return LevelPreview{{hero.mercLv, fraction(hero.mercExp, row->needExp)},
                        {level, fraction(roster().calculate_up_exp_scale(row->star, hero.mercLv, cap, total), 1)},
                        gainsAt(hero, level)};
}

GrowthOrder feedingRules::levelUp(const Feeding& feeding) {
    if (!feeding.hero)
        return refusedWith(noHeroText);
    if (feeding.food.empty())
        return refusedWith(noFoodText);
    GrowthOrder order = orderFor(feeding);
    const bool precious = std::ranges::any_of(feeding.food, isPrecious);
    if (precious)
        order.questions.push_back(question(preciousText));
    // Gaining 500 with room for 300 asks; gaining exactly 300 doesn't. After the question about
    // precious food another wording follows.
    if (const auto amounts = experience(feeding); amounts && amounts->gained > amounts->room)
        order.questions.push_back(question(precious ? alsoPastTheCapText : pastTheCapText));
    return order;
}

GrowthOrder feedingRules::plainLevelUp(const Feeding& feeding) {
    // An incomplete choice gives an empty order without a refusal text, unlike levelUp. The level
    // cap isn't asked about either.
    if (!feeding.hero || feeding.food.empty())
        return {};
    GrowthOrder order = orderFor(feeding);
    if (std::ranges::any_of(feeding.food, isPrecious))
        order.questions.push_back(question(plainPreciousText));
    return order;
}

GrowthOrder feedingRules::breakthrough(const Feeding& feeding) {
    // The material is checked before the hero, so with neither chosen the player is told about the
    // material.
    if (feeding.food.empty())
        return refusedWith(noMaterialText);
    if (!feeding.hero)
        return refusedWith(nobodyToBreakThroughText);
    // Either a higher level or a higher cap is enough: at equal levels, a material with cap 50
    // still counts as stronger than a hero with cap 40.
    const auto isStronger = [&](const MercBaseInfo& material) {
        return material.mercLv > feeding.hero->mercLv ||
               roster().getLvLimit(material) > roster().getLvLimit(*feeding.hero);
    };
    GrowthOrder order = orderFor(feeding);
    if (std::ranges::any_of(feeding.food, isStronger))
        order.questions.push_back(question(strongerMaterialText));
    return order;
}
