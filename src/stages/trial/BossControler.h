// The boss trial's link to the server. It shows the page and the drops, and keeps the badge.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class BossTestDiaoLuoView;
class BossView;

class BossControler : public Controller<BossControler> {
public:
    BossControler();

    void updateBossList(); // asks for the whole state
    void isOpenNewRequest();
    void toGetHasPassBossTest();

    void showDrops(std::vector<int> itemIds);
    void disposeViewResource() override { page.dispose(); }

private:
    PageSlot<BossView> page;
    WindowSlot<BossTestDiaoLuoView> dropList;
};
