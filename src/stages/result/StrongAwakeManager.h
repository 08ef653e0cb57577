// The advice for a player who has lost a fight: shortcuts by level, and tips.
#pragma once

#include "core/fields/record.h"
#include "core/tables/Table.h"
#include "ui/mvc/MGManager.h"

// "strong_awake_btn.xml"
struct StrongAwakeBtnVo {
    int id = 0; // of its range of levels
    int minLv = 0, maxLv = 0;
    std::string btnLabel;
    int linkId = 0; // a `PopKey`
};
BOOST_DESCRIBE_STRUCT(StrongAwakeBtnVo, (), (id, minLv, maxLv, btnLabel, linkId))

// "strong_awake_tips.xml"
struct StrongAwakeTipVo {
    int id = 0;
    std::string content; // coloured markup
};
BOOST_DESCRIBE_STRUCT(StrongAwakeTipVo, (), (id, content))

class StrongAwakeManager : public Model<StrongAwakeManager> {
public:
    StrongAwakeManager();

    std::vector<StrongAwakeBtnVo> getBtnsDepenByLevel() const; // for the player's level
    bool isNeedToStrong() const { return !getBtnsDepenByLevel().empty(); }
    StrongAwakeTipVo getRandomTip() const; // an empty one when there are none

    bool isNotShow = false; // the advice has been turned off, for the run

private:
    Table<std::vector<StrongAwakeBtnVo>> buttons;
    Table<std::vector<StrongAwakeTipVo>> tips;
};
