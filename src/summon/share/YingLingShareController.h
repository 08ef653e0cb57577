// Shows the new heroes that the server announces, one after another in one pop-up.
// The start-up makes it; it lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

#include <deque>
#include <list>

class YingLingShareView;
struct SCMD1542;

class YingLingShareController : public Controller<YingLingShareController> {
public:
    YingLingShareController();

    bool takeNext(); // into `currentCfgId`; false when nobody waits

    int currentCfgId = 0; // the template on show

private:
    void onNewHeroes(const SCMD1542& record);
    void showNext();
    void forget();

    std::deque<int> needShowArr;
    std::list<Timer> delays; // one for each record
    WindowSlot<YingLingShareView> window;
};
