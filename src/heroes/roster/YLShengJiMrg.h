// What the level-up and the breakthrough screen share. The hero and its food are the picker's choices.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <vector>

class YLShengJiMrg : public Model<YLShengJiMrg> {
public:
    static constexpr int LEVEL_UP = 1, BREAKTHROUGH = 2;
    static constexpr int LEVEL_GAINED = -1;

    int curMercId() const;                // the hero to level up, or 0
    std::vector<int> xishengMerc() const; // the heroes chosen as its food
    void setXishengMerc(std::vector<int> mercIds);

    int TYPE = LEVEL_UP;
    ForRole<int> SJ_RESULT; // of the last feeding: 0 while unknown, `LEVEL_GAINED`, or the experience still missing
};
