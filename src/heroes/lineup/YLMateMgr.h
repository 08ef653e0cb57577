// What the screens that show the support mates share.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

struct MercComboVo;

class YLMateMgr : public Model<YLMateMgr> {
public:
    ForRole<const MercComboVo*> _curCombo; // the table row that a line-up screen names at the moment
    ForRole<bool> _mainpageBlick;          // a slot has opened, and the player has not yet gone to fill it
};
