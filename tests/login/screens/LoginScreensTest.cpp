/*
 * Runs the login screens against doubles of the channel, the game server and the web, and checks
 * what the player sees and what his taps send. The fixture makes the one PlatFormLoginView the
 * controller's view, and its helpers lead a test as far as the fade, the start panel or the choice
 * of a hero. From there a test taps, lets simulated time pass and reads the screens, the recorded
 * calls or the commands. The movie is counted in frames instead, as the engine stands still while
 * it plays.
 */
#include "core/assets/GAssetsMgr.h"
#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/config/ServerList.h"
#include "core/notify/GameDispatcher.h"
#include "engine/app/Application.h"
#include "engine/motion/TimelineMovie.h"
#include "engine/text/TextInput.h"
#include "login/LoginController.h"
#include "login/LoginMessage.h"
#include "login/LoginProxy.h"
#include "login/screens/PlatFormLoginView.h"
#include "login/screens/movie/MovieCaption.h"
#include "login/screens/servers/SelectServerPanel.h"
#include "login/session/SessionTest.h"
#include "net/records/login.h"
#include "support/scratch.h"
#include "support/sights.h"
#include "tips/SysNotic1.h"
#include "ui/modal/Alert.h"
#include "ui/scroll/SimpleScrollBar.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class LoginScreens : public SessionTest {
protected:
    // The screens find the server list in its cache, and no later reply replaces it under a test.
    LoginScreens() {
        signIn();
        server.web.stall(WebServices::serverListPath);
        LoginProxy::getInstance().setServerListConfig({});
        ServerList::list.clear();
        login.setLoginView(host);
    }

    // Replaces the settings table, so it has to run before the screens read it; reachHeroPick
    // therefore calls it first. Item 30 lists the heroes, 126 turns the movie on or off, and 127
    // says how many heroes are offered.
    static void setValues(int playsMovie, int heroCount) {
        putInStorage("Assets/Config/LoadJIT/sys.xml",
                     "<root><item id='30' value='[1651,1671,1691]'/><item id='126' value='" +
                         std::to_string(playsMovie) + "'/><item id='127' value='" + std::to_string(heroCount) +
                         "'/></root>");
    }

    void waitForFade() {
        login.go();
        ASSERT_TRUE(passUntil([&] { return shown("loginBackground")->alpha() > 0; }));
    }

    void reachStartPanel() {
        login.go();
        waitFor("loginPrompt");
        channel.reportLogin();
        expectText("_N_label_fwqnametext", "Realm: Novice Isle");
        // Forgets the calls that led here, so a test sees just those it causes itself.
        channel.calls.clear();
    }

    void enterWithoutRole() {
        reachStartPanel();
        // Has to be set before the tap, because the server answers the login from this state.
        game.world.initialState.set("hasRole", false);
        tap("_N_btn_loginbtn");
    }

    void reachHeroPick(int heroCount) {
        setValues(0, heroCount);
        enterWithoutRole();
        waitFor("nameField");
        pass(1000);
    }

    std::vector<Ref<LoginCellRender>> serverCells() {
        waitFor("_N_empty_servelist");
        pass(400);
        return host.getClassChildren<LoginCellRender>();
    }

    void chooseServer(std::string_view name) {
        tap("_N_btn_selectbtn");
        // Looks through the cells that are built, and a long list builds only those near the
        // visible part. A server further down would have to be scrolled to first.
        for (const auto& cell : serverCells())
            if (cell->data()->name == name)
                return tap(*cell);
        FAIL() << name << " is not listed";
    }

    void dismissNotice(int firstLine, std::string_view secondLine) {
        expectText("_txt1", text(firstLine));
        EXPECT_EQ(textOf("_txt2"), secondLine);
        tap("_btn");
        EXPECT_FALSE(isShown("_txt1"));
    }

    // The field comes filled with a suggested name, so it is emptied first. The tap gives it the
    // focus, without which the typed text would not reach it.
    void typeName(const std::string& typed) {
        std::static_pointer_cast<TextInput>(shown("nameField"))->setText("");
        tap("nameField");
        Application::getInstance().textTyped.send(typed);
    }

    // Slots count from 1, like the names _merc1, _merc2 and so on. Each card has a tick of the
    // same name, so the search stays within the card.
    std::vector<int> tickedSlots(int count) const {
        std::vector<int> ticked;
        for (int slot = 1; slot <= count; ++slot)
            if (host.q("_N_gou", shown("_merc" + std::to_string(slot)))->visible())
                ticked.push_back(slot);
        return ticked;
    }

    // The movie lies on the native stage and not inside the host, where shown and isShown look.
    // The result is null once the movie is gone; the cast is unchecked, so T has to be the real
    // type.
    template <class T = DisplayObject>
    Ref<T> inMovie(std::string_view name) const {
        return std::static_pointer_cast<T>(engine.nativeStage().findByName(name));
    }
    void waitForMovie() {
        ASSERT_TRUE(passUntil([&] { return !engine.isStarted(); }));
    }

    PlatFormLoginView& host = PlatFormLoginView::getInstance();
};

