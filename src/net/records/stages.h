// The records of the player's progress in the stages. Commands 2001, 2011 and 2013 are asked without a body.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD2001Copy {
    Int16 a_copyId;
    Int8 b_explorationStatus; // per cent, unsigned
    Int8 c_hideExplorationRate;
    Int8 d_isHideOpen;
};
BOOST_DESCRIBE_STRUCT(SCMD2001Copy, (), (a_copyId, b_explorationStatus, c_hideExplorationRate, d_isHideOpen))

// The open copies. A list of one tells of a change.
struct SCMD2001 {
    List<SCMD2001Copy> a_copyList;
};
BOOST_DESCRIBE_STRUCT(SCMD2001, (), (a_copyList))

struct CCMD2008 {
    Int8 a_status; // 0 for all
    Int8 b_page;
};
BOOST_DESCRIBE_STRUCT(CCMD2008, (), (a_status, b_page))

struct SCMD2008Node {
    Int16 a_id;
    Int8 b_state;
    Text c_discover;
};
BOOST_DESCRIBE_STRUCT(SCMD2008Node, (), (a_id, b_state, c_discover))

// The hidden copies.
struct SCMD2008 {
    Int8 a_totalPage;
    Int8 b_currentPage;
    List<SCMD2008Node> c_hideList;
};
BOOST_DESCRIBE_STRUCT(SCMD2008, (), (a_totalPage, b_currentPage, c_hideList))

// The next copy, and the level that opens it.
struct SCMD2011 {
    int a_limitCopyId{};
    Int16 b_limitLev;
};
BOOST_DESCRIBE_STRUCT(SCMD2011, (), (a_limitCopyId, b_limitLev))

struct SCMD2012YCInfo {
    Int16 a_areaId;
    int b_copyId{};
    Int16 c_copyLev;
    Int8 d_status;
};
BOOST_DESCRIBE_STRUCT(SCMD2012YCInfo, (), (a_areaId, b_copyId, c_copyLev, d_status))

// The key-maze that each area offers.
struct SCMD2012 {
    List<SCMD2012YCInfo> a_ysCopys;
};
BOOST_DESCRIBE_STRUCT(SCMD2012, (), (a_ysCopys))

struct SCMD2013Info {
    int a_id{};
    Int8 b_times;
};
BOOST_DESCRIBE_STRUCT(SCMD2013Info, (), (a_id, b_times))

// The tries that are left.
struct SCMD2013 {
    int a_diamond{};  // the price of a purchase
    Int8 b_add_tiems; // what it adds
    Int8 c_tiems;     // left for a copy that is not listed
    List<SCMD2013Info> d_list;
};
BOOST_DESCRIBE_STRUCT(SCMD2013, (), (a_diamond, b_add_tiems, c_tiems, d_list))
