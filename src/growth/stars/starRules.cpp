/*
 * Works out what a hero's next star-up takes and gives, and turns the chosen hero into an order or
 * a refusal. `nextStep` joins the step's row with the resulting level, the new values if the
 * hero's have come, and the materials with the counts owned. The page draws from that result.
 * `order` computes it afresh and then checks for a step, the level and the materials in turn; the
 * first that fails decides the text.
 */
#include "growth/stars/starRules.h"

#include "core/tables/LanguageConfig.h"
#include "growth/teamCostRules.h"
#include "heroes/picker/YLSelectManager.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

namespace {

constexpr int levelTooLowText = 76, materialsShortText = 77;
constexpr int leavesTeamText = 78, goOnText = 79, stopText = 80;

// A new star starts below its first cap.
int levelAfter(const MercBaseInfo& hero, int resultId) {
    const MercInitCfgVo *before = templateOf(hero), *after = roster().getMercInitCfgVo(resultId);
    // Without both templates, or with the same star on both, there is no cap and the level stays.
    // With a cap of 40, a hero at level 60 comes out at 40 and one at 30 stays at 30.
    const MercTuPoCfgVo* caps =
        before && after && before->star != after->star ? roster().getTpVoByStar(after->star) : nullptr;
    return caps ? std::min(hero.mercLv, caps->defaultLvLimit) : hero.mercLv;
}

int ownedOf(const MerCpStuffVo& material) {
    return material.type == MerCpStuffVo::ITEM ? ItemManager::getInstance().get_num_by_cfg_id(material.id)
                                               : roster().get_stuff_num_by_cfg_noLock(material.id);
}

} // namespace

std::optional<StarUp> starRules::nextStep(const MercBaseInfo& hero) {
    YLCPManager& tables = YLCPManager::getInstance();
    const MercCpVo* row = tables.get_compose_cfg(hero.mercCfgId);
    if (!row)
        return {};

    StarUp step{.levelNeeded = row->lv, .result = {.mercCfgId = row->mer2, .mercLv = levelAfter(hero, row->mer2)}};
    if (const SCMD1501Info* values = roster().getExInfoByMercId(hero.mercId))
        step.values = tables.getAfterAttri(*values, hero.mercLv, step.result.mercLv, hero.mercCfgId, row->mer2);
    const std::vector<MerCpStuffVo> group = tables.get_compose_stuff(row->stuff_id);
    // A group fills at most as many slots as the page has. A row with a number of 0 or less leaves
    // its slot empty and does not move the later ones up.
    for (std::size_t slot = 0; slot < std::min(group.size(), step.materials.size()); ++slot)
        if (group[slot].num > 0)
            step.materials[slot] = StarMaterial{group[slot], ownedOf(group[slot])};
    return step;
}

GrowthOrder starRules::order() {
    const MercBaseInfo* hero = YLSelectManager::getInstance().getSelectMerc(YLSelectInstance::MERC_SELECT_CP_MAIN);
    const std::optional<StarUp> step = hero ? nextStep(*hero) : std::nullopt;
    // A hero at the end of its line gets the same text as no hero at all.
    if (!step)
        return refusedWith(NO_HERO_TEXT);
    if (hero->mercLv < step->levelNeeded)
        return refusedWith(levelTooLowText);
    // Empty slots count as met.
    if (std::ranges::any_of(step->materials, [](const auto& material) { return material && !material->isMet(); }))
        return refusedWith(materialsShortText);

    GrowthOrder order{.heroes = {*hero}};
    // Only the difference is added to the team's cost: a hero that goes from 10 to 13 adds 3.
    // Going over the cap raises a question and does not refuse the order.
    if (hero->isChuZhan == MercBaseInfo::BATTLE_TEAM && passesTeamCostCap(costOf({step->result}) - costOf({*hero})))
        order.questions.push_back({LanguageConfig::Get(leavesTeamText), goOnText, stopText});
    return order;
}
