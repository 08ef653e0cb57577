// What lies behind one card of the card draw, an item or a hero: a row of "loginReward.xml".
#pragma once

#include "net/records/items.h"
#include "tips/awards/awardRules.h"

struct LoginRewardVo {
    SCMD1299Info reward() const {
        if (goodsId > 0)
            return {.a_type = AwardType::item, .b_cfg = goodsId, .c_num = quality};
        if (yingLingId > 0)
            return {.a_type = AwardType::hero, .b_cfg = yingLingId, .c_num = yingLingNum};
        return {};
    }

    int turn = 0;
    int rewardId = 0; // from 1 within its turn, and the number of its card
    int goodsId = 0;
    int quality = 0; // the item's count
    int yingLingId = 0, yingLingNum = 0;
};
BOOST_DESCRIBE_STRUCT(LoginRewardVo, (), (turn, rewardId, goodsId, quality, yingLingId, yingLingNum))
