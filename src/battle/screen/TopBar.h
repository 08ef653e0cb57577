// The texts at the top of the copy screen: the copy's name, and either how far the party has come or whom it fights.
#pragma once

#include "ui/view/BaseView.h"

class TopBar {
public:
    explicit TopBar(BaseView& screen) : screen(screen) {}

    void setType(int copyType);
    void update(int explorationRate);
    void showEnemy(const std::string& name); // where the copy's type has one

private:
    void showWayOut();
    void showProgress(bool shown);
    void remindOf(int rate);

    BaseView& screen;
    bool namesEnemy = false, isIntroduction = false;
    int remindedRate = 0;
    std::weak_ptr<DisplayObject> reminder;
};
