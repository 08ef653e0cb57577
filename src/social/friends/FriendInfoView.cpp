/*
 * Shows the details of one player in a window. `showPlayer` keeps the server's record and opens
 * the window, and `fill` writes it into the layout. The picture and the level are not taken from
 * that record but from the player's entry among the friends or the last search results.
 */
#include "social/friends/FriendInfoView.h"

#include "core/assets/heroPictures.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "social/dateText.h"
#include "social/friends/FriendProxy.h"
#include "social/friends/friendRules.h"

namespace {

constexpr int rankText = 1384, mazeText = 1385, lastSeenText = 1386, closeText = 1388;
constexpr double fullBar = 283;

// The player's own list goes before the search results, so a player in both is shown by his list
// entry. One in neither gives `nullopt`, and the window then leaves his picture and level empty.
std::optional<FriendRow> listedAs(int roleId) {
    const FriendProxy& model = FriendProxy::getInstance();
    if (const SCMDFriendVo* entry = model.getFriendVo(roleId))
        return friendRules::rowOf(*entry);
    if (const SCMDSearchInfo* hit = model.getSearchInfo(roleId))
        return friendRules::rowOf(*hit);
    return std::nullopt;
}

} // namespace

void FriendInfoView::init() {
    PopWindow::init();
    setUp({.key = PopKey::FRIEND_INFO,
           .layout = "friend/lianxiren_item2.ui",
           .closeButton = "_guanbibtn",
           .closeText = closeText});
}

void FriendInfoView::showPlayer(const SCMDFriendInfo& details) {
    // Stored before `open`, since `fill` reads the record from the member.
    player = details;
    open();
}

void FriendInfoView::onInitView() {
    // These captions are the same for every player, so they are set once here and not in `fill`.
    setText("_N_label_paimingtext", LanguageConfig::Get(rankText));
    setText("_N_label_mgjdtext", LanguageConfig::Get(mazeText));
    setText("_N_label_zjdlsjtext", LanguageConfig::Get(lastSeenText));
}

void FriendInfoView::fill() {
    const std::optional<FriendRow> listed = listedAs(player.a_roleId.value);
    bitmap("_N_icon_ylhalf")->load(listed ? heroPictures::wholeOfAnother(listed->head) : "");
    setText("_lvtext", listed ? std::to_string(listed->level) : "");
    setText("_N_label_zhujuename", player.l_name);
    setText("_N_label_paimingnum", player.m_rank.toString());
    setText("_N_label_mgmztext", player.h_miGongNum.toString());
    setText("_N_label_ylnametext", player.n_headmanName);
    setText("_N_label_ghmztext", player.j_gongHui);
    setText("_N_label_timetext", dateText(player.k_time.value, '/'));

    // With 50 of 200 experience the share is 0.25 and the bar 283 * 0.25 = 70.75 wide. At no
    // experience the bar is hidden altogether.
    const double share = fraction(player.b_currExp.value, player.c_totalExp.value);
    q("_N_canvas_jyt")->setWidth(fullBar * share);
    setShown("_N_canvas_jyt", share > 0);
}
