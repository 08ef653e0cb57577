/*
 * Decides which heroes may be given and what a new offer costs, and asks the player before
 * diamonds or heroes are spent. The page reads the price and the fitting heroes from here, and its
 * two buttons lead to askAndRefresh and askAndTrade. Once confirmed, the request goes through
 * YLExchangeConroller, which talks to the server.
 */
#include "summon/exchange/exchangeRules.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/rechargeQuestion.h"
#include "summon/exchange/YLExchangeConroller.h"
#include "tips/ifUnchanged.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "vip/VipManager.h"

#include <algorithm>

using YLSelectInstance::MERC_SELECT_YL_EXCHANGE;

namespace {

constexpr int refreshPriceValue = 163, tradedGrade = 4;
constexpr int tooFewText = 1709, refreshText = 1710, tradeText = 1719;

// Only a hero of exactly grade 4 who is unlocked and on the bench can be given; one without a
// template does not fit.
bool fits(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    return kind && kind->star == tradedGrade && hero.isLock == 0 && hero.isChuZhan == MercBaseInfo::BENCH;
}

void buyRefresh() {
    // The price is read again after the answer, and the request goes out only if the player has
    // enough diamonds.
    if (hasDiamondsOrAsks(exchangeRules::refreshPrice()))
        YLExchangeConroller::getInstance().refresh();
}

} // namespace

std::optional<int> exchangeRules::freeRefreshes() {
    VipManager& vip = VipManager::getInstance();
    const std::optional<int> used = YLExchangeConroller::getInstance().leftFreeTime.last();
    // The server tells how many were used, so they are taken from the allowance of the current VIP
    // level: 3 allowed and 1 used leave 2. The result may be negative.
    return used ? std::optional(vip.getYLExchangeNumById(vip.vipLev()) - *used) : std::nullopt;
}

int exchangeRules::refreshPrice() {
    return EntryMgr::getInstance().getSysInt(refreshPriceValue);
}

std::vector<MercBaseInfo> exchangeRules::keepFittingHeroes() {
    YLSelectManager& choices = YLSelectManager::getInstance();
    std::vector<MercBaseInfo> heroes;
    for (const int mercId : choices.getSelections(MERC_SELECT_YL_EXCHANGE))
        if (const MercBaseInfo* hero = YLStartManager::getInstance().getBaseInfoByMercId(mercId); hero && fits(*hero))
            heroes.push_back(*hero);
    // The choice is written back before the sort, so the picker keeps its own order and only the
    // returned copies are arranged by position.
    choices.setSelectArr(MERC_SELECT_YL_EXCHANGE, idsOf(heroes));
    std::ranges::stable_sort(heroes, {}, &MercBaseInfo::pos);
    return heroes;
}

void exchangeRules::askAndRefresh() {
    // An empty optional compares as less than 0, so an unknown count is not taken for a free
    // refresh and leads to the question.
    if (freeRefreshes() > 0)
        return YLExchangeConroller::getInstance().refresh();
    askYesOrNo(LanguageConfig::substitute(refreshText, refreshPrice()), &buyRefresh);
}

void exchangeRules::askAndTrade() {
    const std::vector<int> mercIds = YLSelectManager::getInstance().getSelections(MERC_SELECT_YL_EXCHANGE);
    if (std::ssize(mercIds) < heroesPerTrade)
        return warn(tooFewText);
    YLExchangeConroller& exchange = YLExchangeConroller::getInstance();
    // The offer can change while the question is open, and toExchange sends whatever is on offer
    // at that time. Its id is therefore compared through ifUnchanged, with askAndTrade as the way
    // to ask again. The heroes are captured by value and stay those chosen when the question was
    // put.
    ask(LanguageConfig::Get(tradeText),
        ifUnchanged([&exchange]() -> int { return exchange._currentFreshId; },
                    {nullptr, [&exchange, mercIds] { exchange.toExchange(mercIds); }}, &askAndTrade));
}