TEST_F(LoginScreens, FadesInAndThenEachTapCallsTheChannel) {
    waitForFade();
    pass(950);
    EXPECT_NEAR(shown("loginBackground")->alpha(), 1, 0.05);
    EXPECT_NEAR(shown("loginLogo")->alpha(), 0, 0.05);
    // This leads to 1850 ms, when the fade still runs: a tap must neither bring the prompt nor
    // reach the channel. Another 200 ms later the fade is over, and the logo and the prompt both
    // call the channel.
    pass(900);
    tap("loginLogo");
    EXPECT_FALSE(isShown("loginPrompt"));
    EXPECT_THAT(channel.calls, IsEmpty());

    pass(200);
    EXPECT_EQ(textOf("loginPrompt"), text(1102));
    EXPECT_EQ(shown("loginPrompt")->bounds(), (Rect{177, 680, 285, 50}));
    EXPECT_EQ(shown("loginBackground")->alpha(), 0.5);
    tap("loginLogo");
    tap("loginPrompt");
    EXPECT_THAT(channel.calls, ElementsAre("login", "login"));

    channel.reportLogin();
    waitFor("_N_btn_loginbtn");
    // After the login the logo is still there to be tapped, but it must not call the channel a
    // third time.
    tap("loginLogo");
    EXPECT_FALSE(isShown("loginPrompt"));
    EXPECT_EQ(channel.calls.size(), 2u);
}

TEST_F(LoginScreens, SomeChannelsAreCalledOnceWithoutAPrompt) {
    for (const int code : {17, 43, 73}) {
        ChannelFolders::PLATFORM_NAME = code;
        channel.calls.clear();
        waitForFade();
        pass(2200);
        // The fade is over by now, and even with this tap the channel may have been called just
        // once.
        tap("loginLogo");
        EXPECT_THAT(channel.calls, ElementsAre("login")) << code;
        EXPECT_FALSE(isShown("loginPrompt"));
    }
}

TEST_F(LoginScreens, ALoginDuringTheFadeLeavesNoPromptAndNoCall) {
    // Code 26 would bring up the prompt at the end of the fade and 17 would call the channel
    // without one. Either end has to notice that the login came first.
    for (const int code : {26, 17}) {
        ChannelFolders::PLATFORM_NAME = code;
        waitForFade();
        channel.reportLogin();
        pass(2200);
        tap("loginLogo");
        EXPECT_TRUE(isShown("_N_btn_loginbtn"));
        EXPECT_FALSE(isShown("loginPrompt"));
        EXPECT_THAT(channel.calls, IsEmpty()) << code;
    }
}

