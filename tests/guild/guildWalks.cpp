/*
 * Plays the guild pages and the guild battle through the client's own interface against a practice
 * server. A test logs in, taps and types on controls found by name, or pushes a server message
 * itself, then lets time pass so that answers and page changes arrive. It then compares three
 * things: the commands sent, the texts and controls shown, and the state held by singleton
 * managers. Clearing the request log, silencing the server or withholding an answer narrows a
 * check to one cause, so these steps must stay ahead of the action they isolate.
 */
#include "support/GuildWalk.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/time/TimeMgr.h"
#include "guild/GuildController.h"
#include "guild/battle/GuildBattleCtrl.h"
#include "guild/battle/GuildBattleMgr.h"
#include "guild/board/ChatMgr.h"
#include "heroes/roster/YLStartManager.h"
#include "net/records/login.h"
#include "net/records/welfare.h"
#include "pages/MainContent.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "social/titles/TitleMgr.h"
#include "support/lostWord.h"
#include "support/sights.h"
#include "tips/awards/AwardTip2.h"
#include "towers/hall/YingLingDianMgr.h"
#include "ui/modal/Alert.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr std::uint32_t green = 0x00FF00, red = 0xFF0000;

class Guild : public GuildWalk<> {
protected:
    static int pageKey() { return MainContent::getInstance().currentPanel()->key; }
    // The cast to a reference throws if the control is no TextField, so a changed control fails
    // the test instead of giving a meaningless colour.
    std::uint32_t colorOf(std::string_view label) { return dynamic_cast<TextField&>(*shown(label)).color(); }

    // Ends on the login screen, with a further second for the page to settle, so that a test can
    // call login again for the same or another role.
    void logOut() {
        tap("_N_btn_setting");
        tap("tab_7");
        tap("_N_btn_zxdl");
        tap("YES");
        waitFor("loginBackground");
        pass(1000);
    }
};

TEST_F(Guild, ALoginAsksForMembershipFeedAndDonations) {
    login(Realm::veteran);
    EXPECT_EQ(game.last(1155).as<CCMD1155>().a_showNoticNum.value, 5);
    // The filter also names commands that must not occur: 1110 is listed on the left but not
    // expected, so a login that asked for it would fail here.
    EXPECT_THAT(sent({1100, 1110, 1130, 1155}), ElementsAre(1100, 1130, 1155));

    const ChatMgr& board = ChatMgr::getInstance();
    EXPECT_EQ(board.getListNumByType(ChatVo::TYPE_APPLY), 2);
    EXPECT_EQ(guild().noticInfo()->a_guildNoticList.size(), 4u);
    GuildController::getInstance().say("Good morning");
    pass(100);
    // The newest line has index 0. Three and a half seconds later a mate's answer takes that place
    // and the player's own line moves to index 1.
    EXPECT_EQ(board.chatList()[0].timeStr(), words(1160)) << "said just now";
    // 100,000 seconds are one day of 86,400 and 13,600 more; the remainder is dropped, which gives
    // 1d.
    EXPECT_EQ(ChatVo{.time = worldClock::now() - 100'000}.timeStr(), "1d ago");
    pass(3500);
    EXPECT_EQ(board.chatList()[1].text, "Good morning") << "and before it a mate's answer";
    EXPECT_EQ(board.unreadNum(ChatVo::TYPE_NORMAL), 2);
}

TEST_F(Guild, ItsBoardIsFilledThoughTheFeedHasComeBeforeTheMembership) {
    constexpr int membership = 1100;
    // Returning true withholds the normal answer, and the session serves the request a second
    // later, after the feed. The request is copied into the delayed call because the reference is
    // only good during this one; the session is held by reference and has to outlive the delay.
    game.intercept = [this](Session& session, const Request& request) {
        if (request.cmd == membership)
            session.later(1000, {this, [&session, request] { session.serve(request); }});
        return request.cmd == membership;
    };
    login(Realm::veteran);
    pass(1500);
    EXPECT_EQ(ChatMgr::getInstance().getListNumByType(ChatVo::TYPE_APPLY), 2);
}

TEST_F(Guild, ALinkThatComesBackAsksOnceForWhatTheShopShows) {
    leadAndOpen(PopKey::GUILD_SHOP);
    // Changes the server's record behind the client's back, so 77 can reach the label only through
    // what is asked for on the new link.
    game.session().state().edit("guild").set("devotion", 77);
    game.requests.clear();
    game.drop();
    expectText("_N_lbl_zgxz", words(1740) + "77");
    // Exact equality also rules out duplicates: the open shop and the new link must not each send
    // their own 1130 or 1155.
    EXPECT_THAT(sent({1100, 1130, 1155}), ElementsAre(1100, 1130, 1155));
}

TEST_F(Guild, ItsShopSellsThoughTheGuildsDetailsWereLostWithTheLink) {
    login(Realm::veteran);
    loseTheWordAbout(game, [&] {
        open(PopKey::GUILD);
        open(PopKey::GUILD_SHOP);
    });
    // Waits for the optional to be filled before it is dereferenced below; the extra half second
    // leaves time for the rows to be drawn.
    await("the goods", [] { return guild().shopGoodsInfo().has_value(); });
    pass(500);
    tapIn("goods" + guild().shopGoodsInfo()->a_goodsList.front().b_goodsId.toString(), "_N_btn_buy");
    expectSent(1152);
}

TEST_F(Guild, WithoutOneItsOtherTabsStayShutAndAnAcceptanceFindsThePlayerAnywhere) {
    login();
    open(PopKey::GUILD);
    // Without a guild the page asks for the list of guilds, 1120, and not for the details of one,
    // 1110.
    EXPECT_THAT(sent({1110, 1120}), ElementsAre(1120));
    for (const char* tab : {"tab_130", "tab_1118", "tab_1119"}) {
        tap(tab);
        closeTip(words(1729));
    }
    tap("guild2");
    type("search", "moss and more");
    tap("_N_bitmapex_mirror_1");
    // The search text is cut to seven characters, the space included: "moss and more" becomes
    // "moss an".
    EXPECT_EQ(expectSent(1120).as<CCMD1120>().a_search, "moss an");
    waitFor("nothing");
    // The search that found nothing must also drop the earlier choice of guild2; otherwise the
    // join button would act on a row no longer listed.
    EXPECT_FALSE(shown("_R_btn_join_1")->touchable) << "the choice went with its list";

    type("search", "moss");
    tap("_N_bitmapex_mirror_1");
    tap("guild4");
    tap("_R_btn_join_1");
    closeTip(words(582));
    // Leaves the guild pages before the application is accepted. No page is opened by hand
    // afterwards, so the name label can appear only because the acceptance leads there.
    goHome();
    expectText("_N_label_guildname", "Mossy Boots");
    EXPECT_FALSE(isShown("_N_btn_xg") || isShown("_N_btn_name_xg"));
    EXPECT_FALSE(dynamic_cast<TextInput&>(*shown("notice")).editable());
}

TEST_F(Guild, ACallWithoutOneLeadsToTheJoinScreenAndJoiningFinishesTheTask) {
    // Goes into the practice world before the login, with progress 0, so that the 1 read at the
    // end comes from joining.
    game.world.startWith("task", Value::Object{{"id", 5}, {"progress", 0}});
    login();
    tap("_N_btn_callhelp");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), words(611));
    tap("OK");
    tap("guild2");
    tap("_R_btn_join_1");
    waitFor("_N_label_leadername");
    EXPECT_EQ(game.session().state()["task"]["progress"].toInt(), 1);
    // Counts title segments by their text, so a title granted twice would fail as well as one not
    // granted.
    EXPECT_EQ(std::ranges::count(TitleMgr::getInstance().getMyTitle(), "Fellow", &TextSegment::text), 1);
}

