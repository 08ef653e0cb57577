// The records of the mystery shop. Command 1231 is asked without a body.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD1231GoodsInfo {
    Int32 a_sid; // its slot
    Int16 b_goodsId;
    Int16 c_itemId;
    Int16 d_num;
    Text e_itemName;
    Text f_itemDesc;
    Int16 g_newPrice;
    Int16 h_oldPrice;
    Int32 i_lastTimes; // its end, in server seconds
};
BOOST_DESCRIBE_STRUCT(SCMD1231GoodsInfo, (),
                      (a_sid, b_goodsId, c_itemId, d_num, e_itemName, f_itemDesc, g_newPrice, h_oldPrice, i_lastTimes))

struct SCMD1231 {
    List<SCMD1231GoodsInfo> goods;
};
BOOST_DESCRIBE_STRUCT(SCMD1231, (), (goods))

// Buys (1232) or replaces (1234) the offer of a slot.
struct CCMD1232 {
    int goodId{};
};
BOOST_DESCRIBE_STRUCT(CCMD1232, (), (goodId))

// Nothing listens to it.
struct SCMD1232 {
    Int16 a_lastStoryId;
    Int8 b_canStart;
};
BOOST_DESCRIBE_STRUCT(SCMD1232, (), (a_lastStoryId, b_canStart))

using SCMD1233Info = SCMD1231GoodsInfo;

// New offers.
struct SCMD1233 {
    List<SCMD1233Info> a_smGoods;
};
BOOST_DESCRIBE_STRUCT(SCMD1233, (), (a_smGoods))

// An offer in the place of another.
struct SCMD1234 {
    Int32 a_oldsid;
    Int32 b_newsid;
    Int16 c_goodsId;
    Int16 d_itemId;
    Int16 e_num;
    Text f_itemName;
    Text g_itemDesc;
    Int16 h_newPrice;
    Int16 i_oldPrice;
    Int32 j_lastTimes;
};
BOOST_DESCRIBE_STRUCT(SCMD1234, (),
                      (a_oldsid, b_newsid, c_goodsId, d_itemId, e_num, f_itemName, g_itemDesc, h_newPrice, i_oldPrice,
                       j_lastTimes))

// Buys an offer for a friend.
struct CCMD1249 {
    Int32 friendId;
    Int32 goodsId; // its slot
};
BOOST_DESCRIBE_STRUCT(CCMD1249, (), (friendId, goodsId))

struct SCMD1249 {
    Int32 a_payNum; // diamonds
};
BOOST_DESCRIBE_STRUCT(SCMD1249, (), (a_payNum))
