// The battle's hall: its clock, the two rankings, the player's lives and the latest outcomes. Only from here does the
// player enter the fights that the server pushes. `GuildBattleCtrl` holds it.
#pragma once

#include "core/display/EffectSlot.h"
#include "guild/battle/GuildBattleList.h"
#include "pages/ContentView.h"

class ColorTxt;

class GuildBattleInfoView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showGuilds();
    void showPlayers();
    void showLives();
    void showProgress();
    void tick();
    void writeClock(const BattleClock& clock);
    void playEffect();

    Ref<GuildBattleList> guilds, players, progress;
    Ref<ColorTxt> clockLine;
    std::optional<BattleClock> shownClock;
    EffectSlot swords;
    bool sawFighting = false; // at its last tick, also when it has been closed since
};