TEST_F(Guild, ALowLevelMaySearchButNeitherFoundNorApply) {
    login();
    open(PopKey::GUILD);
    // Lowers the level on the client alone, one below the 15 that the tip names. The page is
    // already open, so the check has to happen at the tap.
    AccountInfo::level = 14;
    tap("guild2");
    for (const char* button : {"_L_btn_create_1", "_R_btn_join_1"}) {
        tap(button);
        closeTip(LanguageConfig::substitute(1756, 15));
    }
    tap("_N_bitmapex_mirror_1");
    pass(100);
    EXPECT_EQ(game.last(1120).as<CCMD1120>().a_search, "") << "the hint is no search";
    // One 1120 comes from opening the page and one from the search; the refused join must add no
    // 1121.
    EXPECT_THAT(sent({1120, 1121}), ElementsAre(1120, 1120));
}

TEST_F(Guild, DiamondsFreeAllCrestsAndTheFounderLeads) {
    login();
    open(PopKey::GUILD);
    tap("_L_btn_create_1");
    // Taps a control and returns the number of the first crest canvas then shown, from 1 to 5. A
    // result of 6 means that none of them is shown.
    const auto crestAfter = [&](std::string_view control) {
        tap(control);
        int crest = 1;
        while (crest < 6 && !isShown("_N_canvas_logogou_" + std::to_string(crest)))
            ++crest;
        return crest;
    };
    // The order matters, since each step starts from the crest the previous one left. Totem 4
    // changes nothing at crest 1, while _hitArea2 leads to 4. _hitArea1 leaves crest 3 alone but
    // goes from 4 back to 1.
    for (const auto& [control, crest] : {std::pair{"_N_bitmapex_totem_4", 1},
                                         {"_N_bitmapex_totem_3", 3},
                                         {"_hitArea1", 3},
                                         {"_hitArea2", 4},
                                         {"_hitArea1", 1},
                                         {"_hitArea2", 4},
                                         {"_N_bitmapex_totem_5", 5}})
        EXPECT_EQ(crestAfter(control), crest) << control;

    tap("_N_btn_creat_1");
    // The last letter is Cyrillic. The name is refused with a question box on the client, and no
    // 1134 goes out.
    type("guildName", "Owl\u0416");
    tap("_N_btn_creat_1");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), words(1683));
    tap("OK");
    EXPECT_THAT(sent({1134}), IsEmpty());

    type("guildName", "Owls");
    tap("_N_btn_creat_1");
    expectText("_N_label_guildname", "Owls");
    expectText("_N_label_membernumber", "1/70");
    // The founded guild carries the crest that the last step of the table chose.
    EXPECT_EQ(guild().myGuildInfo()->e_icon.value, 5);
    EXPECT_EQ(AccountInfo::diamond, 1160);
    EXPECT_EQ(ChatMgr::getInstance().getListNumByType(ChatVo::TYPE_APPLY), 2);

    tap("_N_btn_xg");
    closeTip(words(1752));
}

TEST_F(Guild, NobodysWordsMoveTheApplicationsThatAnOfficerReads) {
    leadAndOpen(PopKey::RANK);
    tap("_N_btn_sqsh");
    // Ten applications with times 1001 to 1010, enough rows for the drag below to move the list
    // away from its top.
    std::vector<ChatVo> board;
    for (int account = 1; account <= 10; ++account)
        board.push_back(
            {.accountId = account, .text = "May I join?", .time = 1000 + account, .type = ChatVo::TYPE_APPLY});
    ChatMgr::getInstance().setChatList(board);
    pass(500);
    drag({320, 700}, {320, 450});
    // The list has to come to rest before it is recorded, or its own motion would count as a
    // difference.
    pass(1500);
    const Sights read = sightsOn(stage, Places::told);
    // Newer than all ten applications and of the default type. If the list of applicants took it
    // in or were rebuilt from the top, the rows in view would shift.
    board.push_back({.accountId = 11, .text = "Good morning!", .time = 2000});
    ChatMgr::getInstance().setChatList(board);
    pass(500);
    // unlike gives what differs between two records of the stage; an empty result means that
    // nothing moved or changed.
    EXPECT_EQ(unlike(read, sightsOn(stage, Places::told)), Sights());
}

