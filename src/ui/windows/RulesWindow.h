// The base of the pop-ups whose layout is all they have to say. "_close" closes them.
#pragma once

#include "ui/windows/PopWindow.h"

class RulesWindow : public PopWindow {
protected:
    explicit RulesWindow(PopSetup setup) : setup(std::move(setup)) { this->setup.closeButton = "_close"; }

    void init() override {
        PopWindow::init();
        setUp(setup);
    }

private:
    PopSetup setup;
};
