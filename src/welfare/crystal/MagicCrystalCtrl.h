// The magic crystal's page, and the price of its draw. The price leaves the shown balance at once, which then stands
// still until the show is over or nothing was won. That lock is kept here so that it ends whatever becomes of the page.
#pragma once

#include "engine/loop/Timer.h"
#include "net/Asked.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class MJView;
struct SCMD2501;

class MagicCrystalCtrl : public Controller<MagicCrystalCtrl> {
public:
    MagicCrystalCtrl();

    [[nodiscard]] bool draw(int price); // false, after the offer to recharge, with too few diamonds
    void showTrueBalance();             // ends the lock, if there is one

    bool isWithoutPrize() const { return withoutPrize; } // the last draw, refused or left unanswered
    bool isPrizeDue() const { return prize.isOpen(); }   // it may still come

private:
    void onCurrenciesChanged(const SCMD2501& record);
    void endWithoutPrize();

    PageSlot<MJView> page;
    Timer lock;
    bool locked = false;
    int advanced = 0; // taken off the balance, and not confirmed by the server yet
    Asked prize;
    bool withoutPrize = false;
};
