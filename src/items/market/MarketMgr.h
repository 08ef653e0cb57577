// The packs of the gift-pack market and what is left of each, as the server last told them.
#pragma once

#include "net/records/items.h"
#include "net/records/market.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class MarketMgr : public Model<MarketMgr> {
public:
    const SCMD1243Info* getMarkCfgByCfgId(int cfgId) const; // the first pack that is this item; else null
    std::string getBuyMD5() const;                          // the list's token, which every purchase sends back

    void clearBase() { _baseDic.clear(); }
    void setBase(const SCMD1210Info& stock) { _baseDic[stock.a_id.value] = stock; }
    int countLeft(const SCMD1243Info& pack) const;
    bool isTagged(const SCMD1243Info& pack) const;

    std::vector<SCMD1243Info> getSeverMarketCfgArr() const; // those on sale, tagged ones first

    ForRole<std::optional<SCMD1243>> markrtCfgs;

    ForRole<int> buyGoodId;                // the pack that is being given to a friend
    ForRole<std::string> sendFriendTipStr; // the question before a gift, up to the friend's name
    ForRole<std::string> friendName;       // of the picked receiver, also for the mystery shop

private:
    ForRole<std::map<int, SCMD1210Info>> _baseDic; // by the pack's id
};