TEST_F(Guild, AnOfficerSetsTheNoticeWithoutItsBlanks) {
    leadAndOpen(PopKey::GUILD);
    // Blanks are removed before the checks. A space with an ideographic space counts as nothing
    // typed, the second text is saved as "Rideatsix", and the third comes down to that same text
    // and is refused as unchanged. Only the second may send 1154.
    for (const auto& [typed, tip] : {std::pair{" \u3000", 1752}, {"Ride at six", 1749}, {"Rideat six ", 1751}}) {
        type("notice", typed);
        tap("_N_btn_xg");
        closeTip(words(tip));
    }
    EXPECT_EQ(guild().myGuildInfo()->m_guildNotic, "Rideatsix");
    EXPECT_THAT(sent({1154}), ElementsAre(1154));
}

TEST_F(Guild, RenamingAsksItsPrice) {
    leadAndOpen(PopKey::GUILD);
    const auto rename = [&](const std::string& name) {
        // A refused name can leave the window open, in which case a tap on the button that opens
        // it would be wrong.
        if (!isShown("newName"))
            tap("_N_btn_name_xg");
        pass(500);
        type("newName", name);
        tap("_N_btn_yes");
    };
    rename(" ");
    closeTip(words(1869));
    rename("Sun set");
    tap("okBtn");
    closeTip("公会名称修改成功");
    expectText("_N_label_guildname", "Sunset");
    pass(500);
    // Without its blank this is the name the guild already has, so a tip answers before any price
    // is asked.
    rename("Sun set");
    closeTip(words(1871));

    // Brings the purse to exactly 199 whatever the first renaming left; with 500 diamonds it would
    // add -301. The confirmed renaming then ends in the question 1138 and sends no second 1165.
    purse::add(game.session(), Currency::diamonds, 199 - AccountInfo::diamond);
    rename("Dusk");
    tap("okBtn");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), words(1138));
    EXPECT_THAT(sent({1165}), ElementsAre(1165));
}

TEST_F(Guild, LeavingAsksFirstAndALoanThatEndsLaterMovesNoPage) {
    leadAndOpen(PopKey::GUILD);
    // A borrowed hero whose loan ends in 60 seconds, so that the loan is still running when the
    // player leaves the guild.
    changeMembership([](SCMD1100& me) {
        me.f_bHelpInfo = {{isaura, "Isaura", worldClock::now() + 60, {{900, 105, 9}}}};
    });
    // With the value 2 the notice gives a tip and leaves the player in the guild; the test that
    // puts a member out pushes 1.
    push(1135, SCMD1135{2});
    closeTip(words(613));
    tap("_B_btn_exit_1");
    tap("CANCEL");
    EXPECT_THAT(sent({1135}), IsEmpty());

    tap("_B_btn_exit_1");
    tap("OK");
    closeTip(words(612));
    waitFor("_R_btn_join_1");
    EXPECT_THAT(ChatMgr::getInstance().chatList(), IsEmpty());
    goHome();
    // One second past the end of the loan. Had leaving kept the loan or its timer, its end would
    // show up here, in the list or as a change of page.
    moveClock(61);
    pass(500);
    EXPECT_THAT(guild().bHelpList(), IsEmpty());
    EXPECT_EQ(pageKey(), PopKey::UI_MAIN_PAGE);
}

TEST_F(Guild, ASearchShowsWhatItHasFoundFromTheTop) {
    SCMD1120 guilds;
    for (int id = 1; id <= 12; ++id)
        guilds.a_list.push_back({.a_guildId = id, .d0_guildName = "Moss " + std::to_string(id)});
    login();
    // Takes the practice server's own guilds out of the way, so the twelve on the page come from
    // the pushes.
    game.replaceAnswer(1120, "[]");
    open(PopKey::GUILD);
    push(1120, guilds);
    drag({320, 600}, {320, 300}, 10);
    pass(1500);
    // Stops the test unless the first row is really out of sight; otherwise finding it at the end
    // would prove nothing about scrolling back.
    ASSERT_FALSE(isShown("guild1"));
    type("search", "moss");
    tap("_N_bitmapex_mirror_1");
    pass(100);
    push(1120, guilds);
    pass(100);
    EXPECT_TRUE(isShown("guild1"));
}

TEST_F(Guild, ANewMemberSeesNothingOfHisOldOne) {
    leadAndOpen(PopKey::GUILD);
    tap("_B_btn_exit_1");
    tap("OK");
    closeTip(words(612));
    tap("guild2");
    tap("_R_btn_join_1");
    closeTip(words(582));
    // Withholds the new guild's details. The page then opens with nothing to fill its labels, and
    // any text in them would be left over from the guild just quit.
    game.intercept = [](Session&, const Request& request) { return request.cmd == 1110; };
    waitFor("_N_label_guildname");
    EXPECT_EQ(textOf("_N_label_guildname") + textOf("_N_label_leadername") + textOf("_N_label_membernumber"), "");
}

TEST_F(Guild, WhoIsPutOutLeavesItsPagesAndStaysOnOthers) {
    leadAndOpen(PopKey::GUILD);
    // A copy, because being put out clears the membership. It is pushed again at the start of each
    // round to make the player a member once more.
    const SCMD1100 member = guild().helpInfo().value();
    // Two ways to learn of it: a request refused with 612, and the notice 1135 with the value 1.
    // Each is tried on three pages, six rounds in all.
    const std::function<void()> notices[] = {[&] { game.session().refuse(612); }, [&] { push(1135, SCMD1135{1}); }};
    for (const auto& putOut : notices)
        for (const int page : {PopKey::MAIL, PopKey::GUILD_BOSS, PopKey::RANK}) {
            push(1100, member);
            open(page);
            putOut();
            pass(500);
            EXPECT_FALSE(guild().hasGuild());
            EXPECT_EQ(pageKey(), page == PopKey::MAIL ? page : PopKey::GUILD) << page;
            EXPECT_EQ(isShown("_R_btn_join_1"), page != PopKey::MAIL) << page;
            // Removes this round's tip so that it doesn't cover the page in the next one.
            TipsManager::hide();
        }
}

