/*
 * Covers friends, mail, chat, rankings, titles, feats, the trading post and the GM panel. Tests
 * reach a view by key, by tapping or by sending its UI event, and wait for a named element that
 * proves the right contents are there. Empty states come from a default record pushed over an open
 * view, or from a search that finds nothing. Views that belong inside another one are notified
 * after their parent has been opened.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/records/friends.h"
#include "net/records/mail.h"
#include "net/records/titles.h"
#include "practice/rules/worldChat.h"
#include "social/friends/FriendProxy.h"
#include "social/gm/ClientGM.h"

namespace {

class SocialScreen : public Screen {
protected:
    // The veteran's realm supplies the entries that most of its callers then wait for, such as
    // "place1" in the rankings.
    void veteranOpens(int key) {
        login(Realm::veteran);
        open(key);
    }

    // For views that live inside an open panel: the event goes out directly, and the pause gives
    // the panel time to change before the caller looks for the result.
    void notify(int key) {
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(key));
        pass(1000);
    }
};

} // namespace

TEST_F(SocialScreen, friends) {
    loginAndOpen(PopKey::FRIEND_MAIN_PANEL);
    tapIn("friend700016", "_L_btn_zengsong");
}

TEST_F(SocialScreen, friendsNone) {
    loginAndOpen(PopKey::FRIEND_MAIN_PANEL);
    // The list is already shown, so the default record must clear it.
    push(1800, SCMD1800{});
}

TEST_F(SocialScreen, friendsFound) {
    loginAndOpen(PopKey::FRIEND_MAIN_PANEL);
    type("searchInput", "ra");
    tap("_N_btn_czbtn");
    waitFor("friend700001");
}

TEST_F(SocialScreen, friendsNoneFound) {
    loginAndOpen(PopKey::FRIEND_MAIN_PANEL);
    type("searchInput", "Zzz");
    tap("_N_btn_czbtn");
    waitFor("nothing");
}

TEST_F(SocialScreen, friendDetails) {
    loginAndOpen(PopKey::FRIEND_MAIN_PANEL);
    tapIn("friend700003", "_L_icon_txicon");
    waitFor("_N_label_zhujuename");
}

TEST_F(SocialScreen, friendPicker) {
    login();
    // Set before the picker opens, so that it is built for a choice made from the market.
    FriendProxy::getInstance().iscomFromMarket = true;
    open(PopKey::FRIEND_MAIN_PANEL_SPECIAL);
    tapIn("friend700016", "_N_canvas_gou_bg");
}

TEST_F(SocialScreen, mail) {
    loginAndOpen(PopKey::MAIL);
    waitFor("mail2");
}

TEST_F(SocialScreen, mailNone) {
    loginAndOpen(PopKey::MAIL);
    push(1400, SCMD1400{});
}

TEST_F(SocialScreen, mailLetter) {
    loginAndOpen(PopKey::MAIL);
    tap("mail5");
    waitFor("_N_label_t_title");
}

TEST_F(SocialScreen, worldChat) {
    loginAndOpen(PopKey::UI_CHAT_WORLD);
    // One word of 60 characters, 1 + 58 + 1, without a space: the chat has no natural place to
    // break the line.
    worldChat::say(game.session(), 700002, 'W' + std::string(58, 'O') + '!');
    // The invitation kind makes this message carry the join button awaited below; a plain say
    // gives none to wait for.
    worldChat::invite(game.session(), 700001, "One more for the hero hall, and off we go!",
                      worldChat::heroHallInvitation, 7);
    waitFor("_N_btn_join");
}

TEST_F(SocialScreen, guildBoard) {
    veteranOpens(PopKey::CHAT_PANEL);
    waitFor("_L_label_content");
}

TEST_F(SocialScreen, callsForHelp) {
    veteranOpens(PopKey::CHAT_HELP);
    waitFor("_L_btn_help");
}

TEST_F(SocialScreen, callsForHelpNone) {
    loginAndOpen(PopKey::CHAT_HELP);
    waitFor("nothing");
}

TEST_F(SocialScreen, applications) {
    veteranOpens(PopKey::CHAT_HELP);
    // The applications are a part of the chat panel, so the calls for help are opened first and
    // then switched over.
    notify(PopKey::CHAT_APPLY);
    waitFor("_L_btn_accept");
}

TEST_F(SocialScreen, rankingByPower) {
    veteranOpens(PopKey::UI_RANK_FP);
    waitFor("place1");
}

TEST_F(SocialScreen, rankingByHonour) {
    veteranOpens(PopKey::UI_RANK_PERSON);
    waitFor("place1");
}

TEST_F(SocialScreen, rankingOfHeroes) {
    veteranOpens(PopKey::UI_RANK_YL);
    waitFor("place1");
}

TEST_F(SocialScreen, rankingOfGuilds) {
    veteranOpens(PopKey::UI_RANK_GUILD);
    waitFor("place1");
}

TEST_F(SocialScreen, rankingOfMembers) {
    veteranOpens(PopKey::UI_RANK_GUILD);
    notify(PopKey::UI_RANK_GUILD_INTER);
    // The heading is compared with text 361, which shows that the guild ranking has really given
    // way to that of the members.
    expectText("_N_label_rankname_1", text(361));
}

TEST_F(SocialScreen, rankingBeforeItsAnswer) {
    login(Realm::veteran);
    // Silenced after the login, which needs its answers, and before the opening, so the ranking
    // stays without one.
    game.setSilent(true);
    open(PopKey::UI_RANK_FP);
}

TEST_F(SocialScreen, titlesNone) {
    login();
    tapAndWait("_N_bitmapex_title");
    // Replaces the titles in the open view with a default record that has none.
    push(4800, SCMD4800{});
}

TEST_F(SocialScreen, titles) {
    veteranOpens(PopKey::UI_RANK_FP);
    tap("_N_btn_title");
    waitFor("title1_4");
}

TEST_F(SocialScreen, titleHolders) {
    login();
    tap("_N_bitmapex_title");
    tap("title1_4");
    waitFor("_N_label_namelist");
}

TEST_F(SocialScreen, feats) {
    veteranOpens(PopKey::ACHIEVEMENT_MAIN_PANEL);
    // A short drag of 60 upwards, enough to move the list before a finished feat is looked for.
    drag({320, 700}, {320, 640}, 10);
    waitFor("_N_label_finish");
}

TEST_F(SocialScreen, tradingPost) {
    loginAndOpen(PopKey::UI_TRADE_BUY);
    waitFor("listing5");
}

TEST_F(SocialScreen, tradingPostFilter) {
    loginAndOpen(PopKey::UI_TRADE_BUY);
    type("searchInput", "Harp");
    tap("_N_btn_lookup");
    // The search runs first and the second button then narrows it, which leaves no listing.
    tap("_N_btn2");
    waitFor("nothing");
}

TEST_F(SocialScreen, tradingPostPurchase) {
    loginAndOpen(PopKey::UI_TRADE_BUY);
    tap("listing5");
    waitFor("_N_label_price");
}

TEST_F(SocialScreen, tradingPostChoice) {
    loginAndOpen(PopKey::UI_TRADE_SELL);
    tapAndWait("_N_btn");
    tap("piece7");
}

TEST_F(SocialScreen, tradingPostPlainChoice) {
    loginAndOpen(PopKey::UI_TRADE_SELL);
    tapAndWait("_N_btn");
    tap("piece9");
}

TEST_F(SocialScreen, tradingPostPrice) {
    loginAndOpen(PopKey::UI_TRADE_SELL);
    // The order is fixed: open the choice, pick the piece, confirm. The price input exists only
    // after the confirmation.
    for (const char* control : {"_N_btn", "piece8", "_L_btn_ok"})
        tapAndWait(control);
    waitFor("priceInput");
}

TEST_F(SocialScreen, tradingPostOwnOffers) {
    loginAndOpen(PopKey::UI_TRADE_SELL);
    for (const char* piece : {"piece7", "piece11"})
        for (const char* control : {"_N_btn", piece, "_L_btn_ok", "_L_btn_ok"})
            tapAndWait(control);
    waitFor("listing102");
}

TEST_F(Screen, gmPanel) {
    login();
    // Calls the filter directly after the login; no key is opened for the panel.
    ClientGM::filter("c:4");
    waitFor("gm635");
}
