// The summon races' link to the server, and their pages: each asks for its rank list when it opens.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLCallActivityView;
class YLCallRankView;

class YLCallActivityCtrl : public Controller<YLCallActivityCtrl> {
public:
    YLCallActivityCtrl();

    void reqRank(int rankType);
    void reqReward(int rankType); // the server confirms with an error code

private:
    PageSlot<YLCallActivityView> prizes;
    PageSlot<YLCallRankView> purpleCards, summons, stars;
};
