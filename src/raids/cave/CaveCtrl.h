// The treasure cave's link to the server, which decides every action. It holds the entry page, the maze and its rules,
// shows the server's tips and asks about reviving. The first request of a login makes it; it lasts for the run.
#pragma once

#include "net/records/cave.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class CaveEnterView;
class CaveTips;
class CaveView;
class WarnTip;

class CaveCtrl : public Controller<CaveCtrl> {
public:
    CaveCtrl();

    void reqCaveInfo() { send(5200); }
    void reqFloor() { send(5203); }                                   // with its cells
    void clickBlock(int id, int lv) { send(5202, CCMD5202{id, lv}); } // opens the cell, or takes or uses what is in it
    void fight(int id, int lv);                                       // the monster in the cell
    void reset() { send(5204); }                                      // back to the first floor
    void dropWeapon(int id) { send(5205, Int16(id)); }
    void reqBuyLiveTips() { send(5207); } // the price of reviving
    void use_live() { send(5208); }

    void disposeViewResource() override;

private:
    void showView();
    void onState(const SCMD5200& state);
    void onCells(const SCMD5201& cells);
    void onTip(const SCMD5206& tip);
    void onPrice(const SCMD5207& price);
    void removeTip();

    PageSlot<CaveEnterView> entry;
    WindowSlot<CaveView> maze;
    WindowSlot<CaveTips> rules;
    Ref<WarnTip> timedTip;
};