TEST_F(Guild, TheWaitForAGuildEndsWithTheLogin) {
    login();
    // Opened without a guild and left so, the page is still waiting for one at the logout. The
    // veteran's membership must not satisfy that old wait and open the guild page after his login.
    open(PopKey::GUILD);
    logOut();
    login(Realm::veteran);
    pass(500);
    EXPECT_TRUE(guild().hasGuild());
    EXPECT_EQ(pageKey(), PopKey::UI_MAIN_PAGE);
}

TEST_F(Guild, LoansEndOneNotificationAFrame) {
    login(Realm::veteran);
    std::vector<std::string> heard;
    for (const auto name : {GuildEvent::GUILD_HELP_TIME_END, GuildEvent::GUILD_BHELP_TIME_END})
        GameDispatcher::addNotify(name, {this, [&](Event& event) { heard.push_back(event.data.toText()); }});
    YLStartManager::getInstance().baseMercDic.clear(); // at a login the loans come before the heroes,
    TimeMgr::getInstance().setServerTime(NAN);         // and maybe before the time
    // The end is taken from worldClock, because the client's own time has just been made NAN.
    changeMembership([end = worldClock::now() + 60](SCMD1100& me) {
        me.g_helpInfo = {{garrick, "Garrick", end, {{2, 108, 90}, {3, 107, 80}}}};
        me.f_bHelpInfo = {{isaura, "Isaura", end, {{901, 105, 9}, {902, 105, 9}}}};
    });
    // The loan is known although the hero list is empty and the client has no valid time.
    EXPECT_TRUE(guild().isLent(3));
    push(105, SCMD105{static_cast<unsigned>(worldClock::now())});
    moveClock(61);
    frames(1);
    // The first frame tells one end from each side. The two lent heroes, 2 and 3, bring a single
    // notification with the first one's id, while the borrowed 901 and 902 are told one by one,
    // 902 in a later frame.
    EXPECT_THAT(heard, ElementsAre("2", "901"));
    frames(3);
    EXPECT_THAT(heard, ElementsAre("2", "901", "902"));
    EXPECT_FALSE(guild().isLent(3));
}

TEST_F(Guild, TheCallWindowSendsItsHintAndHidesOnlyItsOwnTip) {
    leadAndOpen(PopKey::GUILD);
    const auto openWindow = [&] {
        tap("_L_btn_hjyb_1");
        pass(500);
    };
    openWindow();
    EXPECT_EQ(colorOf("_N_label_time"), green);
    tap("_L_btn_btnSend_1");
    // Nothing has been typed, so the hint text itself goes out as the call.
    EXPECT_EQ(expectSent(1123).as<CCMD1123>().a_content, words(1339));
    expectText("_T_label_info", words(586));
    pass(3100);
    EXPECT_FALSE(TipsManager::current());
    tap("_btn_3");
    closeTip(words(1845));

    openWindow();
    // Opened again after a call, the window shows its time in red until the wait is over; 600
    // seconds later it is green again.
    EXPECT_EQ(colorOf("_N_label_time"), red);
    moveClock(600);
    expectText("_N_label_time", words(1629));
    EXPECT_EQ(colorOf("_N_label_time"), green);
    type("call", "A very hard boss");
    tap("_L_btn_btnSend_1");
    // The call is cut to ten characters: "A very hard boss" becomes "A very har".
    EXPECT_EQ(expectSent(1123).as<CCMD1123>().a_content, "A very har");
    // Replaces the tip that the sending has just brought up. When the window's own timer of about
    // three seconds runs out, it must leave this newer tip standing.
    TipsManager::show("WarnTip", std::string("Another"));
    pass(3100);
    closeTip("Another");
}

TEST_F(Guild, ALendersNameIsNoMarkup) {
    login(Realm::veteran);
    push(1123, SCMD1123{isaura, "1x2#b", 1651, 40});
    const auto lines = AwardTip2::offers().getClassChildren<ColorTxt>();
    EXPECT_EQ(lines.at(0)->text(), "1x2#b" + words(1215));
    EXPECT_EQ(lines.at(1)->text(), "Guard 1x2#b Lv.40");
    tap("_btn_3");
    EXPECT_FALSE(AwardTip2::offers().stage());
    // An offer from account 0 is dropped without a window.
    push(1123, SCMD1123{0, "Nobody", 1651, 40});
    EXPECT_FALSE(AwardTip2::offers().stage());
}

TEST_F(Guild, EachOfferIsAskedAloneAndNoneInABattle) {
    login(Realm::veteran);
    push(1123, SCMD1123{isaura, "Isaura", 1651, 40});
    waitFor("_btn_2");
    ASSERT_TRUE(MinorController::getInstance().enterPushedScene(1));
    await("the battle", &MinorController::isSceneShown);
    // Comes while the player is fighting, so it has to be kept and not shown. Afterwards the
    // offers are asked in the order of their arrival, Isaura's first.
    push(1123, SCMD1123{garrick, "Garrick", 1651, 50});
    pass(500);
    EXPECT_FALSE(isShown("_btn_2"));
    tap("_btnReturn");
    for (const int mate : {isaura, garrick}) {
        waitFor("_btn_2");
        push(4013, SCMD4013{30}); // asked for before the offer came
        tapAndWait("_btn");
        tap("_btn_2");
        EXPECT_EQ(expectSent(1164).as<CCMD1164>().b_accountID.value, mate);
        takeTip();
    }
    pass(1000);
    EXPECT_FALSE(isShown("_btn_2"));
}

