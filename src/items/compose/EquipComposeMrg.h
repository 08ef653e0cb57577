// The compose table, and the subjects of the two item pop-ups that any screen may open.
// One for the whole run; a new login changes nothing in it.
#pragma once

#include "items/compose/EquipComposeCfg.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class EquipComposeMrg : public Model<EquipComposeMrg> {
public:
    std::vector<const EquipComposeCfg*> get_cfg(); // by row id
    std::vector<int> get_5n_dun() const;           // the materials that every fifth stage drops

    // Each sets its item id and sends its pop-up's notification, which opens a closed one and closes an open one.
    void showSource(int materialId);
    void showComparison(int itemId); // other kinds than equipment and gems get the item tip

    int _show_id = 0;   // for "only_show_ui_equip_trace"
    int _cp_target = 0; // for "only_show_ui_equip_compare"

private:
    std::optional<std::map<int, EquipComposeCfg>> table;
};
