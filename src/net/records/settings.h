// The records of the head icon, the rename and the bug report.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD104 {
    Int16 a_headId;
};
BOOST_DESCRIBE_STRUCT(CCMD104, (), (a_headId))

struct CCMD114 {
    Text a_nickName;
    Int8 b_isNoticeWorld; // 1: the whole server is told
};
BOOST_DESCRIBE_STRUCT(CCMD114, (), (a_nickName, b_isNoticeWorld))

struct SCMD114 {
    Text a_newNickName;
};
BOOST_DESCRIBE_STRUCT(SCMD114, (), (a_newNickName))

// It holds a phone number: keep it out of the log.
struct CCMD9010 {
    Int8 a_type;
    Text b_content;
    Text c_tel;
    Text d_qq;
};
BOOST_DESCRIBE_STRUCT(CCMD9010, (), (a_type, b_content, c_tel, d_qq))
