// A medal: the bonuses of its tier and of the next, and the points between them. A tap anywhere closes it.
#pragma once

#include "ui/windows/PopWindow.h"

class XunZhangShowView : public PopWindow {
public:
    void uppdateInfo(int integration);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    int points = 0;
};
