// What the home page remembers: which features the player has seen open, and the current line-up preset.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

class MainpageMrg : public Model<MainpageMrg> {
public:
    ForLogin<std::map<int, bool>> _openDic; // by feature row: whether it was open when last seen
    ForRole<int> currentZhengrong = 1;
};
