// An area, the chapter that groups copies, with the player's state in it. The stage model owns it for the whole run.
#pragma once

#include "battle/run/stageRows.h"
#include "engine/base/EventDispatcher.h"
#include "ui/mvc/ForRole.h"

class AreaVo : public EventDispatcher, public AreaRow {
public:
    static constexpr std::string_view SELECTED_CHANGED = "SELECTED_CHANGED"; // on the area itself

    explicit AreaVo(const AreaRow& row) : AreaRow(row) {}

    bool selected() const { return isSelected; }
    void setSelected(bool value) {
        isSelected = value;
        dispatchEventWith(SELECTED_CHANGED);
    }

    ForLogin<bool> isOpen;

private:
    ForLogin<bool> isSelected;
};
