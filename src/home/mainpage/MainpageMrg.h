// What the home page remembers: which features the player has seen open, and the current line-up preset.
// It lives for the whole run and writes no file.
#pragma once

#include "ui/mvc/MGManager.h"

#include <map>

class MainpageMrg : public Model<MainpageMrg> {
public:
    void dispose() override { _openDic.clear(); } // the preset stays until the server names another

    std::map<int, bool> _openDic; // by feature row: whether it was open when last seen since the login
    int currentZhengrong = 1;
};
