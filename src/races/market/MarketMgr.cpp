/*
 * Looks up a pack in the market list that was received last.
 */
#include "races/market/MarketMgr.h"

// The pointer leads into `markrtCfgs`; do not keep it beyond the next list.
const SCMD1243Info* MarketMgr::getMarkCfgByCfgId(int cfgId) const {
    if (markrtCfgs)
        for (const SCMD1243Info& pack : markrtCfgs->b_marketCfgList)
            if (pack.c_cfg.value == cfgId)
                return &pack;
    return nullptr;
}
