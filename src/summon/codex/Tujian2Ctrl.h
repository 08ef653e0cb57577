// Keeps the list of collected heroes up to date, and shows the hero book and the combo book.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/codex.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class Tujian2View;
class Tujian3View;

class Tujian2Ctrl : public Controller<Tujian2Ctrl> {
public:
    Tujian2Ctrl();

    void req_info() { send(3010); }

private:
    void openComboBook();
    void onHeroes(const SCMD3010& heroes);
    void onNewHero(const SCMD3011& hero);

    WindowSlot<Tujian2View> heroBook;
    PageSlot<Tujian3View> comboBook;
};
