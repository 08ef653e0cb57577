/*
 * Shows rows of the guild battle in a scrolling list that takes the place of a layout's
 * placeholder. A list is made with `over` and filled with `show`; each cell then writes the texts
 * and the colour of its row.
 */
#include "guild/battle/GuildBattleList.h"

namespace {

constexpr int rowHeight = 27;

} // namespace

void GuildBattleItem::showItem(const BattleRow& row) {
    for (const auto& [control, text] :
         {std::pair{"_N_txt1", &row.txt1}, {"_N_txt2", &row.txt2}, {"_N_txt3", &row.txt3}})
        if (const Control<TextField> label = t(control)) {
            // A layout need not have all three labels. Texts without one are passed over.
            label->setColor(row.color);
            label->setText(*text);
        }
}

GuildBattleList::GuildBattleList(const Shape& shape)
    : QVList({.ItemWidth = shape.width, .ItemHeight = rowHeight, .PageSize = shape.rowsInView, .RowSpace = 0}),
      cellLayout(shape.cellLayout) {
    // Keeps the scroll position when new rows come, which the hall's progress list relies on.
    IsResetScrollPos = false;
}

Ref<GuildBattleList> GuildBattleList::over(const Ref<DisplayObject>& placeholder, const Shape& shape) {
    const Ref<GuildBattleList> list = make<GuildBattleList>(shape);
    BaseView::replaceElement(list, placeholder);
    list->name = placeholder->name;
    list->AddTouchableLayer();
    return list;
}

// While there are as many rows as before, their cells are only written anew.
void GuildBattleList::show(std::vector<BattleRow> rows) {
    setItems(std::move(rows), [](const BattleRow&) { return 0; });
}

Ref<GuildBattleItem> GuildBattleList::fillCell(const BattleRow& row) {
    const Ref<GuildBattleItem> cell = make<GuildBattleItem>(cellLayout);
    cell->setData(row);
    return cell;
}
