// An area's row: its landscape, number and name, and whether it is passed. Its list holds it.
#pragma once

#include "ui/lists/ItemCell.h"

class AreaVo;

class CopyChapterItem : public ItemCell<AreaVo*> {
public:
    static constexpr const char* LAYOUT = "copy/copy_chapteritem.ui";

    CopyChapterItem() : ItemCell(LAYOUT) {}

private:
    void showItem(AreaVo* const& area) override;
};
