/*
 * Fills the fields a window names from the item's table row and the item's own extras, then
 * returns the row for whatever else the caller draws. Without a row the texts are blanked and the
 * plain grade is used, since the same window is drawn again and would otherwise keep the last
 * item's details. The main value is picked by slot from a small table of icons and member
 * pointers.
 */
#include "social/trade/tradeDetails.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"

namespace {

// By the item's slot, from 1.
constexpr struct {
    std::string_view icon;
    int ItemCfg::*value;
} mainValues[] = {
    {"_N_atk", &ItemCfg::att}, {"_N_def", &ItemCfg::def}, {"_N_hp", &ItemCfg::hp}, {"_N_hp", &ItemCfg::hp}};

void showMainValue(BaseView& window, const ItemCfg* row) {
    window.hide("_N_atk", "_N_def", "_N_hp");
    window.setText("_N_label_atk", {});
    if (!row || row->type_2 < 1 || row->type_2 > std::ssize(mainValues))
        return;
    // Slots count from 1 and the table from 0: slot 2 takes entry 1, `def`. Slots 3 and 4 both
    // show `hp`.
    const auto& [icon, value] = mainValues[row->type_2 - 1];
    window.show(icon);
    window.setText("_N_label_atk", std::to_string(row->*value));
}

} // namespace

const ItemCfg* showTradeDetails(BaseView& window, const TradeDetailNames& names, const ItemBase* item) {
    const ItemCfg* row = item ? ItemManager::getInstance().get_cfg(item->cfg_id) : nullptr;
    const int grade = row ? row->quality : CardFrame::plainGrade;
    const auto wording = names.extrasSideBySide ? &ItemManager::get_attri_format : &ItemManager::get_attri_format_2;
    window.t(names.name)->setColor(Color::StarColor(grade));
    window.setText(names.name, row ? LanguageConfig::phrase("{0}(Lv{1})", row->name, row->level) : "");
    window.setText(names.extras, row ? wording(item->attri) : "");
    if (!names.picture.empty())
        CardFrame(window, {"_N_item_tab", names.picture}).showPicture(row ? row->IconPath() : "", grade);
    showMainValue(window, row);
    return row;
}
