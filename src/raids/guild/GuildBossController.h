// The guild boss's link to the server. It holds the page and its three pop-ups, and lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "raids/guild/GuildBossManager.h"
#include "raids/timed/BossRaidCtrl.h"
#include "ui/windows/WindowSlot.h"

class GuildBossAwardView;
class GuildBossConfigView;
class GuildBossRankView;
class GuildBossView;

class GuildBossController : public Singleton<GuildBossController, BossRaidCtrlOf<GuildBossManager>> {
public:
    GuildBossController();

    // The time slot; the server decides who may.
    void toGetOrSetIndex(int type = CCMD1163::ASK, int activityType = 0) { send(1163, CCMD1163{type, activityType}); }

    void openRanks() override { ranks.open(); }
    void openAwards() override { awards.open(); }
    void openLevels() { levels.open(); }

private:
    BossRaidPage* heldPage() const override;
    void closeOtherView() override;

    void onResult(const SCMD1158& result);
    void onRanks(const SCMD1160* list);
    void onSlot(const SCMD1163* report);

    PageSlot<GuildBossView> page;
    WindowSlot<GuildBossRankView> ranks;
    WindowSlot<GuildBossAwardView> awards;
    WindowSlot<GuildBossConfigView> levels;
};
