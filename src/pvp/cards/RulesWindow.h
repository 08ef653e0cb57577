// The base of the windows whose layout is all they have to say.
#pragma once

#include "ui/windows/PopWindow.h"

class RulesWindow : public PopWindow {
protected:
    explicit RulesWindow(std::string layout) : layout(std::move(layout)) {}

    void init() override {
        PopWindow::init();
        setUp({.layout = layout, .veil = Veil::dark, .closeButton = "_close"});
    }

private:
    std::string layout;
};
