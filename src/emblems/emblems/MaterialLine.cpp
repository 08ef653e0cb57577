/*
 * Shows one material as owned against needed, with its icon, its name and the price of what is
 * missing, and keeps the tick for buying that.
 */
#include "emblems/emblems/MaterialLine.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"

MaterialLine::MaterialLine(BaseView& page, std::string_view tickName)
    : page(page), details(page.q("_details")), cost(make<ColorTxt>(&*page.t("_N_label_expense_2"))) {
    BaseView::replaceElement(cost, page.q("_N_label_expense_2"));
    // The new text takes over the label's name, so that a look-up by it still finds the line.
    cost->name = "_N_label_expense_2";
    purchase.attach(page.q(tickName, details), *page.q("_N_label_touch2"));
}

void MaterialLine::show(const emblemRules::Material& material) {
    // Owning 3 of 5 shows "3/5" in red, and the cost line takes the same colour.
    const std::uint32_t color = material.isEnough() ? Color::COLOR_GREEN : Color::COLOR_RED;
    const auto count = page.t("_N_label_lvnum", details);
    count->setText(std::to_string(material.owned) + "/" + std::to_string(material.needed));
    count->setColor(color);
    page.setText("_N_label_autobuy", std::to_string(material.priceOfMissing()));

    CardFrame card(page, {"_N_canvas_goodbg", "_N_bitmap_goodicon"}, details);
    if (const ItemCfg* row = ItemManager::getInstance().get_cfg(material.itemId)) {
        card.showItem(*row);
        cost->setTxtArr({{row->name + " ", Color::StarColor(row->quality)}, {std::to_string(material.needed), color}});
    } else {
        // Without an item row, picture and text are emptied, or those of the previous material
        // would stay.
        card.showPicture({}, CardFrame::plainGrade);
        cost->setTxtArr({});
    }
}
