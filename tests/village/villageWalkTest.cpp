/*
 * Plays the village through its windows: taps and drags go in, and the tests read the texts on the
 * stage, the model and the commands that reached the practice server. The fixture supplies the
 * readers, and push() lets the server speak unasked. A silenced server leaves the client's own
 * doing in view, while a delay or an intercept stages lost, late and refused answers. Time has two
 * parts: moveClock() shifts the clock, and frames must then run before the client notices. Model
 * and controller are singletons, so a test begins with a login.
 */
#include "support/VillageWalk.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/display/EffectMovie.h"
#include "core/display/PopKey.h"
#include "core/display/overlays.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "practice/game/worldClock.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/rules/vip.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"
#include "ui/windows/PopManager.h"
#include "village/VillageCtrl.h"
#include "village/VillageMgr.h"

#include <gmock/gmock.h>

namespace {

using Commands = std::vector<int>;
using testing::HasSubstr;

// The veteran's: a hall on plot 5, barracks (id 2) on 10 beside a smithy (id 3) on 11, a playhouse (id 4) on 3.
class InTheVillage : public VillageWalk<Walk> {
protected:
    static VillageMgr& model() { return VillageMgr::getInstance(); }
    static VillageCtrl& controller() { return VillageCtrl::getInstance(); }
    static const EconomyInfo& purse() { return EconomyManager::getInstance().economy(); }

    // Settling first lets requests under way arrive. Only commands 5000 to 5099 are kept, but the
    // whole log is emptied, so each call reports what was sent since the one before, in order.
    Commands takeCommands() {
        game.settle();
        Commands sent = game.commands();
        std::erase_if(sent, [](int cmd) { return cmd / 100 != 50; });
        game.requests.clear();
        return sent;
    }

    // All its words; it is closed.
    std::string takeTip() {
        // A tip needs a few frames to come up. With none on show the result is empty, which is how
        // tests prove that nothing was said; hiding it keeps its words out of the next call.
        frames(5);
        std::string words;
        if (const auto tip = std::dynamic_pointer_cast<BaseView>(TipsManager::current()))
            for (const Ref<TextField>& label : tip->getClassChildren<TextField>())
                words += label->text() + "|";
        TipsManager::hide();
        return words;
    }

    template <class Record>
    void push(int cmd, const Record& record) {
        // The session sends this unasked, so it gets through while the server is silent. The
        // frames let the client read it and redraw before the test looks.
        game.session().send(cmd, record);
        frames(2);
    }

    void setWood(int wood) {
        // The difference may be negative: going from 50000 to 100 adds -49900. It is taken from
        // the client's purse, which must be up to date.
        purse::add(game.session(), Currency::wood, wood - purse().build_wood);
        game.settle();
    }

    std::size_t clipsIn(std::string_view name) {
        return BaseView().getClassChildren<EffectMovie>(view("townPage").q(name)).size();
    }

