// The roster's link to the server, and the road by which other features change a hero.
// It listens from its first use to the end of the run.
#pragma once

#include "heroes/roster/YLCommonEvent.h"
#include "net/records/heroes.h"
#include "ui/mvc/MGController.h"

class YLStartManager;
struct SCMD1215;

class YLStartController : public MGController {
public:
    static YLStartController& getInstance();

    void initMercInfo();
    void setMercEx(const std::vector<SCMD1501Info>& records);
    void do_cp(int cfgId, int count); // composes items from their pieces

    int _point = 0; // the battle team's fight point

private:
    YLStartController();

    void onHeroes(const SCMD1500& record);
    void onExtendedRecords(const SCMD1501& record);
    void onHeroesGone(const SCMD1502& record);
    void onNewCount(const SCMD1518& record);
    void onComposed(const SCMD1215& record);
    void onPoint(const SCMD1522& record);

    YLStartManager& roster;
};
