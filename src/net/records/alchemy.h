// The records of the gold alchemy. Its two requests are single bytes.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD2700 {
    int a_nextCost{}; // diamonds
    int b_nextTenCost{};
    Int8 c_freeTimes;
    Int16 d_exp; // the progress line, and its end
    Int16 e_maxExp;
    int f_pool{};
    Int16 g_lianjiLv;
    int h_lianExp{}; // toward the next level
};
BOOST_DESCRIBE_STRUCT(SCMD2700, (),
                      (a_nextCost, b_nextTenCost, c_freeTimes, d_exp, e_maxExp, f_pool, g_lianjiLv, h_lianExp))

struct SCMD2701BaoJiInfo {
    Int16 a_exp;
    Int8 b_baoji; // the crit's kind, 1 to 3
};
BOOST_DESCRIBE_STRUCT(SCMD2701BaoJiInfo, (), (a_exp, b_baoji))

struct SCMD2701 {
    int a_gold{};
    Int8 b_type;
    List<SCMD2701BaoJiInfo> c_baoji;
};
BOOST_DESCRIBE_STRUCT(SCMD2701, (), (a_gold, b_type, c_baoji))
