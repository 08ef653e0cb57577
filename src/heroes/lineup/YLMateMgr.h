// What the screens that show the support mates share.
// It lives for the whole run.
#pragma once

#include "ui/mvc/MGManager.h"

class YLMateMgr : public MGManager {
public:
    static YLMateMgr& getInstance();

    bool _mainpageBlick = false; // a slot has opened, and the player has not yet gone to fill it

private:
    YLMateMgr() = default;
};
