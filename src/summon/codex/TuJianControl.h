// Hears the codex's entries from the server, and shows the page of the collection combos.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/codex.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class TuJian;

class TuJianControl : public Controller<TuJianControl> {
public:
    TuJianControl();

private:
    void openPage();
    void onTuJianListHandle(const SCMD3000& entries);
    void onTuJianUpdateHandle(const SCMD3001& entry);
    void onGetBaseInfo(const SCMD1504& heroes);

    PageSlot<TuJian> page;
};