TEST_F(Guild, OneFreeHeroIsLentToTheCaller) {
    leadAndOpen(PopKey::GUILD_PCYB);
    EXPECT_FALSE(isShown("_N_btn_btnHelp_1")) << "nobody has called";
    goHome();
    // Runs the action attached to the call on the board, which opens the lending page for that
    // caller with 12 of 30 already gathered.
    ChatMgr::getInstance().getListByType(ChatVo::TYPE_CALLHELP).at(0).confirmFunc();
    expectText("_N_label_number_1", "12/30");

    const std::vector<GuildMercVo> heroes = guild().getMyMercList();
    const std::string first = "hero" + std::to_string(heroes[0].mercId),
                      second = "hero" + std::to_string(heroes[1].mercId);
    tap(first);
    // The second tap takes the choice back, so the button finds no hero chosen and gives tip 587.
    // Below, choosing the second hero replaces the first: one at most is chosen.
    tap(first);
    tap("_N_btn_btnHelp_1");
    closeTip(words(587));
    tap(first);
    tap(second);
    EXPECT_FALSE(view(first).q("_gou")->visible());
    changeMembership([](SCMD1100&) {}); // as on a new link
    tap("_N_btn_btnHelp_1");
    const auto request = expectSent(1124).as<CCMD1124>();
    EXPECT_EQ(request.a_accountId, garrick);
    EXPECT_THAT(request.b_mercList, ElementsAre(heroes[1].mercId));
    // The page adds the lent hero's cost to the 12 gathered before.
    const std::string progress = std::to_string(12 + heroes[1].cost()) + "/30";
    expectText("_N_label_number_1", progress);

    guilds::post(game.session(), {.who = maelis, .type = SCMD1131::HELP_CALL, .wanted = 99});
    // Progress of Maelis's call, while the page shows Garrick's: the label must keep its numbers.
    // Only the later push that names Garrick changes it.
    push(1132, SCMD1132{maelis, 5, 99});
    // Marks all the player's heroes as lent. front() needs an entry in g_helpInfo, which the loan
    // made above provides. A tap on such a hero must not choose it.
    changeMembership([&](SCMD1100& me) {
        me.g_helpInfo.front().d_mercList.clear();
        for (const GuildMercVo& hero : heroes)
            me.g_helpInfo.front().d_mercList.push_back({hero.mercId, hero.mercCfgId, hero.lev});
    });
    EXPECT_EQ(textOf("_N_label_number_1"), progress) << "another's call";
    tap(first);
    EXPECT_FALSE(isShown("_gou"));

    push(1132, SCMD1132{garrick, 29, 30});
    EXPECT_EQ(textOf("_N_label_number_1"), "29/30") << "another has lent one too";
}

TEST_F(Guild, OnlyAcceptedHeroesCountAndAnAnswerNamesTheLender) {
    leadAndOpen(PopKey::GUILD);
    tap("_R_btn_ckyb_1");
    // The last number of a hero tells whether he is accepted. Hero 901 is and counts; 902 is too
    // but has no template; 903 is not yet. The total of 11 therefore comes from 901 alone.
    changeMembership([end = worldClock::now() + 60](SCMD1100& me) {
        me.f_bHelpInfo = {{isaura, "Isaura", end, {{901, 107, 9, 1}, {902, 999, 9, 1}}},
                          {maelis, "Maelis", end, {{903, 1671, 9, 0}}}};
    });
    expectText("_N_label_totalcost", "11");
    EXPECT_FALSE(isShown("hero902")) << "no template";
    EXPECT_FALSE(view("hero901").q("_N_btn_accept")->visible());
    EXPECT_EQ(textIn("hero903", "_L_label_name"), "Maelis");
    // Keeps the server from answering the acceptance, so that hero 903 still has both buttons for
    // the second round.
    game.setSilent(true);
    for (const auto& [button, type] : {std::pair{"_N_btn_accept", 1}, {"_N_btn_reject", 0}}) {
        tapIn("hero903", button);
        const auto answer = expectSent(1164).as<CCMD1164>();
        // The answer carries the lender's account and not the hero's id, with 1 to accept and 0 to
        // reject.
        EXPECT_EQ(std::pair(answer.a_type.value, answer.b_accountID.value), std::pair(type, int{maelis}));
    }
}

TEST_F(Guild, OneDonationADay) {
    leadAndOpen(PopKey::GUILD_BUILD);
    // Read before the donation, as the base to which the 1200 must be added.
    const int total = guild().myGuildInfo()->k_guildDevote.value;
    EXPECT_FALSE(isGreyedOut("_N_btn_build1"));
    tap("_N_btn_build3");
    expectText("_N_label_devote", words(1733) + std::to_string(total + 1200) + "/400000");
    EXPECT_TRUE(isGreyedOut("_N_btn_build1"));
    EXPECT_EQ(guild().noticInfo()->a_guildNoticList.front().a_accountName, "Aldric");
    tap("_N_btn_build1");
    closeTip(words(1735));
    // The second donation of the day ends in a tip on the client, so there is still a single 1150.
    EXPECT_THAT(sent({1150}), ElementsAre(1150));

    moveToNextDay();
    pass(1000);
    EXPECT_FALSE(isGreyedOut("_N_btn_build1"));
    tap("_N_btn_build1");
    EXPECT_EQ(expectSent(1150).as<CCMD1150>().a_type.value, 1);
}

