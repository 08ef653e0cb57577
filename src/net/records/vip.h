// The records of the player's VIP standing and its gift packs. Buying a pack (502) is a single byte, its level.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMDVIPPrivilege {
    static constexpr int UNCOUNTED = -1; // as the limit: granted without end; as the used part: nobody counts

    Int8 a_type;
    int b_limit{};
    int c_gone{};

    bool operator==(const SCMDVIPPrivilege&) const = default;
};
BOOST_DESCRIBE_STRUCT(SCMDVIPPrivilege, (), (a_type, b_limit, c_gone))

struct SCMDNEXTVIPPrivilege {
    Int8 a_type;
    int b_limit{};

    bool operator==(const SCMDNEXTVIPPrivilege&) const = default;
};
BOOST_DESCRIBE_STRUCT(SCMDNEXTVIPPrivilege, (), (a_type, b_limit))

struct SCMD500 {
    Int8 a_vipLev;
    int b_hasCharge{};
    int c_nextLevCharge{}; // what is still missing to the next level
    List<SCMDVIPPrivilege> d_curPrivilege;
    List<SCMDNEXTVIPPrivilege> e_nextPrivilege;

    bool operator==(const SCMD500&) const = default;
};
BOOST_DESCRIBE_STRUCT(SCMD500, (), (a_vipLev, b_hasCharge, c_nextLevCharge, d_curPrivilege, e_nextPrivilege))

struct SCMD501PageGoods {
    int a_id{};
    int b_num{};
};
BOOST_DESCRIBE_STRUCT(SCMD501PageGoods, (), (a_id, b_num))

struct SCMDVIPAWARD {
    static constexpr int ON_SALE = 1, BOUGHT = 2;

    int a_id{};    // the pack's item
    int b_price{}; // before the price factor
    int c_highPrice{};
    Int8 d_lev;
    Int8 e_hasBuy;
    List<SCMD501PageGoods> e_pageGoods;

    bool isOnSale() const { return e_hasBuy.value == ON_SALE; }
};
BOOST_DESCRIBE_STRUCT(SCMDVIPAWARD, (), (a_id, b_price, c_highPrice, d_lev, e_hasBuy, e_pageGoods))

struct SCMD501 {
    List<SCMDVIPAWARD> a_awards;
};
BOOST_DESCRIBE_STRUCT(SCMD501, (), (a_awards))

struct CCMD503 {
    Text a_qq; // the messenger number
    Text b_tel;
};
BOOST_DESCRIBE_STRUCT(CCMD503, (), (a_qq, b_tel))

struct SCMD504 {
    Int8 a_sign;
};
BOOST_DESCRIBE_STRUCT(SCMD504, (), (a_sign))
