// What the screens that show the support mates share.
// It lives for the whole run.
#pragma once

#include "ui/mvc/MGManager.h"

struct MercComboVo;

class YLMateMgr : public Model<YLMateMgr> {
public:
    const MercComboVo* _curCombo = nullptr; // the table row that a line-up screen names at the moment
    bool _mainpageBlick = false;            // a slot has opened, and the player has not yet gone to fill it
};
