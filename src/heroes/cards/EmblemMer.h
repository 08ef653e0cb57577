// The hero cell of the growth screens, 104 x 105: an `EquipMer` that also shows the hero's class.
#pragma once

#include "heroes/cards/EquipMer.h"

class EmblemMer : public EquipMer {
public:
    static constexpr std::string_view LAYOUT = "emblem/emblem_mer1.ui";

    explicit EmblemMer(std::optional<MercBaseInfo> hero = {}, int mode = 0)
        : EquipMer({.layout = LAYOUT,
                    .card = {"_N_canvas_headtab", "_N_bitmap_head", "_N_canvas_lvbg", "_N_label_lv"},
                    .elite = "_N_canvas_jingying",
                    .tick = "_N_canvas_choose",
                    .career = "_N_canvas_car",
                    .careerGround = "_N_canvas_careerbg"},
                   hero, mode) {}
};
