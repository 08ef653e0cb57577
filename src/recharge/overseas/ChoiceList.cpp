#include "recharge/overseas/ChoiceList.h"

void ChoiceCell::onInitView() {
    bindTouchEvent("_N_btn_choose", {this, [this] { data()->chosen(); }});
    ItemCell::onInitView();
}

void ChoiceCell::showItem(const PayChoice& choice) {
    name = choice.key;
    setText("_N_label_platname", choice.title);
    if (const auto description = t("_N_label_platdes"))
        description->setText(choice.description);
}

ChoiceList::ChoiceList(std::string_view cellLayout)
    : QVList(QVLayout{.ItemWidth = 562, .ItemHeight = 81, .PageSize = 4, .RowSpace = 15, .ColSpace = 0}),
      cellLayout(cellLayout) {}

Ref<ChoiceCell> ChoiceList::fillCell(const PayChoice& choice) {
    const auto cell = make<ChoiceCell>(cellLayout);
    cell->setData(choice);
    return cell;
}
