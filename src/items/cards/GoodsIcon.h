// The reward card of an item, for the lists that name their goods by id and amount.
#pragma once

#include "items/cards/IconEntry.h"
#include "items/cards/RewardCard.h"

class GoodsIcon : public RewardCard {
public:
    IconEntry goodsInfo() const { return {reward().b_cfg.value, reward().c_num}; }
    void setGoodsInfo(const IconEntry& goods) { setReward({AwardType::item, goods.id, goods.num}); }
};
