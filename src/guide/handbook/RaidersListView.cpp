/*
 * Shows one list page of the guide: the page's key picks an entry of `raidersPages`, which gives
 * the geometry, the cell layout and the rows.
 */
#include "guide/handbook/RaidersListView.h"

#include "guide/handbook/RaidersItem.h"
#include "ui/virtual/QVList.h"

namespace {

constexpr Point listPlace{24, 28};

} // namespace

class RaidersListView::List : public QVList<RaidersRow, RaidersItem> {
public:
    explicit List(const RaidersPage& page) : QVList(page.geometry), page(page) {}

    void refresh() { setItems(page.rows(), &RaidersRow::id); }

private:
    Ref<RaidersItem> fillCell(const RaidersRow& row) override {
        // A `RaidersItem` can be made only with a layout, and that differs from page to page.
        const auto cell = make<RaidersItem>(page.cellLayout);
        cell->setData(row);
        return cell;
    }

    // A reference, so the entry has to outlive the list.
    const RaidersPage& page;
};

void RaidersListView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("welfare/welfare_cz.ui");
}

// The frame is the storefront's.
void RaidersListView::onInitView() {
    hide("_N_label_act1", "_N_label_act2", "_N_activitybg1", "_N_activitybg2", "paymentNote");
}

void RaidersListView::onActive() {
    ContentView::onActive();
    if (!list) {
        // The key has to be in `raidersPages`, as the result is dereferenced at once.
        // `RaidersCtrl` makes its slots from the same entries.
        list = add<List>(*std::ranges::find(raidersPages(), key, &RaidersPage::key));
        list->setPosition(listPlace.x, listPlace.y);
    }
    list->refresh();
}
