/*
 * Finds the player's own hero and the classes open to it, and checks a change before it is sent.
 * `order` gives the first refusal that applies, or else an order with the hero, a question that
 * names the price, and the new template as its terms.
 */
#include "growth/classes/classRules.h"

#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "growth/sharedTexts.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

constexpr int noOwnHeroText = 1874, inTeamText = 1875, amongMatesText = 1877;
constexpr int questionText = 1878;

} // namespace

const MercBaseInfo* classRules::mainHero() {
    YLStartManager& roster = YLStartManager::getInstance();
    const auto found = roster.heroesWhere([&](const auto&, const auto& kind) { return roster.isMainHero(kind); });
    // `found` ends with this function, so the pointer is fetched from the roster by id and not
    // taken from the list.
    return found.empty() ? nullptr : roster.getBaseInfoByMercId(found.front().mercId);
}

std::vector<int> classRules::classesOf(const MercBaseInfo& hero) {
    // The hero's own template leads to the row, so the list returned contains it too.
    for (const auto& [id, row] : YLStartManager::getInstance().getZhuanZhiVo())
        if (std::ranges::count(row.gvocations, hero.mercCfgId) > 0)
            return row.gvocations;
    return {};
}

int classRules::price() {
    return EntryMgr::getInstance().getSysInt(PRICE_VALUE);
}

GrowthOrder classRules::order(int slot) {
    const MercBaseInfo* hero = mainHero();
    if (!hero)
        return refusedWith(noOwnHeroText);
    if (hero->isChuZhan == MercBaseInfo::BATTLE_TEAM)
        return refusedWith(inTeamText);
    if (hero->isChuZhan == MercBaseInfo::MATES)
        return refusedWith(amongMatesText);
    if (AccountInfo::diamond < price())
        return refusedWith(tooFewDiamondsText);

    const std::vector<int> classes = classesOf(*hero);
    // The page's -1 for no choice ends here, in an order with neither heroes nor a refusal.
    if (slot < 0 || slot >= std::ssize(classes))
        return {};
    if (classes[slot] == hero->mercCfgId)
        return refusedWith(SAME_CLASS_TEXT);
    return {.heroes = {*hero},
            .questions = {{.text = LanguageConfig::substitute(questionText, price()), .box = GrowthQuestion::modal}},
            .terms = classes[slot]};
}
