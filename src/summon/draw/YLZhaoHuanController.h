// The summons' link to the server, and their pages. The summon itself is asked for by `YLStartController`.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class FairyChangeView;
class ZhaoHuanFreeView;
class ZhaoHuanResultView;
class ZhaoHuanView;

class YLZhaoHuanController : public Controller<YLZhaoHuanController> {
public:
    YLZhaoHuanController();

    void InitServerData(); // asks for the free timers and the luck
    void requestFreeTimes() { send(1528); }
    void disposeViewResource() override;

private:
    PageSlot<ZhaoHuanView> paidPage;
    PageSlot<ZhaoHuanFreeView> freePage;
    PageSlot<ZhaoHuanResultView> resultPage;
    PageSlot<FairyChangeView> pointsShop;
};
