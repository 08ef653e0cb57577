/*
 * Gathers expedition results and has News announce the window that shows them. While that news is
 * unread, further calls of showTip add to the held rows under the first caption; fill then hands
 * the merged rows to the list, keyed by dungeon number.
 */
#include "village/expeditions/VillageDunAwardView.h"

#include "tips/News.h"
#include "village/expeditions/expeditionRules.h"

namespace {

constexpr GridArgs grid{.row = 4, .rowSide = 129, .colSide = 520, .rowGap = 5, .colGap = 10};
constexpr int barGap = 35;

} // namespace

void VillageDunAwardView::init() {
    PopWindow::init();
    setUp({.layout = "village/village_dun_award.ui",
           .classes = {std::string(VillageDunAwardItem::LAYOUT)},
           .layer = PopLayer::tips,
           .veil = Veil::night,
           .closeButton = "_close"});
}

void VillageDunAwardView::onInitView() {
    list = make<VillageDunAwardList>(ListSetup{.grid = grid, .isTween = true, .barGap = barGap}, q("_N_ilst"));
}

void VillageDunAwardView::showTip(const std::vector<SCMD5006Info>& arrived, std::string_view firstCaption) {
    if (!News::getInstance().isUnread(*this)) {
        rows.clear();
        caption = firstCaption;
    }
    // With 2 turns held for a dungeon and 3 arriving, its row shows 5.
    expeditionRules::gatherResults(rows, arrived);
    News::getInstance().tell({this, &VillageDunAwardView::open}, this);
}

void VillageDunAwardView::fill() {
    setText("_des", caption);
    list->data().update(rows, [](const SCMD5006Info& row) { return row.a_id.value; });
}

void VillageDunAwardView::onClose() {
    // A logout can come before onInitView has made the list.
    if (list)
        list->removeAll();
}
