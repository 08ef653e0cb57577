// The daily activeness's link to the server, and its page. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class ActiveRewardView;

class ActiveRewardCtr : public Controller<ActiveRewardCtr> {
public:
    ActiveRewardCtr();

    void toGetActiveList() { send(601); }
    void toGetRewardBagList() { send(602); }
    void toGetReward(int needPoints); // the bag changes with the next list

    static void followLink(int link); // to where a mission is done

private:
    PageSlot<ActiveRewardView> page;
};
