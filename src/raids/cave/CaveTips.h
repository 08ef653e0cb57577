// The rules of the cave; their texts stand in the layout. `CaveCtrl` keeps it.
#pragma once

#include "ui/windows/PopWindow.h"

class CaveTips : public PopWindow {
protected:
    void init() override {
        PopWindow::init();
        setUp({.key = PopKey::CAVE_TIPS,
               .layout = "cave/cave_tips.ui",
               .parents = {PopKey::MAINVIEW, PopKey::CAVE},
               .closeButton = "_close"});
    }
};
