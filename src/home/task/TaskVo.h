// A row of the task table "task.cfg": what the task asks for and what it pays. The task model keeps the rows.
// Which task follows which, and what counts towards a target, are the server's rules.
#pragma once

#include "core/fields/record.h"

#include <string>

struct TaskVo {
    int id = 0;
    int taskType = 0;
    int frontId = 0; // the task before this one
    int lev = 0;
    int targetType = 0; // a TaskTarget
    int targetId = 0;   // the stage of a stage task
    int count = 0;      // the progress at which it is finished
    std::string des;
    int gold = 0;
    int tili = 0;     // energy
    int zuanshi = 0;  // diamonds
    int shuijing = 0; // crystals
};
BOOST_DESCRIBE_STRUCT(TaskVo, (),
                      (id, taskType, frontId, lev, targetType, targetId, count, des, gold, tili, zuanshi, shuijing))

namespace TaskTarget {

enum : int {
    chapters = 2,
    story = 5,
    guild = 9,
    tradingPost = 10,
    heroLevel = 11,
    wearGear = 12, // it has no place to jump to
    equipment = 13,
    summon = 14,
    stage = 15,
};

} // namespace TaskTarget
