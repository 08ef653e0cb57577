// One mission of the day: a row of "active_Reward.xml", and the progress that the server last told.
#pragma once

#include "core/fields/record.h"

struct ActiveRewardContentCfg {
    bool isDone() const { return hashFinishTimes >= missionTimes; }

    int id = 0;
    std::string contenStr;   // with colour markup
    int allActivePoints = 0; // what it gives when done
    int link = 0;            // the `PopKey` of the page where it is done
    int sortKey = 0;

    int activePoints = 0; // earned so far
    int missionTimes = 0, hashFinishTimes = 0;
    int status = 0; // 1 once the server has told that it is done
};
BOOST_DESCRIBE_STRUCT(ActiveRewardContentCfg, (), (id, contenStr, allActivePoints, link, sortKey))
