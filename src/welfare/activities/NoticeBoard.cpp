/*
 * Takes the notices afresh from the derived class and hands the whole list over when the page
 * becomes active, the registry changes or the counts do; choice and order belong to `notices`.
 */
#include "welfare/activities/NoticeBoard.h"

#include "pages/MainStatusEvent.h"
#include "welfare/WelfareEvent.h"

void NoticeBoard::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's own layout is set only once the row's layout has loaded.
    loadClass({GGCellRender::LAYOUT}, {this, [this] { setUiRPath(layout); }});
}

void NoticeBoard::onInitView() {
    list = make<GGList>(
        QVLayout{.ItemWidth = 580, .ItemHeight = rowHeight, .PageSize = 4, .RowSpace = 0, .BottomSpace = 0});
    replaceElement(list, q("_N_list"));
}

void NoticeBoard::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &NoticeBoard::updateView});
    on.notification(MainStatusEvent::NEW_TIP_STATUS_CHANGE, {this, &NoticeBoard::updateView}); // counted anew
}

void NoticeBoard::updateView() {
    ActivityRegistry::Notices shown = notices();
    // Tested before the list is moved away below.
    setShown("nothing", shown.empty());
    list->setItems(std::move(shown));
}
