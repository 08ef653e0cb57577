/*
 * Shows the ranking that the page's key names, in one skin shared by all five. The table
 * `rankings` ties each key to its label, a maker of its list and a function that fills that list
 * from the last reply kept by a model. On activation and on each change notification, refresh
 * looks up the key, makes a new list if the key has changed, and fills it. Apart from that,
 * askServer sends the request and starts the count of the race's prizes afresh.
 */
#include "social/ranks/RankView.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildManager.h"
#include "guild/cards/GuildRankLists.h"
#include "pages/ShowContentEvent.h"
#include "races/race/ChongBangCtrl.h"
#include "social/ranks/RankCtrl.h"
#include "social/ranks/RankFPItem.h"
#include "social/ranks/RankMgr.h"
#include "social/ranks/RankYLItem.h"
#include "ui/virtual/QVList.h"
#include "welfare/WelfareEvent.h"
#include "welfare/activityRules.h"

namespace {

constexpr Point listPlace{25, 85};
constexpr int noMembersText = 360;
constexpr std::string_view raceButton = "_N_btn_activity";

template <class Row, class Cell>
struct RankList : QVList<Row, Cell> {
    RankList() : QVList<Row, Cell>({.ItemWidth = 597, .ItemHeight = 118, .PageSize = 4, .RowSpace = 2}) {}
};
using RankFPList = RankList<SCMD1305Node, RankFPItem>;
using RankYLList = RankList<SCMD1304Node, RankYLItem>;

struct Standing {
    int ownPlace;
    bool isEmpty;
};

struct Ranking {
    int key, labelText;
    Ref<DisplayObject> (*makeList)();
    std::optional<Standing> (*fill)(DisplayObject& list); // nothing before the first reply
};

// The source of the reply is a template argument, so neither lambda captures anything. That lets
// both turn into the plain function pointers that Ranking holds, and lets the table be constexpr.
template <class List, auto lastReply>
constexpr Ranking ranking(int key, int labelText) {
    const auto makeList = []() -> Ref<DisplayObject> {
        const Ref<List> list = make<List>();
        list->IsResetScrollPos = false;
        return list;
    };
    // The cast to List holds only for a list made by the same entry's makeList, so refresh must
    // never fill a list left from another key. Without a reply the rows are cleared and nothing is
    // returned, which differs from a reply with an empty list.
    const auto fill = [](DisplayObject& list) -> std::optional<Standing> {
        const auto* reply = lastReply();
        if (!*reply) {
            static_cast<List&>(list).setItems({});
            return std::nullopt;
        }
        static_cast<List&>(list).setItems((*reply)->d_rankList);
        return Standing{(*reply)->c_myRank, (*reply)->d_rankList.empty()};
    };
    return {key, labelText, makeList, fill};
}

constexpr Ranking rankings[] = {
    ranking<RankFPList, [] { return &RankMgr::getInstance().rank_fp_info; }>(PopKey::UI_RANK_FP, 364),
    ranking<GuildRankList3, [] { return &GuildManager::getInstance().playerRanking(); }>(PopKey::UI_RANK_PERSON, 359),
    ranking<RankYLList, [] { return &RankMgr::getInstance().rank_yl_info; }>(PopKey::UI_RANK_YL, 358),
    ranking<GuildRankList1, [] { return &GuildManager::getInstance().guildRanking(); }>(PopKey::UI_RANK_GUILD, 362),
    ranking<GuildRankList2, [] { return &GuildManager::getInstance().members(); }>(PopKey::UI_RANK_GUILD_INTER, 361),
};

void openRace() {
    ShowContentEvent::send(ContentType::TYPE_CHONG_BANG, ChongBangCtrl::getDefaultPopKey());
}

void openTitles() {
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::TITLE_KEY));
}

} // namespace

std::vector<int> RankView::keys() {
    std::vector<int> all;
    for (const Ranking& one : rankings)
        all.push_back(one.key);
    return all;
}

void RankView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({RankFPItem::LAYOUT, RankYLItem::LAYOUT}, {this, [this] { setUiRPath("guild/guild_rank.ui"); }});
}

void RankView::onInitView() {
    hideLike("_rankpanel|noApplicants|_sh_new|_N_btn_(sqsh|rankSwitch_1|qbtg|qbjj|ghcy)"); // the member page's
    showPrizeCount(0);
    bindTouchEvent(raceButton, &openRace);
    bindTouchEvent("_N_btn_title", &openTitles);
}

void RankView::listen(Listening& on) {
    // Which ranking a notification concerns isn't checked. The shown one is filled again from its
    // own last reply, so news of another changes nothing on the page.
    for (const auto change : {RankEvent::RANK_FP_CHANGE, RankEvent::RANK_YL_CHANGE, GuildEvent::GUILD_RANK_LIST_CHANGE})
        on.notification(change, {this, &RankView::refresh});
    on.notification(ChongBangCtrl::PRIZED_NUM_CHANGE,
                    {this, [this] { showPrizeCount(ChongBangCtrl::getInstance().PrizedNum); }});
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &RankView::offerRace});
}

void RankView::onActive() {
    refresh();
}

void RankView::askServer() {
    RankCtrl::getInstance().request(key);
    // offerRace asks for the count only when the race goes from off to on. Clearing the flag makes
    // a running race look newly begun, so each call here asks again.
    isRaceOn = false; // its prizes are counted anew
    offerRace();
}

void RankView::refresh() {
    // The key must be one of those that keys() returns, for the result of the search is used
    // untested.
    const Ranking& shown = *std::ranges::find(rankings, key, &Ranking::key);
    // The exchange stores the new key and yields the old one, so the list is replaced only when
    // the ranking differs. The initial 0 must stay no ranking's key: the first call has to make a
    // list before fill dereferences it.
    if (std::exchange(listKey, key) != key) {
        if (list)
            list->removeFromParent(true);
        list = shown.makeList();
        list->setPosition(listPlace.x, listPlace.y);
        skin()->addChild(list);
    }
    const std::optional<Standing> standing = shown.fill(*list);
    // Only a reply that names no members counts here. Before the first reply the usual label
    // stands with a blank place; an empty member list gives text 360 and a blank place; another
    // ranking that is empty keeps its label and shows the place it was sent.
    const bool hasNoMembers = standing && standing->isEmpty && key == PopKey::UI_RANK_GUILD_INTER;
    setText("_N_label_rankname_1", LanguageConfig::Get(hasNoMembers ? noMembersText : shown.labelText));
    setText("_N_label_ranknumber_1", standing && !hasNoMembers ? std::to_string(standing->ownPlace) : "");
}

void RankView::offerRace() {
    // Notifications that come while the race stays on ask for nothing more. Once it is off, the
    // old count is hidden at once.
    const bool wasOn = std::exchange(isRaceOn, activityRules::isHasChongBangActivity());
    setShown(raceButton, isRaceOn);
    if (!isRaceOn)
        showPrizeCount(0);
    else if (!wasOn)
        ChongBangCtrl::getInstance().requestPrizedNum();
}

void RankView::showPrizeCount(int count) {
    setText("_N_label_num", std::to_string(count));
    setShown("_N_label_num", count > 0);
    setShown("_N_canvas_numbg", count > 0);
}
