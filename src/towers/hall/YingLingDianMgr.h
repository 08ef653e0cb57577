// The state of the hero hall, whose enemies are dressed after a theme.
#pragma once

#include "ui/mvc/MGManager.h"

#include <vector>

struct YLDRandomMonsterVo {
    int typeId = 0;   // the theme
    int zhuanzhi = 0; // the class that it stands in for
    std::string monsterName;
    int monsterModelId = 0; // its picture
};

class YingLingDianMgr : public Model<YingLingDianMgr> {
public:
    const YLDRandomMonsterVo* getMonsterVoByTypeAndZhuanzhi(int type, int zhuanzhi) const; // null without a row

    bool isInFight = false;
    bool isComeFromChat = false;                 // the room was joined through an invitation
    int selectType = 0;                          // the chosen theme
    int selectOneOrTwo = 1;                      // 1 alone, 2 as a team
    int difficuleType = 0, twoDifficultType = 0; // from 1 to 3, for each of the two
    std::vector<YLDRandomMonsterVo> themedMonsters;
};
