// The emblem tower's link to the server. It holds the tower's page, its shop and the champions' window.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class FairyChangeView;
class HZCopyView;
class LeiZhuRewardView;
struct SCMD2800;

class EmblemTowerCtrl : public Controller<EmblemTowerCtrl> {
public:
    EmblemTowerCtrl();

    void toGetLeiZhuArr() { send(2806); }

    // Each tells the player when it may not be; a paid reset asks first.
    void requestFight();
    void requestReset();
    void toFightWithLeiZhu(); // the server answers by pushing the scene

    void showChampions() { champions.open(); }

private:
    void sendReset();
    void onState(const SCMD2800& state);

    PageSlot<HZCopyView> page;
    PageSlot<FairyChangeView> shop;
    WindowSlot<LeiZhuRewardView> champions;
};
