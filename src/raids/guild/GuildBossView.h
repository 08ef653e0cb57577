// The guild boss's page, which also shows the rewards of its level and lets the player choose the guild's time slot.
// `GuildBossController` holds it.
#pragma once

#include "raids/timed/BossRaidPage.h"

class GuildBossView : public BossRaidPage {
public:
    GuildBossView();

    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void showBoss(const RaidBoss& boss) override;

private:
    void setUpSlotPanel();
    void showSlotPanel(bool wanted);
    void chooseSlot(int slot);
    void showChosenSlot();
};
