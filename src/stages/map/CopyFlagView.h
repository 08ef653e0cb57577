// One area's page: its landscape with a flag for each open copy. Its list holds it.
#pragma once

#include "engine/loop/Timer.h"
#include "stages/map/CopyFlagItem.h"

class AreaVo;

class CopyFlagView : public ItemCell<AreaVo*> {
public:
    static constexpr const char* LAYOUT = "copy/copy_flag.ui";

    CopyFlagView() : ItemCell(LAYOUT) {}

    void announceNewCopies(); // in a moment, each that has just opened plays its clip

private:
    void showItem(AreaVo* const& area) override;
    void showFlags(int areaId);
    void showLevelLimit(int areaId);
    void playOpenings();

    std::vector<Ref<CopyFlagItem>> flags; // the spare ones are hidden
    std::vector<int> toAnnounce;
    Timer announcement;
};
