// The rows of the achievements' page, and their order.
#pragma once

#include "net/records/achievements.h"

struct AchievementRow {
    int id = 0;
    std::string numTxt, tipTxt; // the reward and the goal; empty for a level without a row
    bool onBtn = false;         // its reward can be claimed
    int level = 0;
    int currNum = 0, totalNum = 0; // the progress, at most the goal
    int state = SCMD2902::OPEN;
};

namespace achievementRules {

AchievementRow rowOf(const SCMD2902& record);
std::vector<AchievementRow> rowsInOrder(); // claimable ones, then those in progress, then the finished; each by id

} // namespace achievementRules
