/*
 * Runs the ranking page in its two forms, for supporting and for challenging. It draws the players
 * that `ArenaManager` holds, filtered by the search text, and redraws them on the manager's
 * events. Opening the page shows the stored data, while `askServer` and a timer request newer data
 * through `ArenaCtl`, whose arrival is announced as an event. Each subclass supplies its layout, a
 * list with its own kind of row, and one label about me.
 */
#include "pvp/arena/ArenaRankingView.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "pages/ShowContentEvent.h"
#include "pvp/arena/ArenaCtl.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/arenaRules.h"
#include "ui/view/setTexts.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int searchHintText = 1849, pointsText = 1846, supportsLeftText = 1783;
constexpr int longestSearch = 8;

// The page knows only the shared base of the rows, so both lists have the same type for it; `Row`
// settles which kind `fillCell` makes.
template <class Row>
class ListOf : public QVList<SCMD5102Node, ArenaPlayerItem> {
public:
    ListOf() : QVList(arenaRankRows) {}

private:
    Ref<ArenaPlayerItem> fillCell(const SCMD5102Node& player) override {
        const Ref<Row> row = make<Row>();
        row->setData(player);
        return row;
    }
};

using ArenaSupportList = ListOf<ArenaSupportItem>;
using ArenaPersonRankList = ListOf<ArenaPersonRankItem>;

// Tells the list which entry is which. Rank is left out on purpose of the key: a player who climbs
// from 8 to 5 is still the same entry after a refresh.
std::pair<int, int> identity(const SCMD5102Node& player) {
    return {player.b_playerID.value, player.g_serverID.value};
}

} // namespace

void ArenaRankingView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath(layout);
}

void ArenaRankingView::onInitView() {
    // `makeList` is virtual and so can't be called from the constructor, where the subclass's
    // version isn't reachable yet.
    players = makeList();
    replaceElement(players, q("_N_selfranklist"));
    searchBox = HintedInput::over(*t("_N_labe_search"), LanguageConfig::Get(searchHintText));
    searchBox->name = "searchBox";
    searchBox->maxChars = longestSearch;
    searchBox->hintReturns = true;
    bindTouchEvent("_N_btn_search", {this, [this] { search(searchBox->typed()); }});
    bindTouchEvent("_N_btn_change", {this, [] { ShowContentEvent::send(ContentType::TYPE_3, PopKey::PVP_EXCHANGE); }});
}

void ArenaRankingView::listen(Listening& on) {
    using namespace ArenaEvent;
    ArenaManager& arena = ArenaManager::getInstance();
    for (const auto change : {ARENA_PERSON_RANK_LIST_UPDATE, ARENA_PERSON_RANK_BEEN_SUPPORT_NUMS_UPDATE})
        on.event(arena, change, {this, &ArenaRankingView::redrawPlayers});
    for (const auto change :
         {ARENA_STANDING_UPDATE, ARENA_PERSON_RANK_UPDATE, ARENA_SERVER_RANK_UPDATE, ARENA_HAS_SUPPORT_NUMS_UPDATE})
        on.event(arena, change, {this, &ArenaRankingView::showStanding});
    on.notification(EconomyEvent::ECONOMY_CHANGE, {this, &ArenaRankingView::showPoints});
    on.every(ArenaCtl::refreshInterval, {&ArenaCtl::getInstance(), &ArenaCtl::reqPersonRankList});
    rewardClock.run(t("_N_label_time"), on);
}

void ArenaRankingView::onActive() {
    ContentView::onActive();
    showStanding();
    showPoints();
    redrawPlayers();
}

void ArenaRankingView::askServer() {
    ArenaCtl::getInstance().reqPersonRankList();
}

void ArenaRankingView::onDeactive() {
    ContentView::onDeactive();
    // A search lasts only as long as the page shows.
    searched.clear();
}

void ArenaRankingView::showStanding() {
    // Without a standing the labels stay as they are; `ARENA_STANDING_UPDATE` calls this again
    // once there is one.
    if (const std::optional<SCMD5100>& mine = ArenaManager::getInstance().baseInfo()) {
        setTexts(*this, {{"_N_label_serverrank", mine->b_rankServer.toString()}});
        showOwnFigure(*mine);
    }
}

void ArenaRankingView::showPoints() {
    const unsigned points = EconomyManager::getInstance().economy().arena_point;
    // With no points, the label, its background and the way to the exchange disappear together.
    for (const char* part : {"_N_labe_point", "_N_canvas_pointbg", "_N_btn_change"})
        setShown(part, points > 0);
    setTexts(*this, {{"_N_labe_point", LanguageConfig::Get(pointsText) + std::to_string(points)}});
}

void ArenaRankingView::search(std::string text) {
    searched = std::move(text);
    // The list is emptied first so that the results start at the top. Filled directly, it would
    // match entries by `identity` and stay where it stood, which suits a refresh but not a new
    // search.
    players->setItems({});
    redrawPlayers();
}

void ArenaRankingView::redrawPlayers() {
    std::vector<SCMD5102Node> found = ArenaManager::getInstance().getPersonListBySearch(searched);
    // Without a search, an empty list may only mean that the ranking hasn't come yet, so the note
    // is kept for a search that finds nobody. The test comes before `found` is moved away below.
    setShown("nothing", found.empty() && !searched.empty());
    players->setItems(std::move(found), identity);
}

Ref<ArenaRankingView::PlayerList> ArenaSupportView::makeList() const {
    return make<ArenaSupportList>();
}

void ArenaSupportView::showOwnFigure(const SCMD5100&) {
    const int left = ArenaManager::getInstance().supportsLeft();
    const int limit = EntryMgr::getInstance().getSysInt(arenaRules::supportLimitValue);
    // With a limit of 10 and 4 supports given, the text gets 6 and 10.
    setTexts(*this, {{"_N_label_info", LanguageConfig::substitute(supportsLeftText, left, limit)}});
}

Ref<ArenaRankingView::PlayerList> ArenaPersonRankView::makeList() const {
    return make<ArenaPersonRankList>();
}

void ArenaPersonRankView::showOwnFigure(const SCMD5100& mine) {
    setTexts(*this, {{"_N_label_selfrank", mine.a_rank.toString()}});
}
