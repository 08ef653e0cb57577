// The table of all activities that the client knows, from "welfare_gg.xml".
// It is read by the first `getInstance` and kept for the run; its rows keep their addresses.
#pragma once

#include "welfare/WelfareNoticeVo.h"

#include <map>

class WelfareXmlMgr {
public:
    static WelfareXmlMgr& getInstance();

    WelfareNoticeVo* getNoticeVo(int id); // null without a row

private:
    WelfareXmlMgr();

    std::map<int, WelfareNoticeVo> notices;
};
