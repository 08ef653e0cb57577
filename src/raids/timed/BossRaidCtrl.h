// What the controllers of the world boss and the guild boss share: the requests, the ticker that keeps the page up to
// date, and the way of an attack from its scene to its result. They add their records and hold their screens.
#pragma once

#include "engine/loop/Timer.h"
#include "net/Asked.h"
#include "raids/timed/AutoModes.h"
#include "raids/timed/BossTimeCtrl.h"
#include "ui/mvc/MGController.h"

class BossRaidPage;

class BossRaidCtrl : public MGController {
public:
    void requestState(); // what the page shows, now and while the raid is open
    void requestBossBlood();
    void requestScore();
    void requestRanks();
    void requestCDInfo();
    Asked requestResult(); // of the attack just played

    // The page's buttons; each may ask or refuse first.
    void requestAttackBoss();
    void requestClearCD();
    virtual void openRanks() = 0;
    virtual void openAwards() = 0;

    void onPageTaken();
    void onPageActive();
    void onPageLeft();

    BossRaidManager& raid;
    AutoModes modes;

protected:
    explicit BossRaidCtrl(BossRaidManager& raid);

    virtual BossRaidPage* heldPage() const = 0; // null while it is not asked for
    virtual void closeOtherView() = 0;          // the pop-ups

    void onBoss(const RaidBoss& boss);
    void onScore(int merit, int rank);
    void onCoolDown(std::uint32_t end);
    void enterFight(int copyId);
    void showResult(const std::string& words);

private:
    void ask(int cmd);
    void toFight();
    void toClearCD();

    void onWindowChange();
    void followWindow();
    void testStart();
    void showRestTime(const std::string& timeLeft);
    void showCoolDown(const std::string& timeLeft);

    void onRunLeft();
    void onEndedUnseen(Event& event);
    void closeResult();
    void leaveFight();
    void rest();
    void onLogout();

    BossTimeCtrl ticker;
    Ref<Alert> resultBox;
    Timer resultTimer, clearingTimer;
};

template <class Raid>
class BossRaidCtrlOf : public BossRaidCtrl {
protected:
    BossRaidCtrlOf() : BossRaidCtrl(Raid::getInstance()) {}
};
