// Where the answers go that the bag's commands bring for other features. Each of those sets its handler at start;
// until then its answers are dropped.
#pragma once

#include "engine/base/Handler.h"
#include "items/bag/ItemBase.h"

struct ItemReplies {
    static ItemReplies& getInstance();

    Handler<const std::vector<SCMD1210Info>&> setMarketStock; // in place of the whole stock list
    Handler<const SCMD1298&> setInDic;                        // an invite gift
};
