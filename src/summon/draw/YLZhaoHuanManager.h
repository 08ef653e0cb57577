// The state of the summons. It lives for the whole run.
#pragma once

#include "ui/mvc/MGManager.h"

class YLZhaoHuanManager : public Model<YLZhaoHuanManager> {
public:
    bool IsLastCallFree = false;
};
