/*
 * Shows the prizes of the chosen race tab in a list, above which a countdown runs to the end of
 * that tab's activity. Rows and tab are read afresh from `ChongBangCtrl` at each refresh.
 * Activation fills the list and starts the countdown, while a change of activities restarts the
 * countdown alone.
 */
#include "races/race/ChongBangView.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "races/race/ChongBangCtrl.h"
#include "welfare/WelfareEvent.h"
#include "welfare/activityRules.h"

namespace {

constexpr int timeLeftText = 1321, firstUnitText = 264, secondUnitText = 265;

} // namespace

void ChongBangView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({ChongBangCell::LAYOUT}, {this, [this] { setUiRPath("chongbang/cbhd.ui"); }});
}

void ChongBangView::onInitView() {
    setText("_N_lbl_sjbq", LanguageConfig::Get(timeLeftText));
    list = make<ChongBangList>(QVLayout{.ItemWidth = 595, .ItemHeight = 105, .PageSize = 4, .RowSpace = 10});
    replaceElement(list, q("_list"));
}

void ChongBangView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &ChongBangView::restartCountdown});
}

void ChongBangView::onActive() {
    ContentView::onActive();
    showRows();
    restartCountdown();
}

void ChongBangView::askServer() {
    ChongBangCtrl::getInstance().requestProgress();
}

void ChongBangView::showRows() {
    const ChongBangCtrl& race = ChongBangCtrl::getInstance();
    std::vector<ChongBangVo> rows = race.currentRows();
    // Until the rows are known an empty list means nothing yet, so the notice stays hidden. `rows`
    // has to be tested here, before the next line moves it away.
    setShown("nothing", race.areRowsKnown() && rows.empty());
    list->setItems(std::move(rows), &ChongBangVo::id);
}

void ChongBangView::restartCountdown() {
    const double end = activityRules::getEndTimestampById(ChongBangCtrl::getInstance().currentTab().activityId);
    countdown.start(t("_N_lbl_sj"), end, {.ended = {this, &ChongBangView::onEnded}});
}

// Writes a zero before both unit words, then notifies the listeners of `MAINPAGE_NEW_CHANGE`.
void ChongBangView::onEnded() {
    setText("_N_lbl_sj", "0" + LanguageConfig::Get(firstUnitText) + "0" + LanguageConfig::Get(secondUnitText));
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
}
