// The records of the server's errors and notices.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addNoticeRecords(CommandMap& map);

struct SCMD9002 {
    static constexpr int ERROR_LOGIN_OTHERPLACE = 115;
    static constexpr int ERROR_LOGIN_FAIL = 120;

    Int16 a_ErrCode;
    Text b_Content;
};
BOOST_DESCRIBE_STRUCT(SCMD9002, (), (a_ErrCode, b_Content))
