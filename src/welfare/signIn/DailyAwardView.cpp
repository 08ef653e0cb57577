/*
 * Lists the sign-in days in a window and redraws them whenever the sign-in data changes. Opening
 * fills the list before it scrolls, as there must be rows to move to.
 */
#include "welfare/signIn/DailyAwardView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "welfare/WelfareEvent.h"
#include "welfare/signIn/LoginAwardDataMgr.h"

#include <algorithm>

namespace {

constexpr GridArgs dayRows{.row = 3, .rowSide = 115, .colSide = 568, .rowGap = 10};

} // namespace

void DailyAwardView::init() {
    PopWindow::init();
    setUp({.key = PopKey::DAILYAWARD,
           .layout = "dailyaward/dailyaward.ui",
           .classes = {std::string(DailyawardItemView::LAYOUT)},
           .closeButton = "_N_btn_close"});
}

void DailyAwardView::onInitView() {
    list = make<DailyAwardList>(ListSetup{.grid = dayRows, .isTween = true}, q("container"));
}

void DailyAwardView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_DA_CHANGE, {this, &DailyAwardView::showDays});
}

void DailyAwardView::onOpen() {
    showDays();
    const std::vector<DWItemVo> days = LoginAwardDataMgr::getInstance().getAwards();
    // Days count from 1 and list places from 0, so day 5 is at place 4. With no claimable day, or
    // no days yet, the list is not moved.
    if (const auto first = std::ranges::find(days, true, &DWItemVo::canGet); first != days.end())
        list->moveTo(first->dayTh - 1);
}

void DailyAwardView::onClose() {
    // Tells the guide which panel has closed, by the same key that `init` registered.
    GameDispatcher::sendNotify(MGEvents::GUIDE_TRIGGER_PanelClose, PanelClose{PopKey::DAILYAWARD});
}

void DailyAwardView::showDays() {
    list->data().update(LoginAwardDataMgr::getInstance().getAwards(), &DWItemVo::dayTh);
}
