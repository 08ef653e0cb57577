/*
 * Offers the choice between a single run and a run in a pair, and shows the runs left of both. A
 * tap on the first picture sets the mode and opens the difficulty page; the second leads to the
 * team hall. The numbers come from the manager, first as it holds them and again at
 * YLD_TIME_CHANGE.
 */
#include "towers/hall/YingLingDianEntranceView.h"

#include "core/tables/EntryMgr.h"
#include "pages/ShowContentEvent.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/HallEvent.h"
#include "towers/hall/YingLingDianMgr.h"
#include "towers/hall/hallRules.h"

namespace {

// `getTwoLeftTime` of the manager subtracts from entry 199 as well. The two numbers must stay
// equal, or the runs left would stand beside another limit.
constexpr int singleRunsValue = 160, teamRunsValue = 199;

// With 3 runs left and a limit of 5 this gives "3/5".
std::string outOf(int left, int limitValue) {
    return std::to_string(left) + "/" + std::to_string(EntryMgr::getInstance().getSysInt(limitValue));
}

void goAlone() {
    // Set before the page is called for, since the difficulty page reads the mode when it becomes
    // active.
    YingLingDianMgr::getInstance().selectOneOrTwo = YingLingDianMgr::SINGLE;
    ShowContentEvent::send(ContentType::TYPE_YLDIAN_ENTRANCE_ONE, PopKey::YLD_COPY);
}

} // namespace

void YingLingDianEntranceView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("ylhouse/ylhouse_entrance.ui");
}

void YingLingDianEntranceView::onInitView() {
    bitmap("_N_bitmap_bg_one")->load("Assets/GoodsIcon/ylhouse/2.png");
    bitmap("_N_bitmap_bg_two")->load("Assets/GoodsIcon/ylhouse/3.png");
    bindTouchEvent("_N_bitmap_bg_one", &goAlone);
    bindTouchEvent("_N_bitmap_bg_two", &hallRules::openTeamHall);
}

void YingLingDianEntranceView::listen(Listening& on) {
    on.notification(HallEvent::YLD_TIME_CHANGE, {this, &YingLingDianEntranceView::showRunsLeft});
}

void YingLingDianEntranceView::askServer() {
    heroHall().cdTime.ask();
    HZCopyCtrl::getInstance().toGetHasTime();
}

void YingLingDianEntranceView::showRunsLeft() {
    const YingLingDianMgr& hall = YingLingDianMgr::getInstance();
    setText("_N_bitmap_time_1", outOf(hall.leftTime, singleRunsValue));
    setText("_N_bitmap_time_2", outOf(hall.getTwoLeftTime(), teamRunsValue));
}
