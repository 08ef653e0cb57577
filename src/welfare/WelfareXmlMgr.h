// The tables of the activities, of the level and charge awards, and of the recharge tiers.
// They are read by the first `getInstance` and kept for the run; their rows keep their addresses.
#pragma once

#include "welfare/WelfareNoticeVo.h"
#include "welfare/awards/WelfareAwardVo.h"
#include "welfare/centre/WelfareChargeVo.h"

#include <map>

class WelfareXmlMgr {
public:
    static WelfareXmlMgr& getInstance();

    // Null without a row.
    WelfareNoticeVo* getNoticeVo(int id);
    WelfareAwardVo* getAwardVo(int id, int progress);

    std::vector<const WelfareNoticeVo*> getNotices() const;

    const std::map<int, WelfareChargeVo> chargeDic; // the tiers that this build's channel sells

private:
    WelfareXmlMgr();

    std::map<int, WelfareNoticeVo> notices;
    std::vector<WelfareAwardVo> awards;
};
