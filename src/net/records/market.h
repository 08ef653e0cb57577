// The records of the gift-pack market.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD1243 {};
BOOST_DESCRIBE_STRUCT(CCMD1243, (), ())

struct SCMD1243Info {
    Int16 a_id;
    Int8 b_type;
    Int32 c_cfg, d_icon;
    Text e_name, f_des1, g_des2;
    Int32 h_num;
    Int8 i_tips;
    Int32 j_price, k_oldprice;
    Int8 l_reset;
    Int16 m_sort_id;
};
BOOST_DESCRIBE_STRUCT(SCMD1243Info, (),
                      (a_id, b_type, c_cfg, d_icon, e_name, f_des1, g_des2, h_num, i_tips, j_price, k_oldprice, l_reset,
                       m_sort_id))

struct SCMD1243 {
    Text a_MD5;
    List<SCMD1243Info> b_marketCfgList;
};
BOOST_DESCRIBE_STRUCT(SCMD1243, (), (a_MD5, b_marketCfgList))

// Buys a pack for a friend.
struct CCMD1248 {
    Text a_md5;
    Int32 b_friendId;
    Int16 c_martketId;
    Int8 d_buyNum;
};
BOOST_DESCRIBE_STRUCT(CCMD1248, (), (a_md5, b_friendId, c_martketId, d_buyNum))

struct SCMD1248 {
    Int32 a_payDiamond;
};
BOOST_DESCRIBE_STRUCT(SCMD1248, (), (a_payDiamond))
