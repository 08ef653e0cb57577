// The four items that a boss may drop. `BossControler` holds it.
#pragma once

#include "ui/windows/PopWindow.h"

class BossTestDiaoLuoView : public PopWindow {
public:
    void showTip(std::vector<int> itemIds);

protected:
    void init() override;
    void fill() override;

private:
    std::vector<int> items;
};
