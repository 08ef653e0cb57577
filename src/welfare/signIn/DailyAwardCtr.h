// The sign-in's link to the server, its page and its window. The first start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class DailyAwardView;
class NewDAView;

class DailyAwardCtr : public Controller<DailyAwardCtr> {
public:
    DailyAwardCtr();

    void requestAwardInfo() { send(3900, Int8(0)); }
    void requestGetAward(int day) { send(3901, Int8(day)); }

    WindowSlot<DailyAwardView> awardView; // nothing in the game opens it

private:
    PageSlot<NewDAView> page;
};