TEST_F(Guild, TheShopsSwitchWithoutARequestAndAnEndedOfferAsksOnce) {
    leadAndOpen(PopKey::GUILD_SHOP);
    // The first number is the shop and the second the goods. 3003 is sold in both, so the
    // different tips, 1741 and then 1743, prove which shop's row was tapped. The last entry ends
    // in five seconds.
    push(1151, SCMD1151{{{1, 3003}, {1, 777}, {2, 3003, 1, worldClock::now() + 5}}});
    game.requests.clear();
    // With no answer the ended offer stays in the list, which is when a request repeated at every
    // check would show.
    game.setSilent(true);
    tapIn("goods3003", "_N_btn_buy");
    closeTip(words(1741));
    EXPECT_FALSE(view("goods777").q("_goods")->visible());
    tap("_N_btn_xszp");
    pass(300);
    tapIn("goods3003", "_N_btn_buy");
    closeTip(words(1743));
    EXPECT_THAT(sent({1151, 1152}), IsEmpty());
    // Runs past the end of the offer with some seconds to spare, long enough for a second 1151 to
    // betray itself.
    pass(8000);
    EXPECT_THAT(sent({1151, 1152}), ElementsAre(1151));
}

TEST_F(Guild, SeniorsActOnJuniorsAfterAQuestion) {
    leadAndOpen(PopKey::RANK);
    // Rows are named by rank, so the account is first looked up in the member list. The account
    // must be in it, since the result of the search is dereferenced unchecked.
    const auto rowOf = [&](int account) {
        const List<SCMD1301Node>& rows = guild().members()->d_rankList;
        return "place" + std::ranges::find(rows, account, &SCMD1301Node::b_accountId)->a_rank.toString();
    };
    // The tap on the label afterwards closes the menu again, leaving the page ready for the next
    // row.
    const auto offersMenu = [&](int account) {
        tap(rowOf(account));
        const bool offers = isShown("option0");
        tap("_N_label_rankname_1");
        EXPECT_FALSE(isShown("option0"));
        return offers;
    };
    EXPECT_EQ(view(rowOf(AccountInfo::id)).t("_L_label_rongyu_1")->color(), green);
    EXPECT_FALSE(offersMenu(AccountInfo::id));
    EXPECT_TRUE(offersMenu(isaura));
    changeMembership([](SCMD1100& me) { me.c_position = GuildPost::officer; });
    EXPECT_FALSE(offersMenu(isaura));

    const auto choose = [&](const char* option, int question, const char* answer) {
        tap(rowOf(maelis));
        tap(option);
        EXPECT_EQ(Alert::openAlerts().at(0)->text(), words(question));
        push(1301, SCMD1301(*guild().members())); // the question outlives the list
        tap(answer);
    };
    game.requests.clear();
    choose("option2", 1747, "CANCEL");
    choose("option0", 589, "OK");
    // The cancelled choice sends no 1153. Putting Maelis out sends 1135 and then asks for the
    // member list anew. The player's own leaving uses 1135 too, hence the check that he is still
    // in his guild.
    EXPECT_THAT(sent({1135, 1153, 1301}), ElementsAre(1135, 1301));
    EXPECT_FALSE(guilds::of(game.session(), maelis));
    EXPECT_TRUE(guild().hasGuild());

    pass(500);
    tap(rowOf(700007));
    push(1301, SCMD1301(*guild().members())); // the menu stays open too
    tap("option1");
    tap("OK");
    pass(300);
    EXPECT_EQ(view(rowOf(700007)).bitmap("_L_bitmapex_logo_1")->textureName, "guild_icon_post_2");
}

TEST_F(Guild, WhoHasLeftHisGuildStaysWhereHeHasGoneSince) {
    leadAndOpen(PopKey::GUILD);
    // The answer to the leaving is held back for 1.5 seconds, by which time the mail page is open.
    // It may end the membership but must not pull the player to the guild page.
    game.setDelay(1500);
    tap("_B_btn_exit_1");
    tap("OK");
    open(PopKey::MAIL);
    pass(4000);
    EXPECT_EQ(pageKey(), PopKey::MAIL);
    EXPECT_FALSE(guild().hasGuild());
}

TEST_F(Guild, AHeroWhoseLoanWasLostWithTheLinkCountsOnTheNextOne) {
    login(Realm::veteran);
    guilds::post(game.session(), {.who = maelis, .type = SCMD1131::HELP_CALL, .wanted = 99});
    pass(100);
    GuildController::getInstance().openHelp({maelis, "0/99"});
    expectText("_N_label_number_1", "0/99");
    tap("hero" + std::to_string(guild().getMyMercList().front().mercId));
    loseTheWordAbout(game, [&] { tap("_N_btn_btnHelp_1"); });
    // The new link asks for the feed again, and that must bring the call's progress up to date on
    // the page that is still open.
    expectSent(1130);
    pass(500);
    EXPECT_NE(textOf("_N_label_number_1"), "0/99");
}

TEST_F(Guild, WhoeverLosesHisGuildLeavesItsPages) {
    leadAndOpen(PopKey::GUILD);
    for (const int key : {PopKey::GUILD_CKYB, PopKey::GUILD_PCYB, PopKey::GUILD_BOSS, PopKey::RANK})
        open(key);
    // An empty membership means no guild. One tap on return then has to reach the main page, which
    // shows that none of the four pages opened above is left underneath.
    changeMembership([](SCMD1100& me) { me = {}; });
    waitFor("_R_btn_join_1");
    tap("_M_btn_return");
    pass(500);
    EXPECT_EQ(pageKey(), PopKey::UI_MAIN_PAGE);
}

TEST_F(Guild, AMembersLevelMayNeedItsEighthBit) {
    leadAndOpen(PopKey::RANK);
    SCMD1301 members = *guild().members();
    // 130 doesn't fit a signed byte, whose largest value is 127; read as one, it would show as
    // -126.
    members.d_rankList.at(0).c_lev = 130;
    push(1301, members);
    EXPECT_THAT(textIn("place1", "_L_label_ranknumber_1"), testing::EndsWith(" Lv130"));
}

