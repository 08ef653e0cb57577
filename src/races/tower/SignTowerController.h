// The boss tower's link to the server, its page, its three windows and its shop.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

struct SCMD5300;
class FairyChangeView;
class SignTowerDropView;
class SignTowerStarShowView;
class SignTowerTipsView;
class SignTowerView;

class SignTowerController : public Controller<SignTowerController> {
public:
    SignTowerController();

    void toSignTowerList();
    void toFight(int floorId);

private:
    void openPage();
    void onFloors(const SCMD5300& record);

    PageSlot<SignTowerView> page;
    PageSlot<FairyChangeView> shop;
    WindowSlot<SignTowerDropView> drops;
    WindowSlot<SignTowerStarShowView> stars;
    WindowSlot<SignTowerTipsView> rules;
};
