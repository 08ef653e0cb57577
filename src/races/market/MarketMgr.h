// The packs of the gift-pack market, as the server last listed them. One for the run.
#pragma once

#include "net/records/market.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class MarketMgr : public Model<MarketMgr> {
public:
    const SCMD1243Info* getMarkCfgByCfgId(int cfgId) const; // the first pack that is this item; else null

    std::optional<SCMD1243> markrtCfgs;

    std::string sendFriendTipStr; // the question before a gift, up to the friend's name
    std::string friendName;       // of the picked receiver, also for the mystery shop
};
