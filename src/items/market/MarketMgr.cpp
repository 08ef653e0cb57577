/*
 * Joins the list of packs with the stock records, which arrive separately and are matched by the
 * pack's `a_id`. What is on sale is worked out anew on each call. Before a list has come, lookups
 * give null and the token and the sale list are empty.
 */
#include "items/market/MarketMgr.h"

#include "engine/base/findIn.h"

#include <algorithm>
#include <tuple>

const SCMD1243Info* MarketMgr::getMarkCfgByCfgId(int cfgId) const {
    if (markrtCfgs)
        for (const SCMD1243Info& pack : markrtCfgs->b_marketCfgList)
            if (pack.c_cfg.value == cfgId)
                return &pack;
    return nullptr;
}

std::string MarketMgr::getBuyMD5() const {
    return markrtCfgs ? std::string(markrtCfgs->a_MD5) : std::string();
}

int MarketMgr::countLeft(const SCMD1243Info& pack) const {
    const SCMD1210Info* stock = findIn(_baseDic, pack.a_id.value);
    // A pack without a stock record counts as sold out and so stays off the sale list.
    return stock ? stock->b_num : 0;
}

bool MarketMgr::isTagged(const SCMD1243Info& pack) const {
    const SCMD1210Info* stock = findIn(_baseDic, pack.a_id.value);
    return stock && stock->c_state.value == 1 && pack.i_tips.value > 0;
}

std::vector<SCMD1243Info> MarketMgr::getSeverMarketCfgArr() const {
    std::vector<SCMD1243Info> onSale;
    if (markrtCfgs)
        std::ranges::copy_if(markrtCfgs->b_marketCfgList, std::back_inserter(onSale),
                             [this](const SCMD1243Info& pack) { return countLeft(pack) > 0; });
    std::ranges::stable_sort(onSale, {}, [this](const SCMD1243Info& pack) {
        // False sorts before true, hence the negation to put tagged packs first; sort id and pack
        // id then run upwards.
        return std::tuple(!isTagged(pack), pack.m_sort_id.value, pack.a_id.value);
    });
    return onSale;
}
