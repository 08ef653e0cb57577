/*
 * Turns the two chosen heroes and the ticked parts into a plan for the page, and a plan into an
 * order for the server. `planForChoice` gives a mere hint if the choice is no valid pair;
 * otherwise `planFor` works out the offers, the parts that hold, the heroes' outcome and the
 * price. `plan` then adds the items owned and the diamonds for the missing ones. `order` relies on
 * these finished figures and returns a refusal, or the heroes with the questions still to be
 * agreed to. No plan is kept here, so each call follows the roster, the bag and the choice of that
 * moment.
 */
#include "growth/inheritance/inheritanceRules.h"

#include "core/color/Color.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/saturated.h"
#include "growth/inheritance/AwakeningSource.h"
#include "growth/inheritance/YLDeliverMgr.h"
#include "growth/sharedTexts.h"
#include "growth/teamCostRules.h"
#include "heroes/picker/YLFilterHelper.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/picker/YLSortHelper.h"
#include "heroes/skills/SkillMgr.h"
#include "items/bag/ItemManager.h"
#include "pages/sources/GuildSource.h"
#include "skills/talents/TalentController.h"

#include <algorithm>

using namespace YLSelectInstance;
using Side = InheritancePair::Side;

namespace {

constexpr int lowestMainGrade = 3, lowestAwakeningGrade = 4;
constexpr std::uint32_t hintColor = 0xFFFF00;

constexpr int ultimateText = 1232, leaderSkillText = 1233, talentsText = 1234;
constexpr int noHeirText = 1235, noGiverText = 1236, sameHeroText = 1237;
constexpr int becomesText = 1238, starsText = 1239, levelUnitText = 1240;
constexpr int itemsShortText = 757, nothingToPassText = 1231;
constexpr int teamCostText = 1257, lostExperienceText = 1258, agreeText = 723;

// Gives no side if nobody is chosen or the hero has no template. The hero is copied into the side,
// but `kind` is a reference to the template, which therefore has to outlive the pair.
std::optional<Side> chosenIn(int mode) {
    const MercBaseInfo* hero = YLSelectManager::getInstance().getSelectMerc(mode);
    const MercInitCfgVo* kind = hero ? templateOf(*hero) : nullptr;
    if (!kind)
        return {};
    return Side{*hero, *kind, TalentController::getInstance().getTalentNum(hero->mercId),
                AwakeningSource::levelOf(hero->mercId)};
}

bool canAwaken(const Side& side) {
    return side.kind.star >= lowestAwakeningGrade && AwakeningSource::isOpenTo(side.kind.career);
}

// Fills in the texts of the parts that this pair may pass. A part left without text is not on
// offer, and both the page and `planFor` go by that.
void offerParts(const InheritancePair& pair, InheritancePlan& plan) {
    const auto offer = [&](std::size_t part, std::string words, int grade = 1) {
        plan.offers[part] = {std::move(words), Color::StarColor(grade)};
    };
    offer(InheritedPart::level, LanguageConfig::phrase("等级,突破,星级"));
    // The two skills are the giver's. An id without a skill behind it leaves that part off the
    // list.
    if (const SCMD1501Info* values = roster().getExInfoByMercId(pair.giver.hero.mercId)) {
        if (const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(values->s_aoyi_skill.value))
            offer(InheritedPart::ultimate, LanguageConfig::Get(ultimateText) + skill->skillName, skill->quality);
        if (const LeaderSkillVo* skill = SkillMgr::getInstance().getLeaderSkillVo(values->r_lead_skill.value))
            offer(InheritedPart::leaderSkill, LanguageConfig::Get(leaderSkillText) + skill->name, skill->quality);
    }
    // The parts below need two elite heroes. For others, this return leaves their texts empty.
    if (!pair.areElite())
        return;
    offer(InheritedPart::talents, LanguageConfig::Get(talentsText));
    // Equal advance levels are not enough; the giver's has to be higher.
    if (pair.giver.hero.advanLv > pair.heir.hero.advanLv)
        offer(InheritedPart::advance, LanguageConfig::phrase("进阶等级"));
    if (canAwaken(pair.heir) && canAwaken(pair.giver))
        offer(InheritedPart::awakening, LanguageConfig::phrase("职业觉醒"));
}

// "Zephyr will have 4 stars+1, 92/150 levels": `grade` is the template whose star the hero will have.
std::vector<TextSegment> outcomeLine(const Side& side, const MercInitCfgVo& grade, int level, int cap) {
    const std::uint32_t color = Color::StarColor(grade.star);
    const std::string state = grade.state > 0 ? "+" + std::to_string(grade.state) : "";
    return {{side.kind.name, Color::StarColor(side.kind.star)},
            {LanguageConfig::Get(becomesText), Color::COLOR_WHITE},
            {std::to_string(grade.star) + LanguageConfig::Get(starsText) + state, color},
            {", ", Color::COLOR_WHITE},
            {std::to_string(level) + "/" + std::to_string(cap), color},
            {LanguageConfig::Get(levelUnitText), Color::COLOR_WHITE}};
}

// Counts what the levels gained since level 1 are worth at the hero's star: with `killExp` 100 at
// level 1 and 5000 at level 20, it is 4900. Experience held within the current level is not
// included, and a missing row makes it 0.
int experienceEarned(const Side& side) {
    const MercExpCfgVo* now = roster().getExpCfgByMercIdAndLv(side.kind.star, side.hero.mercLv);
    const MercExpCfgVo* first = roster().getExpCfgByMercIdAndLv(side.kind.star, 1);
    return now && first ? now->killExp - first->killExp : 0;
}

// The heir goes on from the level of whoever has the better star, with the other's experience on top.
void previewLevels(const InheritancePair& pair, InheritancePlan& plan) {
    // The level caps go with the breakthroughs: with caps of 60 and 80, an heir whose giver is
    // ahead gets 80 and leaves 60. The swap has to come before the calculations below, which use
    // the heir's cap.
    int heirCap = roster().getLvLimit(pair.heir.hero), giverCap = roster().getLvLimit(pair.giver.hero);
    if (pair.passesBreakthroughs())
        std::swap(heirCap, giverCap);
    // If a heir of 3 stars at level 40 takes over from a giver of 4 stars at level 25, the base is
    // the giver: the result starts from level 25 at 4 stars, and the heir's own experience is
    // added.
    const Side& base = pair.passesStar() ? pair.giver : pair.heir;
    const Side& donor = pair.passesStar() ? pair.heir : pair.giver;
    const int star = base.kind.star, level = base.hero.mercLv;
    // Held in 64 bits, so that neither the sign change nor the sum below can overflow before
    // `saturated` narrows it.
    const std::int64_t held = base.hero.mercExp;

    const int passed = experienceEarned(donor);
    // Room below zero counts as none. A donor at level 1 brings 0 and so never sets the warning,
    // even at the cap.
    plan.isExpMax = passed > std::max(0, roster().calculate_exp_can_take(star, level, heirCap, saturated(-held)));
    const int reached = level + roster().calculate_up_lv(star, level, heirCap, saturated(held + passed));
    plan.heirLine = outcomeLine(pair.heir, base.kind, reached, heirCap);
    // The giver is left with the donor's star, which is the heir's former one after an exchange,
    // and starts again at level 1.
    plan.giverLine = outcomeLine(pair.giver, donor.kind, 1, giverCap);
}

int addedTeamCost(const InheritancePair& pair) {
    // The team's cost changes just when its member takes the star of a hero outside it. If both
    // are in the team, the exchange leaves the sum as it was. With costs of 12 for the giver and 9
    // for the heir, 3 are added.
    const bool counts = pair.passesStar() && pair.heir.hero.isChuZhan == MercBaseInfo::BATTLE_TEAM &&
                        pair.giver.hero.isChuZhan != MercBaseInfo::BATTLE_TEAM;
    return counts ? pair.giver.kind.cost - pair.heir.kind.cost : 0;
}

InheritancePlan planFor(const InheritancePair& pair, InheritedParts ticked) {
    // The order of heir and giver matters: `YLDeliverCtrl` reads them back as the first and the
    // last hero.
    InheritancePlan plan{.heroes = {pair.heir.hero, pair.giver.hero}};
    offerParts(pair, plan);
    // A tick holds only with an offer behind it, so a tick left on a hidden row neither costs
    // anything nor is sent.
    for (std::size_t part = 0; part < ticked.size(); ++part)
        plan.parts[part] = ticked[part] && !plan.offers[part].text.empty();
    // Without the level, no hero changes star or level, and the outcome lines stay empty.
    if (plan.parts[InheritedPart::level])
        previewLevels(pair, plan);
    plan.isCostMax = passesTeamCostCap(plan.parts[InheritedPart::level] ? addedTeamCost(pair) : 0);
    plan.total = YLDeliverMgr::getInstance().total(pair, plan.parts);
    return plan;
}

InheritancePlan planForChoice(InheritedParts ticked) {
    const std::optional<Side> heir = chosenIn(MERC_SELECT_DELIVER_MAIN), giver = chosenIn(MERC_SELECT_DELIVER_SUB);
    // With neither hero chosen, the heir is asked for first. These plans have no heroes, by which
    // `order` knows them.
    if (!heir || !giver)
        return {.hint = {LanguageConfig::Get(heir ? noGiverText : noHeirText), hintColor}};
    if (heir->hero.mercId == giver->hero.mercId)
        return {.hint = {LanguageConfig::Get(sameHeroText), Color::COLOR_RED}};
    return planFor({*heir, *giver}, ticked);
}

} // namespace

