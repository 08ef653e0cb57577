// One activity: its row of "welfare_gg.xml", and what the server last said about it.
// WelfareXmlMgr owns the rows; the registry writes into them.
#pragma once

#include "core/fields/record.h"

#include <cstdint>

struct WelfareNoticeVo {
    int id = 0;
    std::string title, describe, time, btnLabel;
    int icon = 0;
    int tips = 0;          // the picture of its mark, such as "new"; 0: none
    int sub_icon = 0;      // its picture on the home page; 0: none
    int tabid = 0;         // 1: it stands on the welfare board
    int sort = 0;          // its place on the activity board
    int show_in_daily = 0; // 0 keeps it out of the timetable

    // Where a tap leads: to the first of these that is given.
    int popkey = 0;
    std::string url, click_tips;

    std::uint32_t prepareTime = 0, endTime = 0; // server seconds; an end of 0 is no end
    bool isShow = true, isShowTip = true;
};
BOOST_DESCRIBE_STRUCT(WelfareNoticeVo, (),
                      (id, title, describe, time, btnLabel, icon, tips, sub_icon, tabid, sort, show_in_daily, popkey,
                       url, click_tips))
