/*
 * Shows the friends or the last search's results in one list, with `showsFound` telling which.
 * Every change of the rows goes through `showRows`, which also sets the notes for an empty list
 * and the button at the foot. The same class serves the ordinary page and the picker of a gift's
 * receiver; `key` tells them apart, and only the picker deals with the picked ids.
 */
#include "social/friends/FriendView.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "social/friends/FriendProxy.h"
#include "social/friends/FriendRequest.h"
#include "ui/modal/Alert.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr QVLayout rowGrid{.ItemWidth = 595, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5};
constexpr int nameHint = 702, badNameText = 703, noFriendsText = 705, introductionText = 1382;
constexpr int longestName = 8;
constexpr std::string_view backButton = "_N_btn_fanhui";

} // namespace

void FriendView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's layout is set only in the callback for the row's layout, because `onInitView`
    // builds a list of such rows.
    loadClass(LianXiRenCellRender::LAYOUT, {this, [this] { setUiRPath("friend/lianxiren_item1.ui"); }});
}

void FriendView::onInitView() {
    setText("_N_label_jieshao", LanguageConfig::Get(introductionText));
    setText("noFriends", LanguageConfig::Get(noFriendsText));
    list = make<QVList<FriendRow, LianXiRenCellRender>>(rowGrid);
    replaceElement(list, q("_N_gridlist_liebiao"));
    input = HintedInput::over(*t("_N_label_tstext"), LanguageConfig::Get(nameHint));
    input->name = "searchInput";
    input->maxChars = longestName;
    input->hintReturns = true;
    input->entered.add({this, &FriendView::search});
    bindTouchEvent("_N_btn_czbtn", {this, &FriendView::search});
    bindTouchEvent(backButton, {this, &FriendView::leaveSearch});
}

void FriendView::listen(Listening& on) {
    using namespace FriendMessage;
    // These changes leave the player in the view he is in, be it friends or search results.
    for (const std::string_view change : {updateFriendList, gaveTiLi})
        on.notification(change, {this, &FriendView::refresh});
    // Blocking or removing someone leads to the friends' rows, even from the search results.
    for (const std::string_view change : {moveToBlack, delFriend})
        on.notification(change, {this, &FriendView::showFriends});
    on.notification(updateSearchList, {this, [this] {
                                           if (q(backButton)->visible()) // or else he has gone back meanwhile
                                               showFound();
                                       }});
    on.notification(addFriend, {this, &FriendView::onFriendAdded});
    // The rows stay the same, but showing them again checks the picks, which `openPicker` has just
    // cleared.
    on.notification(updateReturnBtnType, {this, [this] { showRows(rows); }});
}

void FriendView::onActive() {
    // Each time the page becomes active it starts with the friends, not with an old search.
    leaveSearch();
}

void FriendView::askServer() {
    // Until the answer comes, an empty list does not yet mean that he has no friends.
    hide("_N_label_tips", "noFriends");
    FriendRequest::requestFriendList();
}

void FriendView::refresh() {
    if (showsFound)
        showFound();
    else
        showFriends();
}

void FriendView::showFriends() {
    showsFound = false;
    showRows(friendRules::friendRows());
}

void FriendView::showFound() {
    showsFound = true;
    showRows(friendRules::searchRows());
}

void FriendView::showRows(std::vector<FriendRow> wanted) {
    // The parameter is a copy, so callers can pass the member `rows` itself to have it shown
    // again.
    rows = std::move(wanted);
    // Both kinds of note need an empty list, and `showsFound` decides between them, so they never
    // show together.
    for (const char* ofFriends : {"_N_label_tips", "noFriends"})
        setShown(ofFriends, rows.empty() && !showsFound);
    setShown("nothing", rows.empty() && showsFound);
    bool confirms = false;
    if (key == PopKey::FRIEND_MAIN_PANEL_SPECIAL) {
        std::vector<int>& picked = FriendProxy::getInstance().selectFriendArr;
        // A pick without a row is dropped, so that he can't confirm someone he doesn't see. With 7
        // and 9 picked and rows for 9 and 12, only 9 stays and the button still confirms; without
        // 9 it falls back to a plain return.
        std::erase_if(picked, [this](int id) { return std::ranges::count(rows, id, &FriendRow::id) == 0; });
        confirms = !picked.empty();
    }
    setBtnStyle(confirms ? ContentBtnType::BTN_RETURN_BUY_FOR_FRIEND : ContentBtnType::BTN_RETURN);
    list->setItems(rows, &FriendRow::id);
}

void FriendView::search() {
    const std::string wanted = input->typed();
    // A name that can't be searched changes nothing: rows, picks and the current view stay.
    if (!friendRules::isSearchable(wanted)) {
        Alert::show(LanguageConfig::Get(badNameText), {.modal = true});
        return;
    }
    if (key == PopKey::FRIEND_MAIN_PANEL_SPECIAL) {
        // A new search gives up the earlier picks, and showing the same rows again takes the
        // confirming button away at once, before the answer comes.
        FriendProxy::getInstance().selectFriendArr.clear();
        showRows(rows);
    }
    FriendRequest::searchFriend(wanted);
    list->scroller().ScrollToTop();
    // More than a way back: the handler in `listen` shows the results only while this button is
    // visible, so it must appear with each request.
    show(backButton);
    hide("_N_label_jieshao");
}

void FriendView::leaveSearch() {
    // Hiding the button also makes a search answer that comes later go unshown.
    hide(backButton);
    show("_N_label_jieshao");
    showFriends();
}

// A stranger among the search results who becomes a friend has his row already.
void FriendView::onFriendAdded(Event& event) {
    const SCMDFriendVo* added = FriendProxy::getInstance().getFriendVo(event.data.toInt());
    // No entry means there is nothing to make a row from; a second row with the same id would
    // break the list's use of `FriendRow::id` as its key.
    if (!added || std::ranges::count(rows, added->a_roleId.value, &FriendRow::id) > 0)
        return;
    // He joins at the end of whichever rows are shown, and the next full refresh puts him in his
    // proper place.
    rows.push_back(friendRules::rowOf(*added));
    showRows(rows);
}
