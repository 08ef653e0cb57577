/*
 * Shows the owned materials in two columns, narrowed by the show type that belongs to the chosen
 * filter entry.
 */
#include "growth/materials/YLStuffView.h"

#include "growth/materials/materialRules.h"

namespace {

constexpr QVLayout twoColumns{
    .ItemWidth = 280, .ItemHeight = 130, .PageSize = 6, .Col = 2, .RowSpace = 10, .ColSpace = 5, .LeftSpace = 15};
// In the order of the menu's entries, which count from 1: entry 3 reads index 2 and so show type
// 2. The menu takes its length from here.
constexpr int showTypeByFilter[] = {materialRules::ANY_SHOW_TYPE, 1, 2};

} // namespace

void YLStuffView::onInitView() {
    list = make<YLStuffList>(twoColumns);
    replaceElement(list, q("_list"));
    // The decompose screen uses the same layout; these controls have no use here.
    hide("_N_btn_select", "_N_btn_decompose", "_N_label_num", "_N_bitmap_timebg");
    show("hint");
    offerFilters({.name = "_select_stuff", .entries = std::ssize(showTypeByFilter), .firstText = 82, .chosenText = 83});
}

void YLStuffView::fill() {
    const std::vector<const MercStuff2Vo*> rows = materialRules::ownedMaterials(showTypeByFilter[filter - 1]);
    setShown("nothing", rows.empty());
    list->setItems(rows);
}
