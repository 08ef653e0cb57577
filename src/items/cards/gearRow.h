// Draws a kind of equipment into a list's row: its card, name, price, main value and who may wear it.
// The lines of text below those are the cell's own.
#pragma once

#include <string_view>

class BaseView;
struct ItemCfg;

namespace gearRow {

constexpr std::string_view LAYOUT = "yingling/yingling_equip.ui";

void setUp(BaseView& cell); // once its controls stand
void show(BaseView& cell, const ItemCfg& piece);

} // namespace gearRow
