// The compose table, and the subjects of the two item pop-ups that any screen may open.
#pragma once

#include "core/tables/Table.h"
#include "items/compose/EquipComposeCfg.h"
#include "ui/mvc/MGManager.h"

#include <map>

class EquipComposeMrg : public Model<EquipComposeMrg> {
public:
    EquipComposeMrg();

    std::vector<const EquipComposeCfg*> get_cfg() const; // by row id
    std::vector<int> get_5n_dun() const;                 // the materials that every fifth stage drops

    // Each sets its item id and sends its pop-up's notification, which opens a closed one and closes an open one.
    void showSource(int materialId);
    void showComparison(int itemId); // other kinds than equipment and gems get the item tip

    int _show_id = 0;   // for "only_show_ui_equip_trace"
    int _cp_target = 0; // for "only_show_ui_equip_compare"

private:
    Table<std::map<int, EquipComposeCfg>> recipes;
};
