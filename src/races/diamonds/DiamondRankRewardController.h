// The diamond rankings' link to the server, and their two pages. A ranking is asked for at every opening, and kept
// nowhere. The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/ranks.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

struct DiamondActivity;
class DiamondRankRewardView;
class DiamondRankView;

class DiamondRankRewardController : public Controller<DiamondRankRewardController> {
public:
    DiamondRankRewardController();

    void requestRanking(int rankType);

private:
    void openRewards(const DiamondActivity& activity);
    void openRanking(const DiamondActivity& activity);
    void onRanking(const SCMD1306& reply);
    void onCrossServerRanking(const SCMD1311& reply);

    PageSlot<DiamondRankRewardView> rewardPage;
    PageSlot<DiamondRankView> rankPage;
};
