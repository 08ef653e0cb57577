/*
 * Derives the page's figures from a server record and the level table in LianJiMgr, keeping no
 * state of its own.
 */
#include "items/alchemy/alchemyRules.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "items/alchemy/LianJiMgr.h"

namespace {

constexpr int critKinds = 3, firstCritText = 1855;

} // namespace

int alchemyRules::bonusGold(const SCMD2700& state) {
    const LianJinGlodVo* level = LianJiMgr::getInstance().getCurrentExpGoldByLv(state.g_lianjiLv.value);
    // A level without a row adds nothing.
    return level ? level->upGold : 0;
}

double alchemyRules::levelShare(const SCMD2700& state) {
    const LianJinGlodVo* next = LianJiMgr::getInstance().getNextLianExpGoldByLv(state.g_lianjiLv.value);
    // No row for the next level means the last one is reached, which fills the bar.
    return next ? fraction(state.h_lianExp, next->exp) : 1;
}

std::string alchemyRules::critWords(const SCMD2701BaoJiInfo& crit) {
    const int kind = crit.b_baoji.value;
    // Kinds 1 to 3 map to consecutive texts, so kind 2 reads 1856; another kind shows the bare
    // number.
    const std::string lead = kind >= 1 && kind <= critKinds ? LanguageConfig::Get(firstCritText + kind - 1) : "";
    return lead + std::to_string(crit.a_exp.value);
}