TEST_F(LoginScreens, EveryShowStartsAfreshAndHidingGivesThePicturesBack) {
    waitForFade();
    channel.reportLogin();
    // Hiding and showing right after a login must lead back to the fade. A start panel left from
    // the first showing would be a second child here.
    host.setIsPop(false);
    host.setIsPop(true);
    pass(1500);
    EXPECT_EQ(host.numChildren(), 1);
    EXPECT_FALSE(isShown("loginPrompt"));
    waitFor("loginPrompt");

    AccountInfo::serverId = 0;
    GameDispatcher::sendNotify(LoginMessage::selectServerId);
    EXPECT_EQ(AccountInfo::serverId, 0) << "the discarded start panel still listens";

    channel.reportLogin();
    tap("_N_btn_selectbtn");
    serverCells();
    host.setIsPop(false);
    pass(600);
    EXPECT_FALSE(host.stage());
    // The view has been shown twice by now, so a picture that is taken at each show but given back
    // once would leave a count of 1.
    for (const char* asset : {"Assets/MainUI/login_bg.jpg", "Assets/Ui/login/login.png"})
        EXPECT_EQ(GAssetsMgr::getInstance().referenceCount(asset), 0) << asset;
}

TEST_F(LoginScreens, ComesBackAfterAllWindowsWereClosed) {
    reachStartPanel();
    PopManager::getInstance().popBackAll();
    EXPECT_FALSE(host.stage());
    reachStartPanel();
    // Closing gives the picture back, so the logo would be empty if the second showing did not
    // fetch it again.
    EXPECT_TRUE(std::static_pointer_cast<BitmapEx>(shown("loginLogo"))->texture());
}

TEST_F(LoginScreens, EntersTheNewestServerUnlessOneIsRemembered) {
    reachStartPanel();
    EXPECT_EQ(AccountInfo::serverId, 5);

    // An id that is set before the login starts counts as remembered and wins over the newest
    // server, which was 5 above. The same 2001 has to arrive in command 100.
    AccountInfo::serverId = 2001;
    login.go();
    channel.reportLogin();
    expectText("_N_label_fwqnametext", "Realm: Elder Hall");
    EXPECT_EQ(textOf("_N_label_fwqzttext"), text(1122));

    tap("_N_btn_loginbtn");
    EXPECT_FALSE(isShown("_N_btn_loginbtn"));
    ASSERT_TRUE(passUntil([&] { return !host.stage(); }));
    EXPECT_EQ(channel.calls.at(0), "setServerId");
    EXPECT_EQ(game.last(100).as<CCMD100>().b_serverId.value, 2001);
}

TEST_F(LoginScreens, AListThatComesLateLeavesALoginUnderWayAlone) {
    reachStartPanel();
    // The silent server keeps the login waiting. Server 5 has already been named to it, so a list
    // without that server may not change the choice until the start panel comes back.
    game.setSilent(true);
    tap("_N_btn_loginbtn");
    LoginProxy::getInstance().setServerListConfig(Value::Array{Value::Object{{"id", 9}, {"name", "S9"}}});
    EXPECT_EQ(AccountInfo::serverId, 5);
    host.showLoginPanel();
    EXPECT_EQ(textOf("_N_label_fwqnametext"), "Realm: S9");
}

TEST_F(LoginScreens, AListThatComesLateLeavesTheReaderWhereHeIs) {
    Value::Array servers;
    for (int id = 1; id <= 30; ++id)
        servers.push_back(Value::Object{{"id", id}, {"name", "S" + std::to_string(id)}});
    reachStartPanel();
    LoginProxy::getInstance().setServerListConfig(servers);
    tap("_N_btn_selectbtn");
    const Point list = serverCells().at(5)->localToGlobal({50, 20});
    drag(list, {list.x, list.y - 120}, 10);
    pass(1000);
    // The same thirty servers are set again after this, so any difference in what is seen would
    // mean that the list was built anew or had jumped from where he scrolled to.
    const Sights read = sightsOn(stage, Places::told);
    LoginProxy::getInstance().setServerListConfig(servers);
    pass(500);
    EXPECT_EQ(unlike(read, sightsOn(stage, Places::told)), Sights());
}

