// One awakening skill of the chosen hero, 575 x 120: the level to learn next and its price, or the top level of a
// complete one. A tap beside its button lists all its levels. Its list holds it.
#pragma once

#include "net/records/awakening.h"
#include "ui/lists/ItemCell.h"

struct VocationAwakeVo;

class VocationAwakeCell : public ItemCell<SCMD1560Info> {
public:
    static constexpr std::string_view LAYOUT = "vocationAwake/item_skill.ui";

    VocationAwakeCell() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMD1560Info& skill) override;
    void openPreview() const;
    void askToLearn();

    const VocationAwakeVo* row = nullptr; // the one shown; without one the cell is blank
};
