// Of the icons "_atk", "_def" and "_hp" in a group, shows the one that an item's main value stands for, or none.
#pragma once

#include "items/equip/equipRules.h"
#include "ui/view/BaseView.h"

inline void showStatIcon(BaseView& view, std::string_view group, const std::optional<equipRules::MainValue>& value) {
    using enum equipRules::Stat;
    for (const auto& [stat, icon] : {std::pair{attack, "_atk"}, {defence, "_def"}, {hitPoints, "_hp"}})
        view.q(icon, view.q(group))->setVisible(value && value->stat == stat);
}
