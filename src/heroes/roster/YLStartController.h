// The roster's link to the server, and the road by which other features change a hero. Line-up and locks change here
// first and are then sent; at a refusal it asks for the roster. It listens from its first use to the end of the run.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "heroes/roster/YLCommonEvent.h"
#include "net/Asked.h"
#include "net/RollCall.h"
#include "net/ShownFirst.h"
#include "net/records/heroes.h"
#include "pages/AwaitedPage.h"
#include "pages/ContentType.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"

class YLStartManager;
struct MercZhaoHuanCfgVo;

class YLStartController : public Controller<YLStartController> {
public:
    YLStartController();

    void initMercInfo();
    void read_new(); // the player has seen the new heroes

    // Each stores the records and announces that once. The server is yet to agree.
    void setMercBase(const std::vector<MercBaseInfo>& heroes);
    void setMercEx(const std::vector<SCMD1501Info>& records);

    // A hero that is not in the roster changes nothing and sends nothing.
    void changeCaptain(int mercId, int state); // 1 makes it captain, and the old one leaves the line-up; 0 takes it out
    void changeTeam(int mercId, int state);    // puts it last into the team (1) or the mates (2); 0 takes it out
    void changeMercLock(int mercId);
    void swapPlaces(int id1, int id2);

    void levelUp(int mercId, const std::vector<MercBaseInfo>& food);
    Asked breakThrough(int mercId, const std::vector<MercBaseInfo>& materials);
    Asked starUp(int mercId) { return send(1520, CCMD1520{mercId}); }

    void do_cp(int cfgId, int count, int productId = 0); // composes from pieces; `_cp_id` then names the product
    void do_decompose(const std::vector<int>& mercIds) { send(1523, CCMD1523{mercIds}); }

    // Summons; a null kind sends nothing. With `retry` a price in gold is not asked for again.
    void zhaoHuan(const MercZhaoHuanCfgVo* kind, bool retry = false);
    void zhaoHuanFree(const MercZhaoHuanCfgVo* kind, int times = 0);
    void summon(int type);
    AwaitedPage summonResult{ContentType::ZH_RESULT};

    ForRole<int> _point; // the battle team's fight point

private:
    void place(int mercId, int state, int pos);
    void storeValues(const std::vector<SCMD1501Info>& records);
    void drop(const std::vector<int>& mercIds);
    void dropWhoHasGone();
    void askSummonPrice(int type, int currency, int price);

    void onHeroes(const SCMD1500& record);
    void onExtendedRecords(const SCMD1501& record);
    void onHeroesGone(const SCMD1502& record);
    void onNewCount(const SCMD1518& record);
    void onLevelUp(const SCMD1519& record);
    void onPoint(const SCMD1522& record);

    YLStartManager& roster;
    std::vector<int> eaten;      // in the level-up that has just been answered
    std::vector<SCMD1500> early; // base records that wait for the first extended ones
    RollCall rollCall{{this, &YLStartController::dropWhoHasGone}};
    ShownFirst shownFirst{{this, &YLStartController::initMercInfo}};
};
