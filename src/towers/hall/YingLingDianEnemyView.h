// Before a single run: the line-up, the enemy, the bonus of its theme, and the cool-down. Made anew at each opening.
#pragma once

#include "core/display/EffectSlot.h"
#include "pages/ContentView.h"
#include "ui/widgets/Countdown.h"

class MainMateList;

class YingLingDianEnemyView : public ContentView {
public:
    void OnGetFromPool() override;
    void onActive() override;
    void updateViewInfo();
    void refreshSucess(); // celebrates a new enemy, if this page has asked for one

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showTeam();
    void showCoolDown();
    void fight();
    void askToRefresh();
    void refreshEnemy();

    Ref<MainMateList> strips;
    Countdown coolDown;
    EffectSlot sparkle;
    bool asksBeforeRefresh = true, refreshWasSent = false;
};
