// The world boss's link to the server. It holds the page and its two pop-ups, and lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "raids/timed/BossRaidCtrl.h"
#include "raids/world/AirBossManager.h"
#include "ui/windows/WindowSlot.h"

class AirBossAwardView;
class AirBossEnter;
class AirBossRankView;

class AirBossCtrl : public Singleton<AirBossCtrl, BossRaidCtrlOf<AirBossManager>> {
public:
    AirBossCtrl();

    void openRanks() override { ranks.open(); }
    void openAwards() override { awards.open(); }

private:
    BossRaidPage* heldPage() const override;
    void closeOtherView() override;

    void onStanding(const SCMD2404& standing);
    void onResult(const SCMD2403& result);

    PageSlot<AirBossEnter> page;
    WindowSlot<AirBossRankView> ranks;
    WindowSlot<AirBossAwardView> awards;
};
