// One activity: its row of "welfare_gg.xml", and what the server last said about it.
// WelfareXmlMgr owns the rows; the registry writes into them.
#pragma once

#include "core/fields/record.h"

#include <cstdint>

struct WelfareNoticeVo {
    int id = 0;
    std::string title, describe;
    int sub_icon = 0; // its picture on the home page; 0: none

    std::uint32_t prepareTime = 0, endTime = 0; // server seconds; an end of 0 is no end
    bool isShow = true, isShowTip = true;
};
BOOST_DESCRIBE_STRUCT(WelfareNoticeVo, (), (id, title, describe, sub_icon))