TEST_F(Guild, AllApplicantsAreAcceptedAtOnceOldestFirst) {
    leadAndOpen(PopKey::RANK);
    tap("_N_btn_sqsh");
    tap("_N_btn_qbtg");
    EXPECT_THAT(expectSent(1122).as<CCMD1122>().a_agreeList, ElementsAre(briar, jory));
    waitFor("noApplicants");
    EXPECT_FALSE(isShown("_N_canvas_sh_new"));
    EXPECT_EQ(guild().members()->d_rankList.size(), 8u);
    EXPECT_FALSE(shown("_N_btn_qbtg")->touchable || shown("_N_btn_qbjj")->touchable);
    EXPECT_EQ(ChatMgr::getInstance().getListByType(ChatVo::TYPE_NORMAL).at(1).text, "Briar" + words(603))
        << "his application is an hour old";
}

// Adds a battle with a chosen timetable to the guild fixture, and direct access to the battle
// manager, to check state that the pages don't show.
class GuildBattle : public Guild {
protected:
    static constexpr int battleGround = 3100;

    // Outside any guild, so that the practice server starts no round of its own.
    void watch(int beginsIn, int endsIn) {
        login();
        // Both times are offsets in seconds from now, and a negative beginsIn means that the
        // fighting has already begun. The log is cleared just before the hall opens, so what a
        // test finds in it starts with the hall's own requests.
        const int now = worldClock::now();
        activities::set(game.session(), {.a_id = 31, .b_endTime = now + endsIn, .e_prepareTime = now + beginsIn});
        pass(100);
        game.requests.clear();
        open(PopKey::UI_GUILD_BATTLE_MAIN);
    }

    std::string clockLine() { return dynamic_cast<ColorTxt&>(*shown("clock")).text(); }

    GuildBattleMgr& battle = GuildBattleMgr::getInstance();
};

TEST_F(GuildBattle, TheHallFollowsThePhases) {
    watch(100, 200);
    EXPECT_THAT(sent({1140, 1142, 1143, 1144, 1145, 1146}), ElementsAre(1140, 1144, 1145, 1146, 1142, 1143));
    // 100 seconds to the beginning are 1 minute 40, hence 01m. The end is another 100 seconds
    // away, so the clock starts with 01m again once the fighting begins.
    EXPECT_TRUE(clockLine().starts_with(words(575) + "01m"));
    expectText("_N_label_reborn_1", words(574));
    expectText("_N_label_reborn_2", "");

    moveClock(100);
    const Ref<DisplayObject> caption = waitFor("_N_label_pk");
    EXPECT_EQ(caption->parent()->children().back(), caption); // above the crossed swords
    EXPECT_TRUE(clockLine().starts_with(words(576) + "01m"));
    // The single 1140 is the one from opening the hall. A player already inside sends no second
    // one when the fighting begins.
    EXPECT_THAT(sent({1140}), ElementsAre(1140));

    // 202 seconds after the start, two past the end of the battle.
    moveClock(102);
    waitFor("finalGuilds");
    pass(500);
    tap("_N_btn_close_1");
    pass(500);
    EXPECT_EQ(clockLine(), words(577) + "21:00");
    EXPECT_FALSE(isShown("_N_label_pk"));
    game.requests.clear();
    goHome();
    // Leaving the hall is told with the command that announced the arrival, now with the value 2.
    EXPECT_EQ(expectSent(1140).as<Int8>().value, 2);
}

TEST_F(GuildBattle, WhoComesDuringTheFightingSaysSoAgainAfterAskingForEverything) {
    watch(-10, 100);
    EXPECT_THAT(sent({1140, 1142, 1143, 1144, 1145, 1146}), ElementsAre(1140, 1144, 1145, 1146, 1142, 1143, 1140));
}

TEST_F(GuildBattle, TheHomeIconLeadsToRulesThenHallThenEndView) {
    login();
    tap("_N_bitmapex_ghzc");
    waitFor("_N_label_content_1");
    goHome();
    tap("_N_bitmapex_ghzc");
    waitFor("_N_label_people_1");
    goHome();
    activities::end(game.session(), 31);
    pass(300);
    tap("_N_bitmapex_ghzc");
    pass(500);
    waitFor("finalGuilds");
    // Sent while the end view is open, this closes it instead of opening another.
    GameDispatcher::sendNotify(GuildBattleInstance::SHOW_GUILD_BATTLE_END);
    pass(500);
    EXPECT_FALSE(isShown("finalGuilds")) << "a second request closes it";
    EXPECT_FALSE(isShown("_N_bitmapex_ghzc"));
}

TEST_F(GuildBattle, AnotherRoleReadsTheRulesFirstAndIsOwedNoResult) {
    for (const Realm realm : {Realm::level18, Realm::veteran}) {
        login(realm);
        tap("_N_bitmapex_ghzc");
        waitFor("_N_label_content_1");
        // Ends the battle of the first role only. The veteran must then see the rules, not the
        // hall, although the other role has read them, and the last role must not be shown an end
        // view or icon on their account.
        if (realm == Realm::level18)
            activities::end(game.session(), 31);
        logOut();
    }
    login();
    EXPECT_FALSE(isShown("_N_bitmapex_ghzc")) << "only the veteran's battle still runs";
}

TEST_F(GuildBattle, OnlyTheOpenHallEntersAFightAndOneAtATime) {
    login();
    game.setSilent(true);
    push(1148, SCMD1148{battleGround});
    // Outside the hall a pushed scene is remembered but not entered, and an unknown scene must not
    // overwrite the one remembered.
    push(1148, SCMD1148{424242});
    EXPECT_EQ(battle.SceneID, battleGround);
    EXPECT_FALSE(battle._is_in_battle());

    open(PopKey::UI_GUILD_BATTLE_MAIN);
    // Empties the team and keeps the old one to be put back, so that the same push is first
    // refused and then accepted.
    const auto team = std::exchange<std::map<int, MercBaseInfo>>(YLStartManager::getInstance().baseMercDic, {});
    push(1148, SCMD1148{battleGround});
    EXPECT_FALSE(battle._is_in_battle()) << "refused without a team";
    TipsManager::hide();

    YLStartManager::getInstance().baseMercDic = team;
    push(1148, SCMD1148{battleGround});
    pass(1000);
    // A second push during the fight must not enter again: one 2002 in all.
    push(1148, SCMD1148{battleGround});
    EXPECT_TRUE(battle._is_in_battle());
    EXPECT_THAT(sent({1141, 2002}), ElementsAre(2002));
}

