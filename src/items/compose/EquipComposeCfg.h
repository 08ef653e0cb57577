// How one piece of equipment is made from up to three materials. A row of "equip_compose.xml".
// `EquipComposeMrg` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

#include <array>

struct EquipComposeCfg {
    static constexpr int places = 3;

    struct Material {
        int id = 0, count = 0;

        bool isEmpty() const { return id <= 0; }
    };

    std::array<Material, places> materials() const { return {{{stuff1, num1}, {stuff2, num2}, {stuff3, num3}}}; }

    int id = 0;      // what the request names
    int item_id = 0; // what it makes
    int stuff1 = 0, num1 = 0, stuff2 = 0, num2 = 0, stuff3 = 0, num3 = 0;
};
BOOST_DESCRIBE_STRUCT(EquipComposeCfg, (), (id, item_id, stuff1, num1, stuff2, num2, stuff3, num3))
