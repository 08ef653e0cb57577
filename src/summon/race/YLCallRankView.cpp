#include "summon/race/YLCallRankView.h"

#include "core/tables/LanguageConfig.h"
#include "summon/cards/YLCallRankList.h"
#include "summon/cards/raceCountdown.h"
#include "summon/race/YLCallActivityManager.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int ownPlaceText = 1299, endText = 1309;

std::string_view scoreCaption(int key) {
    switch (key) {
    case PopKey::YL_CALL_ACTIVITY_PURPLE_CARD_RANK: return "新抽紫卡数";
    case PopKey::YL_CALL_ACTIVITY_TIMES_RANK: return "召唤次数";
    case PopKey::YL_CALL_ACTIVITY_STAR_NUMS_RANK: return "所抽卡牌总星数";
    default: return {};
    }
}

} // namespace

void YLCallRankView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({YLCallRankItem::LAYOUT}, {this, [this] { setUiRPath("yingling/zhaohuan/paihang.ui"); }});
}

void YLCallRankView::onInitView() {
    list = make<YLCallRankList>();
    replaceElement(list, q("_list"));
    setText("_N_lbl_pmbq", LanguageConfig::Get(ownPlaceText));
    setText("_N_lbl_jsbq_0", LanguageConfig::Get(endText));
}

void YLCallRankView::listen(Listening& on) {
    on.event(YLCallActivityManager::getInstance(), YLCallActivityManager::EVENT_RANK_LIST_BACK,
             {this, &YLCallRankView::onRankingChanged});
}

void YLCallRankView::onActive() {
    ContentView::onActive();
    if (const auto* notice = WelfareManager::getInstance().getHDByType(YLCallActivityManager::getAcitiveIDByKey(key)))
        endTime = notice->endTime;
    startRaceCountdown(countdown, t("_N_lbl_djs_0"), endTime);
    showRanking();
}

void YLCallRankView::onRankingChanged(Event& event) {
    if (event.data.get<int>() == YLCallActivityManager::getRankTypeByKey(key))
        showRanking();
}

void YLCallRankView::showRanking() {
    const YLCallActivityManager& races = YLCallActivityManager::getInstance();
    const int rankType = YLCallActivityManager::getRankTypeByKey(key), place = races.getMyRankByType(rankType);
    setText("_N_lbl_mypm", place > 0 ? std::to_string(place) : "无");

    std::vector<RankLine> lines;
    if (const List<SCMD1306Node>* rows = races.getListByType(rankType))
        for (const SCMD1306Node& row : *rows)
            lines.push_back(rankRules::lineOf(row));
    list->show(lines, rankRules::ownLine(races.getMyRankVoByType(rankType)), scoreCaption(key));
}
