/*
 * Plays the friends, mail and chat pages the way a player does, by tapping and typing into named
 * views while a practice server answers. Checks go both ways: what the page shows, and which
 * numbered requests left the client. The server can be silenced, delayed, intercepted or cut off,
 * which separates what the client does by itself from what it does on an answer. expectSent takes
 * the request it finds off the record, so a later timesSent counts just what came after it. Time
 * moves by pass(), and push() delivers a server message nobody asked for.
 */
#include "Walk.h"

#include "core/config/ConfigManager.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "guild/board/ChatMgr.h"
#include "guild/cards/ChatList.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/market/MarketMgr.h"
#include "net/records/guild.h"
#include "net/records/worldChat.h"
#include "pages/MainContent.h"
#include "pages/TabCell.h"
#include "practice/rules/guilds.h"
#include "practice/rules/mail.h"
#include "practice/rules/worldChat.h"
#include "races/shops/SmShopMgr.h"
#include "social/chat/ChatWorldMgr.h"
#include "social/friends/FriendProxy.h"
#include "social/mail/MailManager.h"
#include "social/titles/TitleMgr.h"
#include "social/trade/TradeManager.h"
#include "support/sights.h"
#include "towers/hall/YingLingDianMgr.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"
#include "ui/virtual/QVSprite.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// These ids also name the rows: isaura's row is "friend700003".
constexpr int isaura = 700003, briar = 700011, jory = 700016, seraphine = 700001;

class Friends : public Walk {
protected:
    void SetUp() override { login(); }

    bool isEnabled(int player, std::string_view button) {
        return view("friend" + std::to_string(player)).b(button)->enabled();
    }
};

TEST_F(Friends, ButtonsChangeWithTheAnswerAndOpenNoDetails) {
    // Drops what the login sent, so that the count of 1800 below covers the opening alone.
    game.requests.clear();
    game.setSilent(true);
    open(PopKey::FRIEND_MAIN_PANEL);
    EXPECT_THAT(rowsNamed("friend"), ElementsAre(briar, jory, isaura, 700007, 700013, 700017));
    EXPECT_EQ(timesSent(1800), 1);
    tapIn("friend700003", "_L_btn_zengsong");
    EXPECT_EQ(expectSent(1807).as<Int32>().value, isaura);
    // With the server silent the button has to stay enabled: the tap alone must not change it,
    // only the answer may.
    EXPECT_TRUE(isEnabled(isaura, "_L_btn_zengsong"));

    game.setSilent(false);
    pass(6100); // the swallowed request is waited for no more
    // The second round taps buttons that must be dead by then. One 1807 in all proves it for the
    // gift, no 1808 proves that there is nothing to collect yet, and no 1801 proves that a tap on
    // a button isn't also taken as a tap on the row.
    for (int twice = 0; twice < 2; ++twice) {
        tapIn("friend700003", "_L_btn_zengsong");
        tapIn("friend700003", "_L_btn_lingqu");
        pass(100);
    }
    EXPECT_FALSE(isEnabled(isaura, "_L_btn_zengsong"));
    EXPECT_EQ(std::tuple(timesSent(1807), timesSent(1808), timesSent(1801)), std::tuple(1, 0, 0));
    await("her gift in return", [&] { return isEnabled(isaura, "_L_btn_lingqu"); });
    // She was third at the opening; a gift to collect moves her to the front.
    EXPECT_EQ(rowsNamed("friend").front(), isaura);

    tapIn("friend700016", "_L_label_nametext");
    expectText("_N_label_zhujuename", "Jory");
    expectText("_lvtext", "18");
    // The level isn't part of this message but comes from the friend's record in the list. Role 5
    // has none, so the text must go blank instead of keeping Jory's 18.
    push(1801, SCMDFriendInfo{.a_roleId = 5, .b_currExp = 9, .l_name = "Nobody"});
    expectText("_lvtext", "");
    EXPECT_FALSE(isShown("_N_canvas_jyt"));
}

