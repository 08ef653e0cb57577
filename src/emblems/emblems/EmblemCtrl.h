// Opens the emblem pages and sends their commands, none of which changes anything before the server's push.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/emblems.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class EmblemAdvanceView;
class EmblemPopupView;
class EmblemStrongView;
class EmblemTransView;
class EmblemUpstarView;
class EmblemWearView;

class EmblemCtrl : public Controller<EmblemCtrl> {
public:
    EmblemCtrl();

    // By the emblem's world id.
    void do_qh(int id) { send(1221, Int32(id)); } // strengthens it by a level
    void do_advance(int id, bool is_protect, bool is_autoBuy);
    void do_upstar(int id, bool isAutoBuy) { send(1224, CCMD1224{id, isAutoBuy ? 1 : 0}); }

    void disposeViewResource() override;

private:
    void onAdvanced(const SCMD1222& record);
    void showSetBonus(Event& event);

    PageSlot<EmblemWearView> wearPage;
    PageSlot<EmblemStrongView> strongPage;
    PageSlot<EmblemAdvanceView> advancePage;
    PageSlot<EmblemUpstarView> upstarPage;
    PageSlot<EmblemTransView> transPage;
    WindowSlot<EmblemPopupView> popup;
};
