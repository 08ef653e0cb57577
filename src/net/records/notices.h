// The records of the server's errors and notices, and of the values that it keeps for the client.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD9002 {
    static constexpr int ERROR_LOGIN_OTHERPLACE = 115;
    static constexpr int ERROR_LOGIN_FAIL = 120;

    Int16 a_ErrCode;
    Text b_Content;
};
BOOST_DESCRIBE_STRUCT(SCMD9002, (), (a_ErrCode, b_Content))

struct SCMD9003 {
    Int16 a; // the item that is short
};
BOOST_DESCRIBE_STRUCT(SCMD9003, (), (a))

struct SCMD9004 {
    Text content;
};
BOOST_DESCRIBE_STRUCT(SCMD9004, (), (content))

struct SCMD9005 {
    Int16 a_type;
    int b_value{};
};
BOOST_DESCRIBE_STRUCT(SCMD9005, (), (a_type, b_value))

struct CCMD9005 {
    Int16 type;
};
BOOST_DESCRIBE_STRUCT(CCMD9005, (), (type))

struct CCMD9006 {
    Int16 type;
    int value{};
};
BOOST_DESCRIBE_STRUCT(CCMD9006, (), (type, value))

struct SCMD9011 {
    Text a_noticeStr; // JSON
};
BOOST_DESCRIBE_STRUCT(SCMD9011, (), (a_noticeStr))

struct SCMD4300 {
    static constexpr int shutdown = 3; // any other type runs in the marquee

    Int8 a_type;
    Text b_Content;
    Text c_other; // of a shutdown: its moment in server seconds
};
BOOST_DESCRIBE_STRUCT(SCMD4300, (), (a_type, b_Content, c_other))

struct SCMD4301 {
    Int8 a_type;
    int b_arg{};
    Text c_content;
};
BOOST_DESCRIBE_STRUCT(SCMD4301, (), (a_type, b_arg, c_content))
