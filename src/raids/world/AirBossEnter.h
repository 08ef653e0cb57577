// The world boss's page, which also shows what the player's rank and the kill would bring. `AirBossCtrl` holds it.
#pragma once

#include "raids/timed/BossRaidPage.h"

class AirBossEnter : public BossRaidPage {
public:
    AirBossEnter();

    void updateGets(int rankItemId, int killItemId);

protected:
    void init() override;
    void onInitView() override;
    void showBoss(const RaidBoss& boss) override;

private:
    void showPreview(const std::string& number, int itemId);
};
