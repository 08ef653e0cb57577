// The card of one item: what it is and how many the player owns. Only its button closes it.
// It lives for the whole run. Set `itemCfg`, then call `showTip`.
#pragma once

#include "ui/windows/PopWindow.h"

class AwardTip4 : public PopWindow {
public:
    static AwardTip4& getInstance();

    int itemCfg = 0; // its row's id
    void showTip();

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    Control<BitmapEx> picture;
};