TEST_F(LoginScreens, AClosedServerShowsItsNoticeAndIsNotEntered) {
    reachStartPanel();
    ConfigManager::port = 1;
    // The list and the start button word the same refusal differently, hence two text numbers for
    // each server.
    const struct { int id, fromList, fromButton; } cases[] = {{2, 1116, 1110}, {1, 1117, 1111}, {3, 1118, 1112}};
    for (const auto& c : cases) {
        const ServerEntry closed = *LoginProxy::getInstance().getServer(c.id);
        chooseServer(closed.name);
        dismissNotice(c.fromList, closed.op_message);
        EXPECT_FALSE(isShown("_N_yj_zjdl"));
        EXPECT_EQ(textOf("_N_label_fwqnametext"), "Realm: " + closed.name);

        // The port shows whether the button has begun to connect. It is read after the choice,
        // since only the tap on the button is in question.
        const int port = ConfigManager::port;
        tap("_N_btn_loginbtn");
        dismissNotice(c.fromButton, closed.op_message);
        EXPECT_EQ(ConfigManager::port, port);
    }
    EXPECT_EQ(game.linkCount(), 0u);

    tap("_N_btn_selectbtn");
    tap("_N_yj_zjdl");
    EXPECT_EQ(textOf("_N_label_fwqnametext"), "Realm: Novice Isle");
}

TEST_F(LoginScreens, WithoutAnyServerTheListCanBeLeftAndEnteringBringsAnAlert) {
    reachStartPanel();
    LoginProxy::getInstance().setServerListConfig({});
    tap("_N_btn_selectbtn");
    // Without servers there is no cell whose tap would close the list, so the close button has to
    // work on its own.
    tap("_N_btn_close");
    EXPECT_FALSE(isShown("_N_yj_zjdl"));
    tap("_N_btn_loginbtn");
    EXPECT_EQ(theAlert().text(), text(1109));
    EXPECT_TRUE(isShown("_N_btn_loginbtn"));
}

TEST_F(LoginScreens, ANewListRefillsTheGridWhichPagesAndIgnoresDrags) {
    reachStartPanel();
    tap("_N_btn_selectbtn");
    EXPECT_EQ(serverCells().size(), 6u);
    const auto hasBar = [&] {
        return std::ranges::any_of(host.getClassChildren<SimpleScrollBar>(),
                                   [](const auto& bar) { return bar->visible(); });
    };
    EXPECT_FALSE(hasBar());

    Value::Array many;
    for (int id = 1; id <= 20; ++id)
        many.push_back(Value::Object{{"id", id}, {"name", "S" + std::to_string(id)}});
    LoginProxy::getInstance().setServerListConfig(many);
    ASSERT_EQ(serverCells().size(), 7u);
    EXPECT_TRUE(hasBar());
    EXPECT_EQ(serverCells()[0]->t("_N_label_fwqnametext1")->text(), "S20");
    // The grid begins with the newest server, S20, while this entry outside the grid still shows
    // server 5, the one in AccountInfo.
    EXPECT_EQ(host.t("_N_label_fwqnametext1", shown("_N_yj_zjdl"))->text(), "S5");

    // Pulling the grid up by 200 has to build further cells. If the drag also counted as a tap, a
    // server would be chosen and the id would no longer be 5.
    drag({200, 860}, {200, 660});
    EXPECT_GT(serverCells().size(), 7u);
    EXPECT_EQ(AccountInfo::serverId, 5);
}

