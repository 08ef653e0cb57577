/*
 * Shows the ranking of the server groups together with my rank and my group's place. Both parts
 * are drawn from what `ArenaManager` holds, when the page opens and again on its events, and a
 * timer requests a new list while the page is in use.
 */
#include "pvp/arena/ArenaServerRankView.h"

#include "core/tables/LanguageConfig.h"
#include "pvp/arena/ArenaCtl.h"
#include "pvp/arena/ArenaManager.h"
#include "ui/view/setTexts.h"

namespace {

constexpr int unrankedText = 1838;

} // namespace

void ArenaServerRankView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("arena/arena_serverrank.ui");
}

void ArenaServerRankView::onInitView() {
    groups = make<ArenaServerRankList>(arenaRankRows);
    // The list is filled again at each refresh, and a reader further down should not be thrown
    // back to the top.
    groups->IsResetScrollPos = false;
    replaceElement(groups, q("_N_selfranklist"));
}

void ArenaServerRankView::listen(Listening& on) {
    using namespace ArenaEvent;
    ArenaManager& arena = ArenaManager::getInstance();
    on.event(arena, ARENA_SERVER_RANK_LIST_UPDATE, {this, &ArenaServerRankView::showGroups});
    // The list's event also redraws my standing, because `setServerRankList` works out my group's
    // place from that list.
    for (const auto change :
         {ARENA_STANDING_UPDATE, ARENA_SERVER_RANK_LIST_UPDATE, ARENA_PERSON_RANK_UPDATE, ARENA_SERVER_RANK_UPDATE})
        on.event(arena, change, {this, &ArenaServerRankView::showStanding});
    on.every(ArenaCtl::refreshInterval, {&ArenaCtl::getInstance(), &ArenaCtl::reqServerRankList});
}

void ArenaServerRankView::onActive() {
    ContentView::onActive();
    showGroups();
    showStanding();
}

void ArenaServerRankView::askServer() {
    ArenaCtl::getInstance().reqServerRankList();
}

void ArenaServerRankView::showGroups() {
    groups->setItems(ArenaManager::getInstance().serverRankList());
}

void ArenaServerRankView::showStanding() {
    const std::optional<SCMD5100>& mine = ArenaManager::getInstance().baseInfo();
    if (!mine)
        return;
    // A rank of 0 or less means unranked, the same test as in `isRanked`, and a text takes the
    // number's place.
    const std::string rank = mine->a_rank.value > 0 ? mine->a_rank.toString() : LanguageConfig::Get(unrankedText);
    setTexts(*this, {{"_N_label_selfrank", rank}, {"_N_label_serverrank", mine->b_rankServer.toString()}});
}