TEST_F(GuildBattle, AHeroHallsSceneIsEnteredFromAnywhere) {
    login();
    // Changes the type in the shared scene table, so that the same scene number now belongs to a
    // hero hall. The push then goes to YingLingDianMgr, and the guild battle's SceneID stays 0.
    const_cast<CopyVo*>(MSSceneManger::getInstance().getCopyVo(battleGround))->type = SceneType::YING_LING_DIAN;
    game.setSilent(true);
    push(1148, SCMD1148{battleGround});
    EXPECT_EQ(expectSent(2002).as<Int16>().value, battleGround);
    EXPECT_TRUE(YingLingDianMgr::getInstance().isInFight());
    EXPECT_EQ(battle.SceneID, 0);
}

TEST_F(GuildBattle, TheEndViewWaitsForTheFightButNotBeyondALogout) {
    login();
    const auto askTwiceInAFight = [&] {
        game.setSilent(true); // it has led to no fight, and would refuse it
        ASSERT_TRUE(MinorController::getInstance().enterPushedScene(battleGround));
        for (int times = 0; times < 2; ++times)
            GameDispatcher::sendNotify(GuildBattleInstance::SHOW_GUILD_BATTLE_END);
        pass(5000);
        EXPECT_FALSE(isShown("finalGuilds"));
        game.setSilent(false);
    };
    // Both requests made during the fight may lead to only one view. It is closed once here, and
    // the check inside the next call would find a second one.
    askTwiceInAFight();
    MinorController::getInstance().disposeViewResource();
    pass(4000);
    tap("_N_btn_close_1");
    pass(500);

    askTwiceInAFight();
    game.requests.clear();
    // A logout during the fight has to drop the view that is waiting, end the battle state and
    // send no 1141.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(5000);
    EXPECT_FALSE(battle._is_in_battle());
    EXPECT_FALSE(isShown("finalGuilds"));
    EXPECT_THAT(sent({1141}), IsEmpty());
}

TEST_F(GuildBattle, AFightThatThePlayerWalksOutOfIsFollowedByAnother) {
    // Waits for the request to enter a fight, gives the scene a second to appear and leaves it by
    // the return button.
    const auto walkOutOfTheNext = [&] {
        expectSent(2002);
        pass(1000);
        tap("_btnReturn");
        pass(500);
    };
    leadAndOpen(PopKey::UI_GUILD_BATTLE_MAIN);
    moveClock(15);
    walkOutOfTheNext();
    goHome();
    EXPECT_FALSE(battle._is_in_battle());

    open(PopKey::UI_GUILD_BATTLE_MAIN);
    walkOutOfTheNext();
    // Back in the hall, the fight he walked out of may run on to its end without him, hence the
    // limit of two minutes. Only then are 1141 and the next 2002 due.
    await(
        "its end", [&] { return !battle._is_in_battle(); }, 120'000);
    expectSent(1141);
    expectSent(2002);
}

TEST_F(GuildBattle, WhoTurnsBackInTheLastSecondMeetsTheNextRival) {
    leadAndOpen(PopKey::UI_GUILD_BATTLE_MAIN);
    moveClock(15);
    bool isOver = false;
    MinorDispatcher::getInstance().addEventListener(StepEvent::ALL_STEP_COMPLETE, {this, [&] { isOver = true; }});
    await(
        "the last step", [&] { return isOver; }, 120'000);
    // The steps are over but the scene is still up, and the return tap falls into this short gap.
    // The log is cleared after it, so the 1141 and 2002 awaited are those that follow.
    pass(300);
    tap("_btnReturn");
    game.requests.clear();
    expectSent(1141);
    expectSent(2002);
}

TEST_F(GuildBattle, WhoStaysInTheHallMeetsTheNextRound) {
    leadAndOpen(PopKey::UI_GUILD_BATTLE_MAIN);
    push(1144, SCMD1144{-1}); // his team has lost all its lives
    // 15 seconds to the beginning, 180 of fighting and 60 of pause lead to the preparation of the
    // next round. With again 15 seconds to go, less the 1.5 that pass, the clock shows 00m and a
    // number starting with 1.
    moveClock(15 + 180 + 60);
    pass(1500);
    EXPECT_TRUE(clockLine().starts_with(words(575) + "00m 1")) << clockLine();
    // The new round gives the lives back after the -1 above and clears the progress of the old
    // one.
    EXPECT_EQ(battle._life, 3);
    EXPECT_TRUE(battle.ProgressArr.empty());
    moveClock(15);
    expectSent(2002);
}

TEST_F(GuildBattle, ARoundOpensAgainAMinuteAfterItsEnd) {
    leadAndOpen(PopKey::UI_GUILD_BATTLE_MAIN);
    goHome();
    moveClock(15);
    pass(9000);
    EXPECT_EQ(battle.ProgressArr.size(), 2u);
    EXPECT_EQ(battle.SceneID, 0) << "he is not in the hall";
    moveClock(180);
    EXPECT_FALSE(battle.IsFightOPen());
    // The link is lost during the pause. Asking for everything again must not be taken for the
    // start of a round, which is due only when the 60 seconds are over.
    game.drop();
    expectSent(1100);
    pass(1000);
    EXPECT_FALSE(battle.IsFightOPen()) << "a new link begins no round";
    moveClock(60);
    pass(1500);
    EXPECT_TRUE(battle.IsFightOPen());
}

} // namespace
