/*
 * Fills the detail part of an equipment page with name, price, attributes, main value and a
 * verdict arrow. It works on the controls of the page it is given, so that page must outlive it.
 * `show` and `clear` touch the same controls, so nothing of the last item stays behind when the
 * choice changes or ends.
 */
#include "items/equip/EquipDetails.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt2.h"
#include "core/tables/LanguageConfig.h"
#include "items/cards/VerdictArrow.h"
#include "items/cards/statIcon.h"
#include "items/treasures/TreasureMgr.h"

using equipRules::Verdict;

namespace {

constexpr Point arrowFromValueIcon{152, 18};

// A treasure is named with its own strength, such as " +3", which comes from the item; other
// pieces show the level from their table row.
std::string titleOf(const ItemBase& item, const ItemCfg& row) {
    if (row.type_1 == ItemType::TREASURE)
        return row.name + " +" + std::to_string(item.strong);
    return row.name + LanguageConfig::phrase("（Lv.{0}）", row.level);
}

std::vector<TextSegment> attributeLines(const ItemBase& item, const ItemCfg& row) {
    ItemManager& bag = ItemManager::getInstance();
    std::vector<TextSegment> lines;
    const auto append = [&](const auto& coloured) {
        for (const auto& line : coloured)
            lines.push_back({line.text, line.color});
    };
    // A treasure's strength lines go above the item's own attributes, because the lines are shown
    // in the order they are appended.
    if (row.type_1 == ItemType::TREASURE)
        append(bag.get_treasure_color_attri_format_one(item.strong, TreasureMgr::getInstance().getLockCfgArr(row.id)));
    append(bag.get_color_attri_format(item.attri));
    return lines;
}

} // namespace

// The coloured text is made from the layout's "_des" while that is still there, and then takes its
// place and its name, so that a later search for "_des" finds the new control.
EquipDetails::EquipDetails(BaseView& page) : page(page), attributes(make<ColorTxt2>(&*page.t("_des"))) {
    BaseView::replaceElement(attributes, page.q("_des"));
    attributes->name = "_des";
    arrow = page.container("_valueTab")->add<VerdictArrow>(arrowFromValueIcon);
}

// The price and the lock icon are shown again first, since `clear` may have hidden them. The arrow
// is judged against the worn pieces that the caller passes in.
void EquipDetails::show(const ItemBase& item, const ItemCfg& row, const ItemManager::Slots& worn) {
    page.show("_gold_icon", "_N_bitmap_lock");
    page.setTextureByName("_N_bitmap_lock",
                          item.state == ItemState::LOCKED ? "equip_icon_lock01" : "equip_icon_lock02");
    page.t("_itemName")->setColor(Color::StarColor(row.quality));
    page.setText("_itemName", titleOf(item, row));
    page.setText("_gold", std::to_string(row.silver));
    attributes->setTxtArr(attributeLines(item, row));
    showMainValue(equipRules::mainValue(item, row));
    showArrow(equipRules::judge(item, row, worn));
}

void EquipDetails::clear() {
    page.hide("_gold_icon", "_N_bitmap_lock");
    BaseView::clearTxt(page.t("_itemName"), page.t("_gold"));
    attributes->setTxtArr({});
    // An empty value and an even verdict go through the same two methods that `show` uses, so the
    // rules for drawing them stay in one place.
    showMainValue({});
    showArrow(Verdict::same);
}

// Without a main value the number is blank, not 0, and the icon helper is given the same empty
// value.
void EquipDetails::showMainValue(const std::optional<equipRules::MainValue>& value) {
    page.setText("_value", value ? std::to_string(value->amount) : "");
    showStatIcon(page, "_valueTab", value);
}

void EquipDetails::showArrow(Verdict wanted) {
    arrow->show(wanted);
}