TEST_F(Friends, AStrangerIsFoundByNameAndBefriendedByAGift) {
    open(PopKey::FRIEND_MAIN_PANEL);
    // An empty name and one with a space are refused by the client itself, which is why no 1804
    // may have left after the loop.
    for (const char* refused : {"", "Se ra"}) {
        type("searchInput", refused);
        tap("_N_btn_czbtn");
        EXPECT_EQ(Alert::openAlerts().at(0)->text(), text(703));
        tapAndWait("OK");
    }
    EXPECT_EQ(timesSent(1804), 0);

    type("searchInput", "seraph");
    tapAndWait("_N_btn_czbtn");
    tapIn("friend700001", "_L_btn_zengsong");
    pass(100);
    // The result takes the place of the list while the search lasts; going back brings the list
    // with briar at its head again.
    EXPECT_THAT(rowsNamed("friend"), ElementsAre(seraphine));
    EXPECT_FALSE(isEnabled(seraphine, "_L_btn_zengsong"));
    tapAndWait("_N_btn_fanhui");
    EXPECT_EQ(rowsNamed("friend").front(), briar);
    EXPECT_TRUE(FriendProxy::getInstance().getFriendVo(seraphine));
}

TEST_F(Friends, ASearchShowsWhatHasBecomeOfItsPlayersUntilItIsLeft) {
    open(PopKey::FRIEND_MAIN_PANEL);
    type("searchInput", "briar");
    tapAndWait("_N_btn_czbtn");
    ASSERT_TRUE(isEnabled(briar, "_L_btn_lingqu"));
    tapIn("friend700011", "_L_btn_lingqu");
    pass(100);
    // Collecting changes the friend's record, and the result must follow: the row stays and only
    // its button goes dead.
    EXPECT_THAT(rowsNamed("friend"), ElementsAre(briar));
    EXPECT_FALSE(isEnabled(briar, "_L_btn_lingqu"));

    // The answer takes 500 while the way back is tapped at once, so it arrives when the search is
    // already over and must not replace the six friends.
    game.setDelay(500);
    type("searchInput", "seraph");
    tap("_N_btn_czbtn");
    tap("_N_btn_fanhui");
    pass(1000);
    EXPECT_EQ(rowsNamed("friend").size(), 6u) << "the answer came after he had gone back";

    // An empty list brings up the note that there are no friends. A search result has to hide it,
    // though the list behind is still empty.
    push(1800, SCMD1800{});
    pass(1000);
    ASSERT_TRUE(isShown("noFriends"));
    type("searchInput", "seraph");
    tap("_N_btn_czbtn");
    pass(1000);
    EXPECT_FALSE(rowsNamed("friend").empty() || isShown("noFriends"));
}

TEST_F(Friends, ThatThereAreNoneIsSaidByTheAnswerAloneAndUntilTheFirstOneComes) {
    push(1800, SCMD1800{});
    // Opening the page asks for the list again, so the server's answer has to be empty as well, or
    // its own friends would fill the rows.
    game.replaceAnswer(1800, R"([{"1800": {}}])");
    game.setDelay(1000);
    open(PopKey::FRIEND_MAIN_PANEL);
    // The client already holds an empty list here, yet the note must wait until the request made
    // by this opening is answered a second later.
    EXPECT_FALSE(isShown("noFriends"));
    pass(1000);
    EXPECT_TRUE(isShown("noFriends"));
    game.setDelay(0);
    push(1805, SCMDFriendVo{.a_roleId = 5, .b_sourceId = 1651, .c_roleName = "Nova", .h_state = 1});
    EXPECT_THAT(rowsNamed("friend"), ElementsAre(5));
    EXPECT_FALSE(isShown("noFriends"));
}