TEST_F(LoginScreens, ThreeHeroesTurnOnTheCarousel) {
    reachHeroPick(3);
    EXPECT_EQ(tickedSlots(3).size(), 1u);
    EXPECT_FALSE(isShown("loginLogo") || isShown("_N_tips") || isShown("_merc4"));

    // A hero can be chosen by the small head (_merc2) or by the large card (pmerc3). Both have to
    // end in the same state: one tick, the hero's id in the proxy and his card in front.
    const struct {
        const char *touched, *card;
        int slot, hero;
        const char* attack;
    } cases[] = {{"_merc2", "pmerc2", 2, 1671, "158"},
                 {"pmerc3", "pmerc3", 3, 1691, "175"},
                 {"_merc1", "pmerc1", 1, 1651, "127"}};
    for (const auto& c : cases) {
        tap(c.touched);
        pass(500);
        EXPECT_THAT(tickedSlots(3), ElementsAre(c.slot));
        EXPECT_EQ(LoginProxy::getInstance()._selectRole, c.hero);
        // At x 190 and 260 wide, the card has its centre at 190 + 130 = 320.
        EXPECT_EQ(shown(c.card)->x(), 190);
        EXPECT_NEAR(shown(c.card)->width(), 260, 0.5);
        EXPECT_EQ(host.t("_N_atk", shown(c.card))->text(), c.attack);
        // The effect has to move along with the choice; a second one would mean that the last card
        // kept its own.
        EXPECT_EQ(host.getDisplayObjectLike("chosenEffect").size(), 1u);
        EXPECT_TRUE(shown("chosenEffect")->isWithin(shown(c.card).get()));
    }
    EXPECT_EQ(textOf("_N_cardescribe"), "Holds the line");
}

TEST_F(LoginScreens, FiveHeroesSlidePastInTheStrip) {
    reachHeroPick(5);
    EXPECT_EQ(tickedSlots(5).size(), 1u);
    // The order makes the strip move both ways and by different distances: 4 slots back, 2 on, 1
    // back and 2 on.
    for (const int slot : {5, 1, 3, 2, 4}) {
        const SelectRoleCfg& row = LoginProxy::getInstance().getCreatRoleCfg().at(slot - 1);
        tap(*host.q("_N_pic", shown("_merc" + std::to_string(slot))));
        pass(1500);
        EXPECT_THAT(tickedSlots(5), ElementsAre(slot));
        EXPECT_EQ(textOf("_N_jsjs"), row.name);
        EXPECT_EQ(host.t("_N_label_cardes", shown("_merc" + std::to_string(slot)))->text(), row.des2);
        // All cards lie in one strip, so the chosen one is known by its place on the stage: its
        // attack value has to come to rest at x 200, whichever slot it belongs to.
        const auto attack = host.getDisplayObjectLike("_N_atk", shown("cardStrip")).at(slot - 1);
        EXPECT_NEAR(attack->getBounds(&stage).x, 200, 1) << slot;
    }
}

TEST_F(LoginScreens, StartSendsTheNameWithoutBlanksAndTheChosenHero) {
    reachHeroPick(3);
    EXPECT_FALSE(textOf("nameField").empty());
    tap("_merc2");

    typeName("   ");
    tap("_N_btn_ksmx");
    EXPECT_EQ(theAlert().text(), text(1105));
    answerAlert("OK");
    // A name of blanks alone stops before command 102, and isFirstLogin stays false with it.
    EXPECT_THAT(game.commands(), ElementsAre(100));
    EXPECT_FALSE(login.isFirstLogin);

    tap("_N_bitmap__suijibtn");
    // The size counts bytes, so a single Chinese character already makes 3.
    EXPECT_GE(textOf("nameField").size(), 3u);

    game.replaceAnswer(102, R"([{"102": {"a_state": 1}}])");
    typeName(" 英 a b cdef");
    tap("_N_btn_ksmx");
    pass(600);
    const auto role = game.last(102).as<CCMD102>();
    // Without its blanks the text would be 英abcdef. Just 英ab arrives, so the name is cut to a
    // length as well.
    EXPECT_EQ(role.b_userName, "英ab");
    EXPECT_EQ(role.m_role_cfg.value, 1671);
    EXPECT_EQ(role.a_serverId.value, 5);
    EXPECT_EQ(role.l_platformID.value, 26);
    EXPECT_THAT(role.c_sex.value, testing::AnyOf(1, 2));
    // The flag is set when the name is sent and not when the role is made, so it holds even after
    // this refusal.
    EXPECT_TRUE(login.isFirstLogin);
    EXPECT_TRUE(isShown("_N_btn_ksmx")) << "a refusal leaves the screen up";
}

