/*
 * Gives the prize page and the ranking page of a race their common frame: loading the layouts, the
 * caption and the countdown. A derived page supplies showTime, which runs when the page becomes
 * active and whenever the welfare notices change. The two page classes below add their list in
 * place of the layout's "_list" element.
 */
#include "summon/cards/RacePage.h"

#include "core/tables/LanguageConfig.h"
#include "summon/cards/YLCallActivityList.h"
#include "summon/cards/YLCallRankList.h"
#include "summon/cards/raceCountdown.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int ownPlaceText = 1299, timeLeftText = 1309;

} // namespace

void RacePage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({std::string(look.cellLayout)}, {this, [this] { setUiRPath(look.layout); }});
}

void RacePage::onInitView() {
    setText(look.timeCaption, LanguageConfig::Get(timeLeftText));
}

void RacePage::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &RacePage::showTime});
}

void RacePage::onActive() {
    ContentView::onActive();
    showTime();
}

void RacePage::showTimeUntil(double endSeconds, const std::string& overText) {
    startRaceCountdown(countdown, t(look.time), endSeconds, overText);
}

// The end is remembered, so a notice that has gone leaves the countdown at the last known time. If
// there never was one, the end is 0, which lies in the past, and overText is the wording.
void RacePage::showTimeOf(int activityId, const std::string& overText) {
    if (const WelfareNoticeVo* activity = WelfareManager::getInstance().getHDByType(activityId))
        lastEnd = activity->endTime;
    showTimeUntil(lastEnd, overText);
}

// The four strings follow the order of Look: the page's layout, the cell's layout, the caption and
// the time label.
RacePrizesPage::RacePrizesPage()
    : RacePage({"yingling/zhaohuan/huodong.ui", YLCallActivityItem::LAYOUT, "_N_lbl_jsbq", "_N_lbl_djs"}) {}

void RacePrizesPage::onInitView() {
    // The base's part must be called, as it sets the caption beside the time.
    RacePage::onInitView();
    list = make<YLCallActivityList>();
    replaceElement(list, q("_list"));
}

RaceRankingPage::RaceRankingPage()
    : RacePage({"yingling/zhaohuan/paihang.ui", YLCallRankItem::LAYOUT, "_N_lbl_jsbq_0", "_N_lbl_djs_0"}) {}

void RaceRankingPage::onInitView() {
    RacePage::onInitView();
    list = make<YLCallRankList>();
    replaceElement(list, q("_list"));
    setText("_N_lbl_pmbq", LanguageConfig::Get(ownPlaceText));
}

// Places count from 1; 0 and below mean unranked and show the given text.
void RaceRankingPage::showOwnPlace(int place, const std::string& unrankedText) {
    setText("_N_lbl_mypm", place > 0 ? std::to_string(place) : unrankedText);
}
