/*
 * Shows the sign-in calendar beside the selected day's reward and sends the claim for that day.
 * The page asks the server for the state, but draws from `LoginAwardDataMgr`; each change
 * notification runs `refresh`, which updates the calendar and passes the selection through
 * `setCurrent`. A claim therefore changes nothing on screen until the server's answer has been
 * stored.
 */
#include "welfare/signIn/NewDAView.h"

#include "core/tables/LanguageConfig.h"
#include "ui/widgets/usable.h"
#include "welfare/WelfareEvent.h"
#include "welfare/signIn/DailyAwardCtr.h"
#include "welfare/signIn/LoginAwardDataMgr.h"

#include <algorithm>

namespace {

constexpr int signedInText = 1421, giftAfterText = 312, dayText = 873, claimTodayText = 253;
constexpr GridArgs calendarGrid{.row = 4, .col = 4, .rowSide = 110, .colSide = 100, .colGap = 5};
constexpr int secondPageIndex = 17;

} // namespace

void NewDAView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setDataRequester({this, &NewDAView::askForState});
    loadClass({DAItem::LAYOUT}, {this, [this] { setUiRPath("qd/qd.ui"); }});
}

// The page does not wait for the answer: it shows what is known meanwhile.
void NewDAView::askForState() {
    DailyAwardCtr::getInstance().requestAwardInfo();
    onDataCompleted();
}

void NewDAView::onInitView() {
    setText("_N_label_qd", LanguageConfig::Get(signedInText));
    setText("_N_lbl_di", LanguageConfig::Get(giftAfterText));
    setText("_N_lbl_tian", LanguageConfig::Get(dayText));
    setText("_N_lbl_tian_0", LanguageConfig::Get(dayText));
    setText("_N_btn_lq", LanguageConfig::Get(claimTodayText));
    // `current` is read at the tap, so the claim goes out for the day selected then, not for the
    // one at binding time.
    bindTouchEvent("_N_btn_lq", {this, [this] { DailyAwardCtr::getInstance().requestGetAward(current); }});

    calendar =
        make<DAList>(ListSetup{.grid = calendarGrid, .isTween = true, .isShowScrollBar = false}, q("_N_list_big"));
    calendar->onSelect({this, [this](const DWItemVo& day) { setCurrent(day.dayTh); }});
    // The three details stand for the parts at positions 1 to 3 of the selected day; `setCurrent`
    // gives them all the same record.
    for (int position = 1; position <= DAItem::itemPosition; ++position)
        replaceElement(details.emplace_back(make<DAItem>(position)), q("_item_r_" + std::to_string(position)));
}

void NewDAView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_DA_CHANGE, {this, &NewDAView::refresh});
}

void NewDAView::onActive() {
    refresh();
    turnToToday();
}

void NewDAView::refresh() {
    LoginAwardDataMgr& signIn = LoginAwardDataMgr::getInstance();
    // Must be read before the update below, which fills the calendar. Only the first filling
    // scrolls, so later changes leave the player's place in the list alone.
    const bool isFirstState = calendar->length() == 0;
    const std::vector<DWItemVo> days = signIn.getAwards();
    calendar->data().update(days, &DWItemVo::dayTh);
    setText("_N_lbl_16_2", std::to_string(signIn.activeDay()));
    if (isFirstState)
        turnToToday();
    if (days.empty())
        setCurrent(0);
    else
        setCurrent(current != 0 ? current : std::max(signIn.reachedDays(), 1));
}

void NewDAView::turnToToday() {
    if (LoginAwardDataMgr::getInstance().reachedDays() >= secondPageIndex)
        calendar->moveTo(secondPageIndex);
}

// Day 0 stands for no selection: it never has a state, so `canGet` is false and the claim button
// stays unusable.
void NewDAView::setCurrent(int day) {
    current = day;
    const DWItemVo record = LoginAwardDataMgr::getInstance().getDayAward(day);
    for (const Ref<DAItem>& detail : details)
        detail->setData(record);
    setText("_N_lbl_16_1", std::to_string(day));
    setShown("selectedDay", day != 0);
    setUsable(*b("_N_btn_lq"), record.canGet);
}