    // The rows of the list on show whose names begin so, top first.
    std::vector<std::string> rowsNamed(std::string_view start) {
        // The map sorts by height on the stage, so the order is what a player sees and not the
        // order of creation. Two rows at one height would count as one.
        std::map<double, std::string> rows;
        for (const Ref<DisplayObject>& row : BaseView().getDisplayObjectLike(std::string(start) + "\\d+", &stage))
            if (isShown(row->name))
                rows[row->localToGlobal({}).y] = row->name;
        std::vector<std::string> names;
        for (const auto& [top, name] : rows)
            names.push_back(name);
        return names;
    }
};

TEST_F(InTheVillage, AsksForEverythingAtTheFirstOpeningOfALogin) {
    login(Realm::veteran);
    // Logging in alone asks for nothing of the village, so the model still holds its defaults
    // here.
    EXPECT_EQ(takeCommands(), Commands{});
    EXPECT_EQ(model().getLand(), 5);
    EXPECT_EQ(model().getPros() + model().getMainLv(), 0);
    const auto previews = model().getNextOpenDunArr();
    ASSERT_EQ(previews.size(), 2u);
    EXPECT_EQ(std::pair(previews[1].a_id.value, previews[1].c_end_time), std::pair(2, 1));

    const Commands all{5020, 5027, 5028, 5030, 5000, 5004};
    toggleVillage();
    EXPECT_EQ(takeCommands(), all);
    expectText("_N_label_buildnum", "4/7");
    expectText("_N_label_newnum2", "1");
    choose("_N_combo");
    // Closed while the combo page is up, the village must open on the town again, and without a
    // second round of requests.
    toggleVillage();
    EXPECT_FALSE(isShown("_N_return"));
    toggleVillage();
    EXPECT_EQ(takeCommands(), Commands{});
    EXPECT_EQ(view("townPage").localToGlobal({}).x, 0);

    choose("_N_return");
    beginLogin();
    toggleVillage();
    EXPECT_EQ(takeCommands(), all);
}

TEST_F(InTheVillage, ATownThatDidntComeIsAskedForAtTheNextOpening) {
    login(Realm::veteran);
    for (const bool isRefused : {true, false}) {
        // Returning true keeps the practice server from answering 5020 itself. The first round
        // therefore gets a refusal and the second gets no answer at all; neither may count as a
        // town received.
        game.intercept = [isRefused](Session& session, const Request& request) {
            if (request.cmd == 5020 && isRefused)
                session.refuse("Not now.");
            return request.cmd == 5020;
        };
        toggleVillage();
        TipsManager::hide();
        EXPECT_FALSE(isShown("townPage"));
        toggleVillage();
        game.intercept = {};
        toggleVillage();
        EXPECT_EQ(textIn("plot10", "_name"), "Barracks Lv.5");
        toggleVillage();
        // A new login makes the next round start without the town that this one has loaded.
        beginLogin();
    }
}

TEST_F(InTheVillage, AToolThatSlidesByIsNotUsed) {
    enterVillage();
    choose("_N_house");
    choose("tool7524");
    takeCommands();
    tap("_N_dun");
    // The tool page is sliding out, so the button's place is measured anew for each tap. Once it
    // has left the stage there is nothing to hit.
    for (int taps = 0; taps < 5; ++taps)
        if (const auto button = findShown("_N_btn_use"))
            hastyTap(button->getBounds(&stage).center());
    EXPECT_EQ(takeCommands(), Commands{});
}

TEST_F(InTheVillage, TheHeaderShortensWoodAndShowsFullCountsInRed) {
    enterVillage();
    // Five digits are written out. From 100000 on, wood is counted in ten thousands, so 100000
    // reads 10 with the unit's sign, and 100000000 reads 1 with the next unit.
    const std::pair<int, std::string> cases[] = {
        {99999, "99999"}, {100000, "10" + LanguageConfig::Get(998)}, {100000000, "1" + LanguageConfig::Get(997)}};
    for (const auto& [wood, text] : cases) {
        setWood(wood);
        EXPECT_EQ(textOf("_N_wood"), text);
    }
    const auto heroes = BaseView().t("_N_label_member", shown("header"));
    EXPECT_EQ(heroes->color(), Color::COLOR_GREEN);
    // This lowers the limit to the two heroes already out, which turns the count from green to
    // red.
    push(5004, SCMD5004{2});
    EXPECT_EQ(heroes->text(), "2/2");
    EXPECT_EQ(heroes->color(), Color::COLOR_RED);
}

TEST_F(InTheVillage, ADropExchangesTwoBuildingsAtOnce) {
    enterVillage();
    takeCommands();
    // Without answers, whatever moves after the drop is the client's own work.
    game.setSilent(true);
    lift(10);
    // The barracks and the smithy form a combo, and its line must go as soon as one of them is
    // lifted.
    EXPECT_EQ(clipsIn("_h_line21"), 0u);
    moveTo(middleOf(11));
    frames(10);
    EXPECT_EQ(textIn("plot10", "_name"), "Smithy Lv.5") << "it has made way";
    // The smithy has to go back to 11 and the playhouse has to come to 10. Releasing at once tests
    // that the drop goes by the final plots and not by where the moving pictures happen to be.
    moveTo(middleOf(3));
    release(); // while both carriers are under way
    EXPECT_EQ(takeCommands(), Commands{5026});
    // The names must be right at the moment of the drop and still be right when the carriers have
    // arrived.
    for (const int wait : {0, 10}) {
        frames(wait);
        EXPECT_EQ(textIn("plot3", "_name"), "Barracks Lv.5");
        EXPECT_EQ(textIn("plot10", "_name"), "Playhouse Lv.3");
        EXPECT_EQ(textIn("plot11", "_name"), "Smithy Lv.5");
    }
    EXPECT_EQ(model()._curCombos.size(), 1u) << "until the server's next word";
}

TEST_F(InTheVillage, ABuildingStaysWhereAFingerThatRestedDropsIt) {
    enterVillage();
    takeCommands();
    lift(10);
    moveTo(middleOf(12));
    // The finger lies still before it lifts, so the release follows no fresh movement. The drop
    // has to go by the plot reached earlier.
    pass(600);
    release();
    EXPECT_EQ(takeCommands(), Commands{5026});
    EXPECT_EQ(textIn("plot12", "_name"), "Barracks Lv.5");
}

TEST_F(InTheVillage, WhatTheServerRefusesIsSoonShownAsItIs) {
    enterVillage();
    // Only the three orders that change something are refused. Other requests pass, so the client
    // can still fetch the true state.
    game.intercept = [](Session& session, const Request& request) {
        const bool isChange = request.cmd == 5001 || request.cmd == 5002 || request.cmd == 5026;
        if (isChange)
            session.refuse("Not now.");
        return isChange;
    };
    moveBuilding(3, 2);
    // The playhouse, id 4, has been moved to 2 on the screen; the refusal must bring it back to 3
    // in the model.
    EXPECT_EQ(model().getBuilding(4)->c_pos.value, 3);
    // add_miner() works on the dungeon in _curDun, so this must be set first. The hero joins at
    // once and leaves again when the refusal arrives.
    model()._curDun = 1;
    controller().add_miner(108);
    EXPECT_EQ(model().getDunInfoById(1)->e_roles.size(), 1u);
    settle();
    EXPECT_EQ(model().getDunInfoById(1)->e_roles.size(), 0u);
}

TEST_F(InTheVillage, ADragThatIsBrokenOffMovesNothing) {
    enterVillage();
    takeCommands();
    lift(10);
    moveTo({320, 20}); // over no plot
    release();
    EXPECT_FALSE(isShown("lifted"));

    lift(10);
    moveTo(middleOf(5));
    // Finger 1 taps an empty plot while finger 0 still holds the barracks.
    press(middleOf(1), 1);
    release(1);
    settle();
    EXPECT_FALSE(isShown("kind2")) << "a second finger opens nothing";
    // Closing the village must end the drag; the release that follows finds nothing in hand and
    // may neither move a building nor send an order.
    toggleVillage();
    release();
    toggleVillage();
    EXPECT_FALSE(isShown("lifted"));
    EXPECT_EQ(textIn("plot10", "_name"), "Barracks Lv.5");
    EXPECT_EQ(takeCommands(), Commands{});

    lift(3);
    // The server takes away the very building that is in hand. The release then has nothing to put
    // down, and no 5026 may go out for it.
    push(5021, SCMD5021{{{4}}});
    release();
    EXPECT_EQ(textIn("plot3", "_name"), "");
    EXPECT_EQ(takeCommands(), Commands{});
}

TEST_F(InTheVillage, ATimerThatEndsIsAskedAboutOnceASecond) {
    enterVillage();
    controller().startBuild(2, 701);
    settle();
    EXPECT_TRUE(view("plot2").q("_bar")->visible());
    takeCommands();
    // The clock jumps past the end of the build, and 31 frames take the client over its next
    // check. It asks for the town again instead of finishing the building by itself.
    moveClock(15);
    frames(31);
    EXPECT_EQ(takeCommands(), (Commands{5020, 5027, 5028}));
    EXPECT_TRUE(view("plot2").q("_new")->visible());
    // Looking at a finished building takes its mark away, which the server is told with 5029.
    choose("plot2");
    EXPECT_EQ(takeCommands(), Commands{5029});
    choose("_N_btn_no");

    game.setSilent(true); // its clock is behind: it answers with the same ends
    const int ended = worldClock::now() - 1;
    // Five rounds of two pushes at two frames each last 20 frames, less than a second. Every push
    // brings an end that is already past, yet each request may go out just once.
    for (int answer = 0; answer < 5; ++answer) {
        push(5020, SCMD5020{{{4, 1403, 3, 1, 0, ended, ended}}});
        push(5000, SCMD5000{{{.a_id = 1, .b_start_time = ended, .c_end_time = ended}}});
    }
    EXPECT_EQ(takeCommands(), (Commands{5020, 5027, 5028, 5000}));
}

TEST_F(InTheVillage, CombosTakeTurnsToBeMarked) {
    enterVillage();
    // On plot 2 the playhouse stands above the hall on 5, which makes a second combo beside that
    // of barracks and smithy.
    moveBuilding(3, 2);
    ASSERT_EQ(model()._curCombos.size(), 2u);
    EXPECT_EQ(clipsIn("_v_line7") + clipsIn("_h_line21"), 2u);
    const Point cell = shown("activeCombo1")->localToGlobal({20, 45});
    tap(cell);
    // The tap marks the second pair at once. After 115 frames it is alone, after 123 the first
    // pair has joined it, and after 214 the first pair is alone, so two turns overlap for a while.
    frames(115);
    EXPECT_EQ(clipsIn("plot2"), 1u);
    EXPECT_EQ(clipsIn("plot10"), 0u);
    frames(8);
    EXPECT_EQ(clipsIn("plot2") + clipsIn("plot10"), 2u);
    frames(91);
    EXPECT_EQ(clipsIn("plot2"), 0u);
    EXPECT_EQ(clipsIn("plot10"), 1u);
    tapIn("activeCombo1", "_N_btn_choose");
    EXPECT_EQ(model()._showComboIndex, 0);
}

TEST_F(InTheVillage, TheCatalogueMarksOnlyTheLevelThatAPairStandsAt) {
    enterVillage();
    choose("_N_combo");
    EXPECT_EQ(textIn("combo1", "_N_label_comboatt"), "+2%");
    EXPECT_EQ(textIn("combo2", "_N_label_comboatt"), "未激活");
    // The button inside the row must not unfold the levels; a tap on the row itself does, and a
    // second one folds them again.
    tapIn("combo1", "_N_btn_choose");
    EXPECT_FALSE(isShown("comboLevel1"));
    choose("combo1");
    // The highest level stands at the top. Both buildings are at 5, which is combo level 2, so
    // that row gets the other background while the lower level 1 stays plain.
    EXPECT_EQ(rowsNamed("comboLevel").front(), "comboLevel5");
    EXPECT_EQ(textIn("comboLevel2", "_N_label_des"), "BarracksLv.5+SmithyLv.5");
    EXPECT_EQ(view("comboLevel2").c("_N_canvas_bg")->styleName(), "Canvas109");
    EXPECT_EQ(view("comboLevel1").c("_N_canvas_bg")->styleName(), "Canvas9");
    choose("combo1");
    EXPECT_TRUE(isShown("combo2"));
}

TEST_F(InTheVillage, ABuildIsRefusedForWoodThenLimitThenTeams) {
    enterVillage();
    setWood(0);
    // No free team and no wood, and soon a second barracks: all three obstacles are there
    // together. Taking them away one by one shows which is reported first.
    push(5027, SCMD5027{0, 0, 0});
    choose("plot1");
    EXPECT_EQ(rowsNamed("kind").front(), "kind2") << "the town hall is at its limit";
    push(5020, SCMD5020{{{9, 201, 12, 0, 0, 0, 0}}}); // the second barracks
    takeCommands();
    tapIn("kind2", "_N_btn_choose");
    EXPECT_THAT(takeTip(), HasSubstr("木材不足"));
    setWood(100);
    tapIn("kind2", "_N_btn_choose");
    EXPECT_THAT(takeTip(), HasSubstr("该类建筑数量已达上限"));
    // Kind 3 is below its limit, so with wood at hand the missing team is what remains.
    tapIn("kind3", "_N_btn_choose");
    EXPECT_THAT(takeTip(), HasSubstr("没有空闲的建筑小队"));
    EXPECT_EQ(takeCommands(), Commands{});

    push(5027, SCMD5027{1, 0, 0});
    tapIn("kind3", "_N_btn_choose");
    EXPECT_FALSE(isShown("kind3"));
    EXPECT_EQ(textIn("plot1", "_name"), "Range Lv.1");
    // The build took 55 of the 100 wood.
    EXPECT_EQ(textOf("_N_wood"), "45");
}

// "Build" lies over another empty plot, whose choice offers the same "Build" again.
TEST_F(InTheVillage, TappingBuildAgainBuildsNoSecondHouseWhereEchoesOvertakeAnswers) {
    constexpr int keepAlive = 106;
    enterVillage();
    choose("plot1");
    game.setDelay(2000);
    // The echo of the keep-alive jumps the queue and arrives before the delayed answer to 5022. It
    // must not be taken for a sign that the build has been dealt with.
    game.intercept = [this](Session&, const Request& request) {
        if (request.cmd == keepAlive)
            game.sendAhead(frameOf(keepAlive, {}));
        return request.cmd == keepAlive;
    };
    // The spot is measured once, so later taps hit whatever has come to lie there after the list
    // has closed.
    const Point build = view("kind3").q("_N_btn_choose")->getBounds(&stage).center();
    for (int taps = 0; taps < 4; ++taps) {
        tap(build);
        pass(500);
    }
    EXPECT_EQ(timesSent(5022), 1);
}

TEST_F(InTheVillage, AHigherVipLevelBringsItsTeamAtOnce) {
    enterVillage(Realm::level18);
    EXPECT_EQ(model().freeTeams(), 2);
    // This runs on the server's side; the new team must show without the village being opened
    // again.
    OnRecharged::run(game.session(), 1000); // VIP 3
    game.settle();
    EXPECT_EQ(model().freeTeams(), 3);
    EXPECT_EQ(model()._nextLv, 6);
}

TEST_F(InTheVillage, AnUpgradedHallOpensItsDungeons) {
    enterVillage();
    choose("plot5");
    tap("_N_btn_break");
    EXPECT_THAT(takeTip(), HasSubstr("市政厅不能被拆除"));
    takeCommands();
    choose("_N_btn_yes");
    // The first "yes" orders the upgrade. While that runs the same button offers to finish it for
    // diamonds, so cancelling the question must send nothing.
    EXPECT_EQ(takeCommands(), Commands{5023});
    choose("_N_btn_yes");
    choose("cancelBtn");
    EXPECT_EQ(takeCommands(), Commands{});

    const int diamonds = purse().diamond;
    choose("_N_btn_yes");
    choose("okBtn");
    EXPECT_EQ(purse().diamond, diamonds - 9);
    expectText("_N_label_lvold", "Lv.6");
    EXPECT_EQ(model().getDunInfo().size(), 12u);

    // A building's number is 100 times its type plus its level, and the hall's type is 0, so 20 is
    // the hall at level 20. That is its highest, so no order may follow and no dungeon is left to
    // announce.
    push(5020, SCMD5020{{{1, 20, 5, 1, 0, 0, 0}}});
    expectText("_N_label_time", "该建筑已达到最高等级");
    takeCommands();
    choose("_N_btn_yes");
    EXPECT_EQ(takeCommands(), Commands{});
    EXPECT_TRUE(model().getNextOpenDunArr().empty());
}

TEST_F(InTheVillage, ADemolitionIsToldOnlyWhenItIsDone) {
    enterVillage();
    choose("plot3");
    game.setSilent(true);
    choose("_N_btn_break");
    choose("OK");
    // The order carries the building's id, 4, and not its plot. The window closes at once, but the
    // success is told only after the server's answer.
    EXPECT_EQ(expectSent(5024).as<Int32>().value, 4);
    EXPECT_EQ(takeTip(), "");
    EXPECT_FALSE(isShown("_N_btn_break"));
    game.setSilent(false);
    // The first order got no answer, so it is given again; this time 495 wood join the 50000.
    controller().destory(4);
    settle();
    EXPECT_THAT(takeTip(), HasSubstr("拆除成功!获得495木头"));
    EXPECT_EQ(textOf("_N_wood"), "50495");

    choose("plot10");
    // The building vanishes while its window is open, without the player's order. The window must
    // go, but no success may be told.
    push(5021, SCMD5021{{{2}}});
    settle();
    EXPECT_FALSE(isShown("_N_btn_break"));
    EXPECT_EQ(takeTip(), "");
}

TEST_F(InTheVillage, WhatWasPulledDownWhileTheLinkWasLostIsGone) {
    enterVillage();
    game.setDelay(20'000); // longer than the client waits for any data
    // The server carries out the order, but its answer comes too late for the client, which gives
    // up the link. Only a full town after the new connection can show that plot 3 is empty.
    controller().destory(4);
    game.settle();
    game.setDelay(0);
    await("the town as it is now", [&] { return textIn("plot3", "_name").empty(); });
    EXPECT_EQ(textIn("plot10", "_name"), "Barracks Lv.5");
    // Outside that first full answer a 5020 adds to the town, so buildings it doesn't name must
    // stay.
    push(5020, SCMD5020{{{9, 201, 12, 1, 0, 0, 0}}}); // a change alone
    EXPECT_EQ(textIn("plot10", "_name"), "Barracks Lv.5");
}

TEST_F(InTheVillage, ARunThatEndsIsSettledOnceAndClaimed) {
    enterVillage();
    choose("_N_dun");
    // Hero -7 and dungeon 99 are in no table. The crew therefore fills two places and not three,
    // and the run that can't be shown is passed over.
    push(5000, SCMD5000{{{.a_id = 3, .d_process = 50, .e_roles = {{101}, {-7}, {105}}}, {.a_id = 99}}});
    EXPECT_EQ(textIn("dungeon3", "_N_label_time"), "探索暂停,请派出英灵");
    EXPECT_EQ(view("dungeon3").q("_mer2")->x(), 255);
    EXPECT_FALSE(view("dungeon3").q("_mer3")->visible());
    EXPECT_FALSE(view("dungeon3").q("_N_bitmap_mon0")->visible());
    EXPECT_TRUE(view("dungeon3").q("_N_bitmap_mon1")->visible());

    model()._curDun = 1;
    controller().add_miner(108);
    settle();
    EXPECT_EQ(view("dungeon1").getClassChildren<EffectMovie>().size(), 1u);
    takeCommands();
    // Silence holds the settlement back, so the text between the end and the award can be seen.
    game.setSilent(true);
    moveClock(model().getDunInfoById(1)->c_end_time - worldClock::now());
    await("the end", [&] { return textIn("dungeon1", "_N_label_time") == "探索完成,结算中.."; });
    game.setSilent(false);
    push(5004, SCMD5004{8});
    frames(65);
    EXPECT_EQ(textOf("_N_label_newnum2"), "2");
    EXPECT_EQ(textIn("dungeon1", "_N_label_time"), "点击领取奖励");
    // Just one 5000 goes out for the ended run, and it names dungeon 1.
    EXPECT_EQ(game.last(5000).as<Int16>().value, 1);
    EXPECT_EQ(takeCommands(), Commands{5000});

    choose("dungeon1");
    EXPECT_EQ(expectSent(5003).as<Int16>().value, 1);
    EXPECT_EQ(rowsNamed("result"), std::vector<std::string>{"result1"});
    choose("_close");
    choose("_N_btn_award");
    // A dungeon's number claims that run alone, while 0 claims what else is waiting. Closing the
    // first result has emptied the list, so result2 stands by itself.
    EXPECT_EQ(expectSent(5003).as<Int16>().value, 0);
    EXPECT_EQ(rowsNamed("result"), std::vector<std::string>{"result2"});
}

TEST_F(InTheVillage, ACrewHasItsLimits) {
    enterVillage();
    choose("_N_dun");
    choose("dungeon1");
    const std::vector<std::string> heroes = rowsNamed("explorer");
    game.setSilent(true);
    takeCommands();
    // Five heroes fill the crew, so a sixth is turned away. With no end time the run is paused.
    push(5000, SCMD5000{{{.a_id = 1, .e_roles = {{101}, {102}, {103}, {104}, {109}}}}});
    tap(heroes[0]);
    EXPECT_THAT(takeTip(), HasSubstr(LanguageConfig::Get(1726)));
    tap("_N_btn_speed");
    EXPECT_EQ(takeTip(), "") << "a paused run can't be finished";
    EXPECT_EQ(takeCommands(), Commands{});

    push(5000, SCMD5000{{{.a_id = 1}}});
    // A limit of 3 leaves room for one hero here: the first tap is accepted, and the second one
    // meets the limit and sends nothing.
    push(5004, SCMD5004{3});
    tap(heroes[1]);
    EXPECT_TRUE(view(heroes[1]).q("_gou")->visible());
    tap(heroes[0]);
    EXPECT_THAT(takeTip(), HasSubstr(LanguageConfig::Get(1722)));
    EXPECT_EQ(rowsNamed("explorer")[1], heroes[1]) << "it keeps its place";
    tap(heroes[1]);
    EXPECT_EQ(takeCommands(), (Commands{5001, 5002}));

    game.setSilent(false);
    push(5004, SCMD5004{3});
    // The arrows go round: up from 1 leads to 10, and down from 10 leads back to 1.
    for (const auto& [button, dungeon] : {std::pair{"_N_btn_up", 10}, {"_N_btn_down", 1}, {"_N_btn_down", 2}}) {
        choose(button);
        EXPECT_EQ(model()._curDun, dungeon);
    }
    expectText("_N_btn_speed", "领取奖励");
    EXPECT_TRUE(view(rowsNamed("explorer").front()).q("_gou")->visible());
}

TEST_F(InTheVillage, AQuestionAboutOneRunFinishesNoDearerOne) {
    enterVillage();
    choose("_N_dun");
    choose("dungeon1");
    game.setSilent(true);
    const auto runFor = [this](int seconds) {
        push(5000, SCMD5000{{{.a_id = 1,
                              .b_start_time = worldClock::now() - 60,
                              .c_end_time = worldClock::now() + seconds,
                              .e_roles = {{101}}}}});
    };
    // The question is put for a run with 50 seconds left, and then the run changes beneath it.
    // With 3600 seconds left the consent no longer covers the price and nothing is sent; with 30
    // left it does.
    for (const auto& [next, orders] : {std::pair{3600, Commands{}}, {30, Commands{5005}}}) {
        runFor(50);
        choose("_N_btn_speed");
        runFor(next);
        takeCommands();
        choose("okBtn");
        EXPECT_EQ(takeCommands(), orders) << next;
    }
}

TEST_F(InTheVillage, ResultsGatherUntilTheyAreClosedOrTheSessionEnds) {
    login();
    const auto wood = [](int dungeon, int amount) { return SCMD5006{{{dungeon, 1, {{14, 0, amount}}}}}; };
    game.session().send(5006, wood(7, 30)); // both before the layout is there
    game.session().send(5006, wood(2, 5));
    settle();
    // The second result for dungeon 7 joins the first: 30 + 15 wood over two turns. The earlier
    // two had to wait for the layout without being lost.
    push(5006, wood(7, 15));
    EXPECT_EQ(rowsNamed("result"), (std::vector<std::string>{"result2", "result7"}));
    EXPECT_EQ(textIn("result7", "_award_num"), "x45");
    EXPECT_EQ(textIn("result7", "_turn"), "探索2次");

    // Dismissing the windows must empty the sums too, or the next result would read x46.
    overlays::dismissAll();
    push(5006, wood(7, 1));
    settle();
    EXPECT_EQ(rowsNamed("result"), std::vector<std::string>{"result7"});
    EXPECT_EQ(textIn("result7", "_award_num"), "x1");
}

TEST_F(InTheVillage, AToolAsksBeforeItReplacesABoostOrCostsDiamonds) {
    enterVillage();
    choose("_N_house");
    EXPECT_EQ(textIn("tool7528", "_N_label_time"), "24h");
    choose("tool7524");
    tap("_N_bottom1");
    // With the tick set and none left in the bag, using the tool means buying it, so a question
    // comes first.
    bag::take(game.session(), 7524, 2);
    frames(2);
    tap("_N_btn_use");
    const int diamonds = purse().diamond;
    choose("okBtn");
    EXPECT_EQ(expectSent(5031).as<CCMD5031>().b_auto.value, 1);
    EXPECT_EQ(purse().diamond, diamonds - 15);
    EXPECT_EQ(textIn("toolPage", "_N_label_name"), "地下城木材增产100%");

    choose("tool7530");
    // This tool can't be bought on the way, so its tick is hidden; the one set for the earlier
    // tool must not be sent along.
    EXPECT_FALSE(isShown("_N_bottom1"));
    tap("_N_btn_use");
    ASSERT_EQ(Alert::openAlerts().size(), 1u);
    EXPECT_EQ(Alert::openAlerts()[0]->text(), "使用木材增产500%后，木材增产100%将失效");
    choose("OK");
    EXPECT_EQ(expectSent(5031).as<CCMD5031>().b_auto.value, 0) << "the hidden tick";
    expectText("_N_label_num", "当前拥有: 1");

    // Two hours later the boost is over, and its name must leave the page without any tap.
    moveClock(2 * 3600);
    frames(31);
    EXPECT_EQ(textIn("toolPage", "_N_label_name"), "");
}

TEST_F(InTheVillage, AQuickSecondUseBuysNoToolUnasked) {
    enterVillage();
    choose("_N_house");
    choose("tool7524");
    tap("_N_bottom1");
    bag::take(game.session(), 7524, 1);
    frames(2);
    expectText("_N_label_num", "当前拥有: 1");
    game.setSilent(true);
    // The bag still shows 1 because the answer is held back. A second order would find it empty
    // and, with the tick set, pay in diamonds without a question, so it must wait.
    tap("_N_btn_use");
    EXPECT_EQ(expectSent(5031).as<CCMD5031>().b_auto.value, 1);
    tap("_N_btn_use");
    EXPECT_THAT(game.commands(), testing::Not(testing::Contains(5031)));
}

TEST_F(InTheVillage, TimersMoveInEveryWindowAndEndOnPagesOutOfView) {
    enterVillage();
    // An upgrade, a boost and a run go on at once, so each window visited below has a timer of its
    // own.
    controller().lvup(1);
    controller().useTool(7524, false);
    model()._curDun = 1;
    controller().add_miner(108);
    settle();
    const auto expectMoving = [&](const std::function<std::string()>& time) {
        // Two seconds are checked, since a single change might come from the page being filled
        // when it opens.
        for (int second = 0; second < 2; ++second) {
            const std::string before = time();
            moveClock(1);
            frames(31);
            EXPECT_NE(time(), before);
        }
    };
    expectMoving([&] { return textIn("plot5", "_des"); });
    choose("plot5");
    // Several pages have a label of this name, so the one beside the window's own button is looked
    // up.
    expectMoving([&] { return BaseView().t("_N_label_time", share(shown("_N_btn_yes")->parent()))->text(); });
    choose("_N_btn_no");
    choose("_N_dun");
    expectMoving([&] { return textIn("dungeon1", "_N_label_time"); });
    choose("dungeon1");
    expectMoving([&] { return textOf("_N_time"); });
    choose("_N_btn_close");
    choose("_N_house");
    expectMoving([&] { return textIn("toolPage", "_N_label_effect"); });

    // The house page is in view here, yet the upgrade and the run on the other pages must end as
    // well.
    moveClock(3600);
    frames(35);
    EXPECT_EQ(model().getMainLv(), 6);
    EXPECT_EQ(textOf("_N_label_newnum2"), "2");
}

TEST_F(InTheVillage, WhatShowsNoTimerIsNotFilledAgain) {
    enterVillage();
    const auto expectLeftAlone = [&](Control<TextField> label) {
        // Any refill would overwrite the dash, and 65 frames leave room for more than one of the
        // once-a-second updates.
        label->setText("-");
        frames(65);
        EXPECT_EQ(label->text(), "-") << label->name;
    };
    const auto hall = view("plot5").t("_name");
    expectLeftAlone(hall);
    choose("plot5");
    expectLeftAlone(BaseView().t("_N_label_lvold", share(&stage)));
    choose("_N_btn_yes"); // its timer shows on none of the other pages
    choose("_N_btn_no");
    choose("_N_house");
    expectLeftAlone(view("toolPage").t("_N_label_num"));
    // By now the hall is being upgraded, but its page is out of view and its name shows no time.
    expectLeftAlone(hall);
    choose("_N_dun");
    expectLeftAlone(view("dungeon1").t("_N_label_name"));
    choose("dungeon1");
    expectLeftAlone(BaseView().t("_N_time", share(&stage)));
}

TEST_F(InTheVillage, StaysOnItsPageBeneathTheCrewChoice) {
    enterVillage();
    choose("_N_dun");
    choose("dungeon1");
    EXPECT_TRUE(PopManager::getInstance().getPopUpContainer(PopKey::VILLAGE_MAIN));
    tap(rowsNamed("explorer").front());
    choose("_N_btn_close");
    // Going back from the crew must lead to the dungeons and not to the town, with the new hero
    // already drawn in the row.
    EXPECT_EQ(view("dungeonPage").localToGlobal({}).x, 0);
    EXPECT_TRUE(view("dungeon1").q("_mer1")->visible());
}

TEST_F(InTheVillage, ALogoutInTheMiddleLeavesNothingToTheNextRole) {
    enterVillage();
    controller().useTool(7524, false);
    choose("_N_dun");
    choose("dungeon2");
    choose("_close");
    choose("dungeon2");
    // The boost, the chosen dungeon and this open question are what the logout has to clear away.
    choose("_N_btn_speed");
    ASSERT_TRUE(isShown("okBtn"));
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    frames(30);
    login(Realm::level18);
    // Read before the village is opened, so the zeros must come from the logout and not from the
    // new role's answers.
    EXPECT_EQ((std::tuple<int, int, int>(model()._curCanBuild, model()._miner_num, model()._tool_add_time)),
              std::tuple(0, 0, 0));
    toggleVillage();
    waitFor("plot12");
    EXPECT_FALSE(isShown("okBtn") || isShown("_N_btn_speed") || isShown("activeCombo0"));
    expectText("_N_label_buildnum", "1/5");
    choose("_N_house");
    EXPECT_TRUE(view("tool7521").q("_N_canvas_choose")->visible());
    choose("_N_dun");
    EXPECT_EQ(textIn("dungeon2", "_N_label_time"), "探索暂停,请派出英灵");
    EXPECT_EQ(textIn("dungeon3", "_N_label_open_des"), "市政厅2级开启该地下城");
}

TEST_F(InTheVillage, ACollectorPaysAnEndedRunAndStartsTheNext) {
    enterVillage();
    // With this tool in use the result appears with no tap on the dungeon: 10 wood are paid out,
    // and the new end lies ahead of the clock.
    controller().useTool(7521, false);
    model()._curDun = 1;
    controller().add_miner(108);
    settle();
    moveClock(3600);
    waitFor("result1");
    EXPECT_EQ(textOf("_N_wood"), "50010");
    EXPECT_GT(model().getDunInfoById(1)->c_end_time, worldClock::now());
}

// The hostile server of tests/client sends these too, but with the village closed.
TEST_F(InTheVillage, ItsWindowsBearTheWorstNumbers) {
    enterVillage();
    constexpr int most = std::numeric_limits<int>::max(), least = std::numeric_limits<int>::min();
    // Each round swaps the extremes between the fields, so a start may lie after its end and a
    // difference may leave the range of an int. The crew is also longer than five and repeats one
    // hero.
    const auto assail = [&] {
        for (const auto& [one, other] : {std::pair{most, least}, {least, most}, {-1, -1}}) {
            push(5020,
                 SCMD5020{
                     {{1, 5, 5, 1, 1, one, other}, {one, 201, -128, other, 0, one, other}, {7, -1, 1, 1, 0, 0, 0}}});
            push(5000, SCMD5000{{{1, one, other, one, List<SCMD5000Role>(9, {101}), 0}, {3, 0, 0, other, {}, one}}});
            push(5027, SCMD5027{-32768, 32767, other});
            push(5028, SCMD5028{-32768, one, other});
            push(5030, SCMD5030{one, other, other});
        }
    };
    game.setSilent(true);
    choose("plot5");
    assail();
    choose("_N_btn_no");
    choose("_N_dun");
    choose("dungeon4");
    choose("_N_btn_down");
    assail();
    // Its number, -1, has no row in the table, so the building must not enter the model.
    EXPECT_EQ(model().getBuilding(7), nullptr);
    choose("_N_btn_close");
    choose("_N_return");
    EXPECT_FALSE(isShown("townPage"));
}

TEST_F(InTheVillage, AWindowThatStillLoadsGoesWithTheVillage) {
    enterVillage();
    tap(middleOf(1));
    // The tap has only begun to load the list of buildings. It must not open after the village has
    // closed.
    toggleVillage();
    pass(2000);
    EXPECT_FALSE(isShown("lv0_list"));
    EXPECT_EQ(PopManager::getInstance().openWindows().size(), 1u);
}

} // namespace
