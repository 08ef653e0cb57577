// The titles' link to the server; it opens their window. The start-up makes it; it lasts for the run.
#pragma once

#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class TitleView;

class TitleCtrl : public Controller<TitleCtrl> {
public:
    TitleCtrl();

    void toGetUserTitle();
    void toGetTitleRank();

private:
    WindowSlot<TitleView> window;
};
