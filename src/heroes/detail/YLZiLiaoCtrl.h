// Opens the hero details when `YLZiLiaoManager` has accepted a hero. The start-up makes it.
#pragma once

#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class YLZiliaoMain;

class YLZiLiaoCtrl : public Controller<YLZiLiaoCtrl> {
public:
    YLZiLiaoCtrl();

private:
    void showDetails();

    WindowSlot<YLZiliaoMain> window;
};
