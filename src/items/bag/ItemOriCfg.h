// A row of "item_main.cfg" as it is stored. Only `ItemManager` reads these; everyone else gets an `ItemCfg`.
// `type_1` and `type_2` are category and slot, while `type1` and `type2` are the key words of two attributes.
#pragma once

#include "core/fields/record.h"

struct ItemOriCfg {
    int id = 0;
    std::string name;
    int item_icon = 0, role_icon = 0;
    std::string describe;
    int quality = 0, level = 0, type_1 = 0, type_2 = 0, career = 0, is_use = 0;
    int silver = 0, min_price = 0, is_stack = 0, effect = 0, use_effect = 0, combine = 0;
    std::string type1;
    int value1 = 0;
    std::string type2;
    int value2 = 0;
    int showType = 0, role_cfg = 0, show_tujian = 0, eat_exp = 0, sort = 0;
};
BOOST_DESCRIBE_STRUCT(ItemOriCfg, (),
                      (id, name, item_icon, role_icon, describe, quality, level, type_1, type_2, career, is_use, silver,
                       min_price, is_stack, effect, use_effect, combine, type1, value1, type2, value2, showType,
                       role_cfg, show_tujian, eat_exp, sort))
