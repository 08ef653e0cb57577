// A key-maze's page: the floor that comes next, and the last ones cleared. `CopyContentCtrl` holds it.
#pragma once

#include "stages/info/CopyPanel.h"

class YSCopyInfoView : public CopyPanel {
protected:
    void init() override;
    void onInitView() override;
    void showCopy() override;

private:
    std::string floorName(int floor, int endingText) const;
    void showClearedFloors(int current);

    std::string textWithoutLimit;
};