std::vector<MercBaseInfo> inheritanceRules::candidates() {
    // Both rows of the page use this one list, so the same hero can be picked twice;
    // `planForChoice` turns that down.
    return YLSortHelper::sorted(YLFilterHelper::getMercs(MERC_SELECT_DELIVER_MAIN, {.minStar = lowestMainGrade}));
}

InheritancePlan inheritanceRules::plan(InheritedParts ticked) {
    InheritancePlan plan = planForChoice(ticked);
    plan.owned = ItemManager::getInstance().get_num_by_cfg_id(YLDeliverMgr::getInstance().getCostItemCfg());
    // With 50 needed, 30 owned and a value of 5 diamonds, 20 are missing and `autoCost` is 100. A
    // surplus counts as 0 missing. The product is formed in 64 bits and narrowed after that.
    const std::int64_t missing = std::max<std::int64_t>(0, std::int64_t{plan.total} - plan.owned);
    plan.autoCost = saturated(missing * EntryMgr::getInstance().getSysInt(InheritancePrices::DIAMONDS_PER_ITEM_VALUE));
    return plan;
}

GrowthOrder inheritanceRules::order(const InheritancePlan& plan, bool autoBuy) {
    // The hint that the page shows serves as the refusal too.
    if (plan.heroes.empty())
        return {.refusal = plan.hint.text};
    if (std::ranges::any_of(plan.heroes, [](const MercBaseInfo& hero) { return GuildSource::isLent(hero.mercId); }))
        return refusedWith(lentText);
    // The shortage comes before the test for ticks, but without any ticked part the total is 0 and
    // it cannot apply.
    if (plan.owned < plan.total && !autoBuy)
        return refusedWith(itemsShortText);
    if (plan.parts.none())
        return {.refusal = LanguageConfig::phrase("请先选择传递项目后再确认传递")};
    // Parts are ticked here, yet their rows add up to no price, and such an inheritance is
    // refused.
    if (plan.total == 0)
        return refusedWith(nothingToPassText);
    if (autoBuy && AccountInfo::diamond < plan.autoCost)
        return refusedWith(tooFewDiamondsText);

    GrowthOrder order{.heroes = plan.heroes, .terms = plan.autoCost};
    // The warnings are independent, so none, one or both questions may be added, the team's cost
    // first.
    for (const auto& [isDue, question] : {std::pair{plan.isCostMax, teamCostText}, {plan.isExpMax, lostExperienceText}})
        if (isDue)
            order.questions.push_back(
                {.text = LanguageConfig::Get(question), .agreeText = agreeText, .box = GrowthQuestion::modal});
    return order;
}
