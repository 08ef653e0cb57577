/*
 * Lists the parcels and offers a button for all of them at once. Taking one changes nothing here
 * directly: the manager's notification leads to the refresh.
 */
#include "welfare/box/WelfareBoxView.h"

#include "core/display/PopKey.h"
#include "welfare/WelfareEvent.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/centre/WelfareRequest.h"

namespace {

constexpr int closeText = 1388, takeAllText = 1562;
// The sides are the 110 x 530 of a WelfareBoxItem and have to change together with its layout.
constexpr GridArgs grid{.row = 5, .rowSide = 110, .colSide = 530, .rowGap = 5, .colGap = 5};

} // namespace

void WelfareBoxView::init() {
    PopWindow::init();
    setUp({.key = PopKey::WELFARE_BOX,
           .layout = "welfare/welfare_box_main.ui",
           .classes = {std::string(WelfareBoxItem::LAYOUT)},
           .veil = Veil::night,
           .closeButton = "_btn",
           .closeText = closeText});
}

void WelfareBoxView::onInitView() {
    list = make<WelfareBoxList>(ListSetup{.grid = grid, .isTween = true, .barGap = 35}, q("_N_list"));
    // Id 0 asks for all parcels, where the button in a cell sends the id of its own.
    bindButton("_btn_2", takeAllText, {this, [] { WelfareRequest::getInstance().takeBox(0); }});
}

void WelfareBoxView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_BOX_CHANGE, {this, &WelfareBoxView::refresh});
}

void WelfareBoxView::fill() {
    const WelfareBoxManager& box = WelfareBoxManager::getInstance();
    // The rows are keyed by a_id, as in the manager's map, so no two share a key. The list is
    // updated before the window closes, so it keeps no taken parcel.
    list->data().update(box.getAward(), &SCMD4100Info::a_id);
    if (box.isEmpty())
        close();
}
