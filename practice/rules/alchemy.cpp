// Gold for diamonds. Nothing is left to chance: any ten tries in a row bring one crit of each kind.
#include "net/records/alchemy.h"
#include "items/alchemy/LianJiDefine.h"
#include "items/alchemy/LianJinGlodVo.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

using namespace LianJiDefine;

constexpr int freeTries = VIPTypeDefine::VIP_PRIVILEGE_FREE_ALCHEMY;
constexpr int basePrice = 10, triesPerPriceStep = 5, tenTriesCostAsMuchAs = 9;
constexpr int baseGold = 1000, expPerTry = 2;
constexpr int emptyPool = 5000, poolPerTry = 200, triesToFillPool = 20;
constexpr int critKindByTry[] = {0, 1, 0, 0, 2, 0, 0, 0, 3, 0};
constexpr int expPerCritKind = 5;

struct Workshop {
    int tries = 0, paidTries = 0;
    int level = 1, exp = 0;
    int progress = 0, pool = 0;
};
BOOST_DESCRIBE_STRUCT(Workshop, (), (tries, paidTries, level, exp, progress, pool))

const LianJinGlodVo* levelRow(int level) {
    return sampleTables::find("LoadJIT/lianjin_exp_up.xml", &LianJinGlodVo::id, level);
}

int priceOf(const Workshop& shop, int tries) {
    const int single = basePrice + shop.paidTries / triesPerPriceStep;
    return tries == 1 ? single : single * tenTriesCostAsMuchAs;
}

bool payFor(Session& session, Workshop& shop, int tries) {
    if (tries == 1 && vip::hasUsesLeft(session, freeTries)) {
        vip::countUse(session, freeTries);
        return true;
    }
    if (!purse::pay(session, Currency::diamonds, priceOf(shop, tries)))
        return false;
    shop.paidTries += tries;
    return true;
}

void gainExp(Workshop& shop, int exp) {
    shop.exp += exp;
    while (levelRow(shop.level + 1) && shop.exp >= levelRow(shop.level + 1)->exp)
        shop.exp -= levelRow(++shop.level)->exp;
}

void brewOnce(Workshop& shop, SCMD2701& result) {
    const int critKind = critKindByTry[shop.tries++ % std::ssize(critKindByTry)];
    const LianJinGlodVo* level = levelRow(shop.level);
    result.a_gold += (baseGold + (level ? level->upGold : 0)) * (1 + critKind);
    gainExp(shop, expPerTry + critKind * expPerCritKind);
    if (critKind > 0) {
        result.c_baoji.push_back({.a_exp = critKind * expPerCritKind, .b_baoji = critKind});
        result.b_type = std::max<int>(result.b_type.value, TYPE_GET_BIG);
    }
    shop.pool += poolPerTry;
    if (++shop.progress >= triesToFillPool) {
        shop.progress = 0;
        result.a_gold += std::exchange(shop.pool, emptyPool);
        result.b_type = TYPE_GET_SUPER;
    }
}

void sendState(Session& session, const Workshop& shop) {
    session.send(2700, SCMD2700{.a_nextCost = priceOf(shop, 1),
                                .b_nextTenCost = priceOf(shop, 10),
                                .c_freeTimes = vip::limit(session, freeTries) - vip::usedToday(session, freeTries),
                                .d_exp = shop.progress,
                                .e_maxExp = triesToFillPool,
                                .f_pool = shop.pool,
                                .g_lianjiLv = shop.level,
                                .h_lianExp = shop.exp});
}

const Rule tellState(2700,
                     [](Session& session, const Request&) { sendState(session, Kept<Workshop>(session, "alchemy")); });

const Rule brew(2701, [](Session& session, const Request& request) {
    const int kind = request.as<Int8>().value;
    if (kind != TYPE_LIANJI_1 && kind != TYPE_LIANJI_10)
        return session.refuse("There is no such recipe.");
    const int tries = kind == TYPE_LIANJI_10 ? 10 : 1;
    Kept<Workshop> shop(session, "alchemy");
    if (!payFor(session, shop, tries))
        return;
    SCMD2701 result{.b_type = TYPE_GET_NORMAL};
    for (int done = 0; done < tries; ++done)
        brewOnce(shop, result);
    purse::add(session, Currency::gold, result.a_gold);
    session.send(2701, result);
    sendState(session, shop);
});

} // namespace