TEST_F(Friends, AFriendShowsWithoutPicturesThatAreMissingHere) {
    open(PopKey::FRIEND_MAIN_PANEL);
    // The picture id 30'000 stands for one that can't be found. The level must show all the same,
    // and the wait at the end gives loading the time to go wrong.
    push(1805, SCMDFriendVo{.a_roleId = 5, .b_sourceId = 30'000, .c_roleName = "Nova", .d_roleLevel = 7, .h_state = 1});
    push(1801, SCMDFriendInfo{.a_roleId = 5, .l_name = "Nova"});
    expectText("_lvtext", "7");
    pass(500);
}

TEST_F(Friends, ThePickerTakesOneFriendAndConfirmsForTheShopThatAsked) {
    FriendProxy& model = FriendProxy::getInstance();
    MarketMgr::getInstance().sendFriendTipStr = "A pack for ";
    SmShopMgr::getInstance().friendTipStr = "An offer for ";
    std::vector<std::string> confirmed;
    // Records which notification was sent and in what order. Each shop listens to its own, so the
    // final comparison also shows that neither round confirmed for the other shop.
    for (const char* name : {"BUY_FOR_FRIEND_ENSURE", "BUY_FOR_FRIEND_ENSURE_SMSHOP"})
        GameDispatcher::addNotify(name, {this, [&confirmed, name] { confirmed.push_back(name); }});

    for (const bool fromMarket : {true, false}) {
        // The flags tell the picker who asked and so choose both the question and the
        // notification. They have to be set before the page opens.
        model.iscomFromMarket = fromMarket;
        model.iscomFromSmShop = !fromMarket;
        open(PopKey::FRIEND_MAIN_PANEL_SPECIAL);
        // In the second round this shows that opening the picker forgets jory, who was chosen in
        // the first.
        EXPECT_THAT(model.selectFriendArr, IsEmpty());
        tapIn("friend700011", "_N_canvas_gou_bg");
        // A second friend is refused with a tip while briar is chosen. Tapping briar again frees
        // the place, and then jory can have it.
        tapIn("friend700016", "_N_canvas_gou_bg");
        EXPECT_EQ(takeTip(), text(1921));
        tapIn("friend700011", "_N_canvas_gou_bg");
        tapIn("friend700016", "_N_canvas_gou_bg");
        tap("_M_btn_return");
        EXPECT_EQ(Alert::openAlerts().at(0)->text(), fromMarket ? "A pack for Jory?" : "An offer for Jory?");
        tapAndWait("OK");
        EXPECT_THAT(model.selectFriendArr, ElementsAre(jory));
    }
    EXPECT_THAT(confirmed, ElementsAre("BUY_FOR_FRIEND_ENSURE", "BUY_FOR_FRIEND_ENSURE_SMSHOP"));
    // Opened the usual way after the picker, the page must show its gift buttons again.
    open(PopKey::FRIEND_MAIN_PANEL);
    EXPECT_TRUE(isShown("_L_btn_lingqu"));
}

TEST_F(Friends, ThePickerForgetsWhomItListsNoLonger) {
    FriendProxy& model = FriendProxy::getInstance();
    model.iscomFromMarket = true;
    open(PopKey::FRIEND_MAIN_PANEL_SPECIAL);
    type("searchInput", "seraph");
    tapAndWait("_N_btn_czbtn");
    tapIn("friend700001", "_N_canvas_gou_bg");
    ASSERT_THAT(model.selectFriendArr, ElementsAre(seraphine));
    // Leaving the search takes seraphine off the list and must drop her from the selection too.
    // Otherwise she would hold the single place and briar would be refused; the tip is printed in
    // that case.
    tapAndWait("_N_btn_fanhui");
    tapIn("friend700011", "_N_canvas_gou_bg");
    EXPECT_THAT(model.selectFriendArr, ElementsAre(briar)) << takeTip();

    // Losing the chosen friend must also turn the confirm button back into a plain return, or an
    // empty choice could be confirmed.
    push(1803, SCMD1803{briar});
    EXPECT_THAT(model.selectFriendArr, IsEmpty());
    EXPECT_EQ(MainContent::getInstance().currentPanel()->btnStyle(), ContentBtnType::BTN_RETURN);
}

using Mail = Walk;

TEST_F(Mail, TheNextPageComesWhenTheLastLetterOfOneIsDeleted) {
    login();
    open(PopKey::MAIL);
    push(1400, SCMD1400{.c_mails = {{.a_id = 5}}});
    ASSERT_THAT(rowsNamed("mail"), ElementsAre(5));
    // Deleting the only letter empties the page, and the client asks for the next one. The note
    // "nothing" belongs to an answer without letters, not to the moment in between.
    push(1402, SCMD1402{5});
    pass(500);
    EXPECT_THAT(rowsNamed("mail"), ElementsAre(5, 4, 3, 2, 1)) << "as the practice server still has all";
    EXPECT_FALSE(isShown("nothing"));

    push(1400, SCMD1400{});
    EXPECT_TRUE(isShown("nothing"));
}

TEST_F(Mail, IsReadAtOnceButLeavesOnlyWhenTheServerHasDeletedIt) {
    login();
    open(PopKey::MAIL);
    game.setSilent(true);
    // The delete button doubles as the mark of a read letter: it is hidden until the letter has
    // been opened.
    EXPECT_FALSE(view("mail4").q("_N_btn_delete")->visible());
    tapAndWait("mail4");
    EXPECT_EQ(expectSent(1401).as<Int32>().value, 4);
    EXPECT_TRUE(view("mail4").q("_N_btn_delete")->visible());
    tapAndWait("_N_btn_delete");
    EXPECT_EQ(expectSent(1402).as<Int32>().value, 4);
    // The opened letter closes at once, but its row waits for the server's 1402. A deletion that
    // never arrives thus loses nothing from the list.
    EXPECT_FALSE(isShown("_N_label_t_title"));
    EXPECT_THAT(rowsNamed("mail"), ElementsAre(5, 4, 3, 2, 1));
    push(1402, SCMD1402{4});
    EXPECT_THAT(rowsNamed("mail"), ElementsAre(5, 3, 2, 1));

    // One more 1402 and no 1401: the button in a row deletes without opening the letter as well.
    tapIn("mail2", "_N_btn_delete");
    EXPECT_EQ(std::pair(timesSent(1402), timesSent(1401)), std::pair(1, 0));
    tapAndWait("_B_m_btn_1");
    waitFor("_N_cvs_new_mail");
    push(1407, SCMD1407{0});
    EXPECT_FALSE(isShown("_N_cvs_new_mail"));
}

TEST_F(Mail, StaysReadWhenThePageWasAskedForBefore) {
    login();
    open(PopKey::MAIL);
    tap("_B_m_btn_1");
    // The order matters: the page is asked for first, the letter is read while the answer is under
    // way, and that answer, late by 1500, must not turn the letter unread again. Letter 3 shows
    // that the rest is still unread.
    game.setDelay(1500);
    open(PopKey::MAIL);
    tapAndWait("mail4");
    pass(2000);
    EXPECT_TRUE(view("mail4").q("_N_btn_delete")->visible());
    EXPECT_FALSE(view("mail3").q("_N_btn_delete")->visible());
}

TEST_F(Mail, ADeletedLetterLeavesThePlayerWhereHeIsInTheList) {
    login();
    // Ten letters make the list longer than the window, so that it can be scrolled at all. The
    // newest has id 10 and stands above the place scrolled to.
    for (int letter = 0; letter < 5; ++letter)
        mail::send(game.session(), "One more", "Hello!");
    open(PopKey::MAIL);
    const Sprite& rows = *MainContent::getInstance().currentPanel()->getClassChildren<QVSprite>().at(0);
    drag({320, 640}, {320, 480}, 10);
    // Lets the list come to rest after the drag; its place is compared exactly below.
    pass(1500);
    const double place = rows.y();
    EXPECT_LT(place, 0);
    push(1402, SCMD1402{10});
    EXPECT_EQ(rows.y(), place);
}

TEST_F(Mail, AnotherRoleSeesNothingOfTheOneBefore) {
    login(Realm::veteran);
    // Put straight into the manager, so that there is a listing to leave behind for the next role.
    TradeManager::getInstance().setListings({0, {{1, 1, 1, 1002}}});
    guilds::post(game.session(), {.who = isaura, .text = "Psst"});
    open(PopKey::MAIL);
    tapAndWait("_B_m_btn_1");
    ASSERT_EQ(ChatMgr::getInstance().unreadNum(ChatVo::TYPE_NORMAL), 1);

    // Without answers, whatever the next role sees could only be left over from the one before.
    game.setSilent(true);
    beginAnotherRole();
    EXPECT_EQ(ChatMgr::getInstance().unreadNum(ChatVo::TYPE_NORMAL), 0);
    EXPECT_THAT(ChatMgr::getInstance().chatList(), IsEmpty());
    EXPECT_THAT(TitleMgr::getInstance().getMyTitle(), IsEmpty());
    open(PopKey::MAIL);
    EXPECT_THAT(rowsNamed("mail"), IsEmpty());
    open(PopKey::UI_TRADE_SELL);
    EXPECT_THAT(rowsNamed("listing"), IsEmpty());
}

class Chat : public Walk {
protected:
    // Looked up afresh at each call, since the page may have changed in between. A page with a
    // chat list must be open.
    ChatList& list() { return *MainContent::getInstance().getClassChildren<ChatList>().at(0); }
    // Reads the last row in view, not the last line held in the data, so it also tells where the
    // list is scrolled to.
    std::string lastLineInView() { return list().GetVisibleItems(4).back()->t("_L_label_content")->text(); }

    void say(std::string_view words) {
        type("chatInput", words);
        tap("_N_cusbtn_enter");
    }

    void joinLastLine() {
        // New lines reach the rows with a delay; tapping sooner could hit the line before.
        pass(1000);
        tap(*list().GetVisibleItems(4).back()->q("_N_btn_join"));
    }
};

TEST_F(Chat, TheWorldIsToldOfComingAndGoingAndItsListIsRebuiltOnlyNowAndThen) {
    login();
    open(PopKey::UI_CHAT_WORLD);
    expectSent(4400);
    EXPECT_EQ(expectSent(4403).body, Bytes{1});
    // Lets the interval since the last rebuild run out, so that the first of the three lines shows
    // without waiting.
    pass(1000);
    // "one" is shown by a rebuild of its own. The other two arrive within the same interval and
    // are held back together: still missing after 700, there after 900.
    for (const char* words : {"one", "two", "three"})
        push(4401, SCMD4401{.c_content = words, .e_icon = 1651});
    pass(700);
    EXPECT_EQ(lastLineInView(), "one");
    pass(200);
    EXPECT_EQ(lastLineInView(), "three");
    await("somebody's small talk", [&] { return lastLineInView() != "three"; });
    open(PopKey::FRIEND_MAIN_PANEL);
    // The body tells the direction: 1 on entering the world chat, 0 on leaving it.
    EXPECT_EQ(expectSent(4403).body, Bytes{0});
}

TEST_F(Chat, WhoReadsFurtherUpStaysThereUntilHeSaysSomething) {
    login();
    open(PopKey::UI_CHAT_WORLD);
    pass(2000);
    list().scroller().ScrollToTop();
    push(4401, SCMD4401{.c_content = "Hello!", .e_icon = 1651});
    pass(1000);
    // At the top the container's y is 0 and further down it is negative. The new line must not
    // pull the reader along, but his own words do.
    EXPECT_EQ(list().spItemsContainer().y(), 0);
    say("Who is there?");
    pass(1000);
    EXPECT_EQ(lastLineInView(), "Who is there?");
}

TEST_F(Chat, WhoReadsFurtherUpStaysThereWhenAFullChatDropsItsOldestLines) {
    SCMD4400 history;
    // Fifty lines are held in full. The 51st makes the chat drop its 20 oldest, which leaves the
    // 31 expected below.
    for (unsigned line = 1; line <= 50; ++line)
        history.a_list.push_back({.c_content = std::to_string(line), .d_time = line, .e_icon = 1651});
    login();
    open(PopKey::UI_CHAT_WORLD);
    push(4400, history);
    pass(1000);
    drag({320, 400}, {320, 700}, 10);
    pass(2000);
    // The rows above the reader vanish, so an unchanged y would show him other lines. What can be
    // read on the stage is compared instead, before and after.
    const Sights read = sightsOn(stage, Places::told);
    push(4401, SCMD4401{.c_content = "51", .e_icon = 1651});
    pass(1000);
    EXPECT_EQ(ChatWorldMgr::getInstance().chatarr().size(), 31u);
    EXPECT_EQ(unlike(read, sightsOn(stage, Places::told)), Sights());
}

TEST_F(Chat, WhoReadsFurtherUpStaysThereWhenALostLinkIsBack) {
    login(Realm::veteran);
    open(PopKey::CHAT_PANEL);
    pass(1000);
    EXPECT_LT(list().spItemsContainer().y(), 0);
    list().scroller().ScrollToTop();
    // Only a 1130 sent after the drop may end the wait, so the one from the opening is cleared
    // away first.
    game.requests.clear();
    game.drop();
    await("the history", [&] { return timesSent(1130) > 0; });
    pass(1000);
    EXPECT_EQ(list().spItemsContainer().y(), 0);
}

TEST_F(Chat, WhoTurnsBackFromTheCallsForHelpSeesTheLinesAtOnceAlsoWithoutEchoes) {
    login(Realm::veteran);
    open(PopKey::CHAT_PANEL);
    // Returning true keeps the request from the practice server. The page must therefore show its
    // lines without waiting for an answer to 106.
    game.intercept = [](Session&, const Request& request) { return request.cmd == 106; }; // no echo
    for (const int page : {PopKey::CHAT_HELP, PopKey::CHAT_PANEL, PopKey::CHAT_HELP, PopKey::CHAT_PANEL}) {
        tap(TabCell::nameOf(page));
        awaitPage(page);
    }
    EXPECT_TRUE(list().visible());
}

TEST_F(Chat, ALineThatCameBeforeTheFirstOpeningStandsAtTheEndOfTheHistory) {
    login();
    // Arrives while the page has never been open, so it is the only line known. The history that
    // the opening fetches has to be put in front of it, not behind it or in its place.
    worldChat::invite(game.session(), isaura, "Come!", 10, 42);
    pass(100);
    ASSERT_EQ(ChatWorldMgr::getInstance().chatarr().size(), 1u);
    open(PopKey::UI_CHAT_WORLD);
    pass(1000);
    EXPECT_GT(ChatWorldMgr::getInstance().chatarr().size(), 4u);
    EXPECT_EQ(lastLineInView(), "Come!");
}

TEST_F(Chat, ALineShowsWithoutAPictureThatIsMissingHere) {
    login();
    open(PopKey::UI_CHAT_WORLD);
    pass(1000);
    // A line with a picture id that can't be found must still show its words.
    push(4401, SCMD4401{.c_content = "Nice hat!", .e_icon = 30'000});
    pass(1000);
    EXPECT_EQ(lastLineInView(), "Nice hat!");
}

TEST_F(Chat, ALogoutFromTheWorldChatSendsNothingAheadOfTheNextLogin) {
    login();
    open(PopKey::UI_CHAT_WORLD);
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    game.settle();
    // Whatever was sent right at the logout is removed. A farewell held back until the next link
    // would come up ahead of the login request 100.
    game.requests.clear();
    login(Realm::veteran);
    EXPECT_EQ(game.commands().front(), 100);
}

TEST_F(Chat, AnImpatientSecondTapAddsNoRandomWordToWhatThePlayerHasSaid) {
    login();
    open(PopKey::UI_CHAT_WORLD);
    pass(1000);
    game.requests.clear();
    say("Hello");
    pass(500);
    // The input is empty again after "Hello", and an empty input says a random word. A tap 500
    // after the first must therefore be ignored; one after another 1000 counts as meant.
    tap("_N_cusbtn_enter");
    EXPECT_EQ(timesSent(4402), 1);
    pass(1000);
    tap("_N_cusbtn_enter");
    EXPECT_EQ(timesSent(4402), 2);
}

TEST_F(Chat, AnotherRoleFindsNeitherTheDraftNorTheLinesOfTheOneBefore) {
    login(Realm::veteran);
    open(PopKey::UI_CHAT_WORLD);
    say("I was here.");
    pass(1000);
    EXPECT_EQ(lastLineInView(), "I was here.");
    type("chatInput", "Between us");
    // Leaves the page with the draft unsent, which is the state that must not pass on to the next
    // role.
    open(PopKey::UI_MAIN_PAGE);
    beginAnotherRole();
    push(1131, SCMD1131{}); // ahead of his own history
    EXPECT_THAT(ChatMgr::getInstance().chatList(), IsEmpty());
    game.setSilent(true);
    open(PopKey::UI_CHAT_WORLD);
    EXPECT_FALSE(list().visible());
    // The input must be back at its prompt, text 784.
    EXPECT_EQ(textOf("chatInput"), text(784));
}

TEST_F(Chat, AnEmptyInputSaysARandomWordAndOnlyDeveloperCommandsAreKeptBack) {
    login();
    // Developer commands are taken on this system; on a phone they would be said aloud like other
    // words.
    ConfigManager::OSType = OS_WINDOWS;
    open(PopKey::UI_CHAT_WORLD);
    // The first round finds the prompt in the input, the second an input emptied by sending.
    // Neither may send an empty line or the prompt itself.
    for (const char* input : {"untouched", "empty"}) {
        tap("_N_cusbtn_enter");
        const std::string said = expectSent(4402).as<CCMD4402>().b_content;
        EXPECT_TRUE(!said.empty() && said != text(784)) << input;
    }
    // Contains "ow:" in the middle. Only a line that begins like a command is held back, so this
    // one goes out.
    say("Tomorrow: raid");
    EXPECT_EQ(expectSent(4402).as<CCMD4402>().b_content, "Tomorrow: raid");
    say("ow:29 80");
    awaitPage(PopKey::UI_RANK_YL);
    open(PopKey::UI_CHAT_WORLD);
    say("c:4");
    EXPECT_EQ(textOf("chatInput"), "c:4");
    // The lines said before were taken off by expectSent, so zero means that neither command went
    // to the server as chat.
    EXPECT_EQ(timesSent(4402), 0);
}

TEST_F(Chat, TheBoardCountsWhatComesWhileThePlayerIsElsewhere) {
    login(Realm::veteran);
    open(PopKey::FRIEND_MAIN_PANEL);
    guilds::post(game.session(), {.who = isaura, .text = "Where are you?"});
    game.settle();
    EXPECT_EQ(ChatMgr::getInstance().unreadNum(ChatVo::TYPE_NORMAL), 1);

    // The history stays unanswered, so the list is hidden until the next post gives it a line to
    // show. Read on the open page, that post must not be counted as unread.
    game.setSilent(true);
    tap("tab_21");
    awaitPage(PopKey::CHAT_PANEL);
    EXPECT_FALSE(list().visible());
    moveClock(1);
    guilds::post(game.session(), {.who = isaura, .text = "There you are."});
    pass(100);
    EXPECT_TRUE(list().visible());
    EXPECT_EQ(lastLineInView(), "There you are.");
    EXPECT_EQ(ChatMgr::getInstance().unreadNum(ChatVo::TYPE_NORMAL), 0);
}

TEST_F(Chat, ApplicationsAreDecidedOneByOneOrAllInOneList) {
    login(Realm::veteran);
    open(PopKey::CHAT_HELP);
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::CHAT_APPLY));
    awaitPage(PopKey::CHAT_APPLY);
    // The refusal goes unanswered, so briar stays on the list and is still among those accepted
    // together below.
    game.setSilent(true);
    tap(*list().GetVisibleItems(1).at(0)->q("_L_btn_refuse"));
    EXPECT_THAT(expectSent(1125).as<CCMD1125>().a_rejectList, ElementsAre(briar));
    game.setSilent(false);
    tapAndWait("_N_btn_accept");
    EXPECT_THAT(expectSent(1122).as<CCMD1122>().a_agreeList, ElementsAre(briar, jory));
    waitFor("nothing");
    // With nobody left to accept, the button must not send an empty list.
    tap("_N_btn_accept");
    EXPECT_EQ(timesSent(1122), 0);
}

TEST_F(Chat, TheHelpPageCountsDownToTheNextCall) {
    login(Realm::veteran);
    open(PopKey::CHAT_HELP);
    // The bar is 160 wide when full; 12 of 30 gives 64.
    EXPECT_EQ(shown("_L_canvas_green")->width(), 160 * 12 / 30);
    // Stored in seconds while the clock counts milliseconds. Three seconds ahead is enough to see
    // the countdown, text 1628, and then its end, text 1629.
    game.session().state().edit("guild").set("callAgainAt", static_cast<int>(clock->wallTime() / 1000) + 3);
    guilds::pushMembership(game.session());
    pass(100);
    EXPECT_TRUE(textOf("_N_label_time").starts_with(text(1628)));
    expectText("_N_label_time", text(1629));
}

TEST_F(Chat, AnInvitationIsJoinedAfterItsChecks) {
    // The type picks the request: 10 sends 4907, 6 sends 5403 and 11 sends 5503. Type 11 needs a
    // power of 1000, so 999 is refused. An empty team is refused for type 10, while for type 11 it
    // only changes the tip when the power is too low: with 1000 it passes. Both chats are covered,
    // as each offers invitations of its own.
    const struct {
        bool inWorld;
        int type;
        bool hasTeam;
        int power;
        int command; // 0: refused
        std::string tip{};
    } cases[] = {
        {false, 10, true, 0, 4907},
        {false, 6, true, 0, 5403},
        {false, 11, true, 1000, 5503},
        {false, 11, true, 999, 0, "战力1000方能参加！"},
        {false, 11, false, 999, 0, "Your battle team is empty."},
        {true, 10, false, 1000, 0, "Your battle team is empty."},
        {true, 11, false, 1000, 5503},
    };
    login(Realm::veteran);
    for (const auto& c : cases) {
        pass(500); // a hunt that was joined opens its room
        open(c.inWorld ? PopKey::UI_CHAT_WORLD : PopKey::CHAT_PANEL);
        moveClock(1);
        if (c.inWorld)
            worldChat::invite(game.session(), isaura, "Come!", c.type, 42);
        else
            guilds::post(game.session(), {.who = isaura, .type = c.type, .text = "Come!", .param = 42});
        // Nothing in the loop fills the team again, so the rows with a team have to come before
        // those without.
        if (!c.hasTeam)
            YLStartManager::getInstance().clearDic();
        YLStartController::getInstance()._point = c.power;
        joinLastLine();
        // Type 6 is joined by the id of the player who invited, the others by the number sent
        // along, 42.
        if (c.command != 0)
            EXPECT_EQ(expectSent(c.command).as<Int32>().value, c.type == 6 ? isaura : 42);
        else
            EXPECT_EQ(takeTip(), c.tip);
        // The expected request is already taken off, so this catches a second one, one of the
        // wrong kind, and one sent in spite of a refusal.
        EXPECT_EQ(timesSent(4907) + timesSent(5403) + timesSent(5503), 0);
        pass(200);
        TipsManager::hide(); // the server knows no room 42
    }
    EXPECT_TRUE(YingLingDianMgr::getInstance().isComeFromChat);
}

} // namespace