TEST_F(LoginScreens, TheMoviePlaysToItsEndWithItsCaptions) {
    enterWithoutRole();
    waitForMovie();
    const auto caption = inMovie<MovieCaption>("caption");
    EXPECT_EQ(caption->text(), "");
    frames(100);
    EXPECT_THAT(caption->text(), testing::StartsWith("For a hundred summers, the lanterns of Corvallin kept"));
    frames(30);
    EXPECT_THAT(caption->text(), testing::StartsWith("Then a dragon"));
    // 100 + 30 + 240 makes 370 frames, at which the movie still plays; at 380 it has ended and the
    // engine runs again.
    frames(240);
    EXPECT_FALSE(engine.isStarted());
    frames(10);
    EXPECT_TRUE(engine.isStarted());
    EXPECT_FALSE(inMovie("startMovie"));
    waitFor("_N_btn_ksmx");
}

TEST_F(LoginScreens, TheMovieFillsTheScreenAndEndsOnceWhenSkipped) {
    listenFor(LoginMessage::START_MOVIE_END);
    enterWithoutRole();
    engine.setScreenSize(720, 1280);
    waitForMovie();
    EXPECT_EQ(inMovie("caption")->bounds(), (Rect{14, 1102, 706, 192}));
    EXPECT_NEAR(inMovie("skip")->y(), 14.4, 1e-9);
    EXPECT_NEAR(inMovie("skip")->bounds().right(), 720, 1e-9);
    const Rect picture = inMovie<Sprite>("startMovie")->getChildAt(0)->bounds();
    EXPECT_EQ(picture.y, 72);
    // The picture is 730 high and is enlarged by 1280 / 960 + 0.1, about 1.43, which gives about
    // 1046.
    EXPECT_NEAR(picture.height, 730 * (1280.0 / 960 + 0.1), 1e-6);

    press(*inMovie("skip"));
    // Pressing alone must not skip the movie; the release does.
    EXPECT_THAT(heard, IsEmpty());
    release();
    waitFor("_N_btn_ksmx");
    // More frames than the whole movie has: if its own end still came after the skip,
    // START_MOVIE_END would be heard twice.
    frames(400);
    EXPECT_EQ(heard.size(), 1u);

    host.onCreateRole(); // as after a reconnection
    pass(100);
    EXPECT_FALSE(inMovie("startMovie"));
}

TEST_F(LoginScreens, ATeardownEndsTheMovieSilentlyAndStartsTheEngine) {
    listenFor(LoginMessage::START_MOVIE_END);
    // Once the movie is torn down before it has begun and once in the middle. In both cases a late
    // end would lead into the hero screen of a login that no longer exists.
    for (const bool playing : {false, true}) {
        reachStartPanel();
        host.onCreateRole();
        if (playing)
            waitForMovie();
        login.go();
        frames(400);
        EXPECT_TRUE(engine.isStarted());
        EXPECT_FALSE(inMovie("startMovie") || isShown("_N_btn_ksmx"));
        EXPECT_THAT(heard, IsEmpty());
    }
}

TEST_F(LoginScreens, AMovieThatCannotBePlayedLeadsStraightToTheHeroes) {
    // Each file fails at another point: it is no XML, has no frames, names a picture that can't be
    // had, or has a key without a frame after one at 3.
    const char* damaged[] = {
        "not xml",
        "<movie width='640' height='730'/>",
        "<movie width='640' height='730' frames='9'><layer picture='none'><key/></layer></movie>",
        "<movie width='640' height='730' frames='9'><layer picture='sun'><key frame='3'/><key/></layer></movie>",
    };
    for (const char* file : damaged) {
        putInStorage("Assets/startMovie/startmovie.xml", file);
        reachStartPanel();
        host.onCreateRole();
        // The limit of 200 ms is far below the length of the movie, so the heroes can't have come
        // by its normal end.
        EXPECT_TRUE(passUntil([&] { return isShown("_N_btn_ksmx"); }, 200)) << file;
        EXPECT_TRUE(engine.isStarted());
    }
}

} // namespace
