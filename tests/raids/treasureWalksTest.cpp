/*
 * Walks through the treasure cave and the shared treasure hunt against the practice server. The
 * cave tests mostly silence the server and then push floors and states by hand, so that what is
 * shown follows from these messages alone. The hunt tests open a real hunt and then alter its last
 * known state or delay the server's answers. Between them they check which command a tap sends,
 * which question comes before it, and that neither late answers nor a change of role leave the
 * wrong thing on show.
 */
#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MinorController.h"
#include "core/display/EffectMovie.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "engine/text/TextInput.h"
#include "heroes/roster/YLCommonEvent.h"
#include "pages/ShowContentEvent.h"
#include "pages/startup/MainEssentialProxy.h"
#include "practice/rules/economy.h"
#include "raids/cave/cellRules.h"
#include "raids/hunt/MysCtrl.h"
#include "raids/hunt/MysMgr.h"
#include "support/RaidWalk.h"
#include "ui/mvc/ForRole.h"

namespace {

class Cave : public RaidWalk<> {
protected:
    static constexpr int door = 1, monster = 2, box = 4, passage = 5, key = 6, emptyBox = 8, sword = 9, lockedBox = 55;
    static constexpr int boxTool = 10, monsterTool = 12, keyTool = 13;

    // The server stays silent from then on.
    void enterWith(const std::vector<SCMD5201Info>& cells) {
        // The cave is entered while the server still answers, and its own floor has a moment to
        // arrive. Silencing it earlier would leave nothing to enter, and the pushed floor has to
        // come last to prevail.
        enterCave();
        pass(500);
        game.setSilent(true);
        game.requests.clear();
        SCMD5201 floor;
        for (int id = 1; id <= 30; ++id)
            floor.a_list.push_back(caveCell(id, false));
        // The given cells follow the thirty closed ones, so a cell named twice ends up as the
        // later entry says.
        floor.a_list.insert(floor.a_list.end(), cells.begin(), cells.end());
        push(5201, floor);
        pass(1000);
    }

    bool shows(int id, std::string_view part) { return view(cellName(id)).q(part)->visible(); }

    std::size_t effectsAfter(const SCMD5201Info& change) {
        // The first wait lets earlier effects run out, so what is counted afterwards belongs to
        // this change alone.
        pass(1000);
        game.session().send(5201, SCMD5201{{change}});
        pass(100);
        return make<BaseView>()->getClassChildren<EffectMovie>(LayerMgr::TipsLayer).size();
    }

    std::pair<int, int> tapSent() {
        // Returns the cell and the floor named in the request. The 106 that follows closes the
        // request, so that the next tap is not held up by it.
        const auto request = expectSent(5202).as<CCMD5202>();
        game.session().send(106); // which is all that tells of its end
        return {request.a_id.value, request.b_lv.value};
    }
};

// Cell 1 is open and holds a monster, which lifts the veil from its direct neighbour 2 but not
// from the diagonal 8; both count as guarded. Cell 6 is out of reach. Cell 29 lies beside the open
// cell 30 and is not guarded, because the monster there comes second, after a passage.
TEST_F(Cave, VeilsBandsAndHintsFollowTheNeighboursAndTheTools) {
    enterWith({caveCell(1, true, {monster}), caveCell(30, true, {passage, monster})});
    const struct {
        int cell;
        bool veiled, guarded;
    } cells[] = {{2, false, true}, {8, true, true}, {6, true, false}, {29, false, false}, {1, false, false}};
    for (const auto& c : cells) {
        EXPECT_EQ(shows(c.cell, "veil"), c.veiled) << c.cell;
        EXPECT_EQ(shows(c.cell, "_N_bitmap_4"), c.guarded) << c.cell;
    }

    // A hint depends on the tools carried as well as on what the cell holds: without tools it is 0
    // whatever lies there. In the second case the key brings nothing, as its tool is missing and
    // 999 is no help.
    const struct {
        std::vector<int> tools, events;
        int hint;
    } hints[] = {
        {{boxTool, keyTool}, {box, key}, 16},
        {{boxTool, 999}, {key, box}, 9},
        {{boxTool, monsterTool}, {monster, box}, 20},
        {{}, {monster, box, key}, 0},
    };
    for (const auto& c : hints) {
        CaveMgr::getInstance().setCaveInfo(caveState(c.tools));
        EXPECT_EQ(cellRules::lookOf(caveCell(3, false, c.events), 1).hint, c.hint);
    }
    EXPECT_EQ(CaveMgr::getInstance()._max_level, 200);
}

TEST_F(Cave, AFoeShowsWithoutAPlayersPictureThatIsMissingHere) {
    SCMD5201Info cell = caveCell(1, true, {monster});
    // Picture 105 exists among the assets and yields its path. For 30'000 there is none, so the
    // path must be empty and not point at a missing image.
    for (const auto& [picture, shown] : {std::pair{105, "Assets/ModelPic/Player/Head/105.png"}, {30'000, ""}}) {
        cell.c_events.front().b_arg1 = 1;
        cell.c_events.front().c_arg2 = picture;
        EXPECT_EQ(cellRules::lookOf(cell, 1).framed, shown);
    }
}

TEST_F(Cave, ATapActsAtOnceOrAsksFirst) {
    enterWith({caveCell(1, true, {sword}), caveCell(2, true, {lockedBox}), caveCell(3, false, {lockedBox})});
    push(5200, caveState({sword, keyTool}));
    // The closed cell sends its request at once, although it holds a locked box. The same box in
    // an open cell asks for the key first, and the sword is picked up through its own button.
    tap("cell3");
    EXPECT_EQ(tapSent(), std::pair(3, 1)); // the cell's own floor
    tap("cell2");
    answer("是否消耗钥匙开启神秘宝箱？", "OK");
    EXPECT_EQ(tapSent(), std::pair(2, 7)); // the state's
    tap("cell1");
    expectText("_tips_btn", "拾起");
    tap("_tips_btn");
    EXPECT_EQ(tapSent(), std::pair(1, 7));

    tap("_equip1");
    expectText("_tips_btn", "丢弃");
    // A tap elsewhere puts the tip away without dropping anything, so the later 5205 comes from
    // the second try.
    tap(Point{320, 800});
    EXPECT_FALSE(isShown("_tips_btn"));
    tap("_equip1");
    tap("_tips_btn");
    EXPECT_EQ(expectSent(5205).as<Int16>().value, sword);
    tap("_N_buff1");
    expectText("_tips_btn", "确认");
    tap("_tips_btn");
    // The second slot holds the key tool, which offers no button for dropping it.
    tap("_equip2");
    EXPECT_FALSE(isShown("_tips_btn"));
    tap("_N_bitmap_fh");
    EXPECT_EQ(sent({5202, 5203, 5205}), Commands{});
}

TEST_F(Cave, ACellPlaysTheEffectOfWhatItWas) {
    enterWith({});
    // An effect belongs to a change and not to a state: opening the box plays one, and repeating
    // the same message plays none. Emptying the box plays one again, turning the empty box into a
    // door plays none, and the door's change into a passage does.
    EXPECT_EQ(effectsAfter(caveCell(1, false, {box})), 0u);
    EXPECT_EQ(effectsAfter(caveCell(1, true, {box})), 1u);
    EXPECT_EQ(effectsAfter(caveCell(1, true, {box})), 0u);
    EXPECT_EQ(effectsAfter(caveCell(1, true, {emptyBox})), 1u);
    EXPECT_EQ(effectsAfter(caveCell(1, true, {door})), 0u);
    EXPECT_EQ(effectsAfter(caveCell(1, true, {passage})), 1u);
}

TEST_F(Cave, TellsTheLevelsOfHeroesWhoHaveJustGainedOne) {
    openAsVeteran(PopKey::UI_CAVE_ENTER);
    // The notes of gained levels must be empty at the start, or an older gain could pass for one
    // of these.
    ASSERT_FALSE(runningBattle().hasLevUp());
    SCMD5200 state = caveState({}, {0, 0});
    int level = 70;
    // Each hero's new level goes both into the state and into a notification, counting up from 70,
    // so the first stands at 71.
    for (SCMD20000Init& hero : state.b_role) {
        hero.d_lev = ++level;
        GameDispatcher::sendNotify(YLCommonEvent::MERC_LV_CHANGE, MercLevelChange{hero.a_Id, level});
    }
    push(5200, state);
    game.setSilent(true);
    tap("_N_btn_enter");
    const auto firstLevel = [this] {
        return dynamic_cast<TextField&>(*dynamic_cast<Sprite&>(*waitFor("_player1")).findByName("_N_label_level"))
            .text();
    };
    EXPECT_EQ(firstLevel(), "Lv.71");
    // This state comes without a notification. The label must follow it and not the 71 noted
    // before.
    state.b_role.front().d_lev = 72;
    push(5200, state);
    EXPECT_EQ(firstLevel(), "Lv.72") << "trained once more, while the cave was closed";
}

TEST_F(Cave, AnotherRoleNeverSeesTheFloor) {
    enterWith({caveCell(1, true, {sword})});
    tap("_N_bitmap_fh");
    beginAnotherRole();
    game.setSilent(false);
    MinorController::getInstance().requestAllCopyInfo(); // without stages the cave is shut
    pass(1000);
    game.setSilent(true);
    tap("_N_btn_enter");
    waitFor("_N_bitmap_fh");
    pass(1000);
    // The new role has been told of no floor, so the cells of the former one must not appear. A
    // single cell sent afterwards shows up without an effect, as there is nothing it could have
    // changed from.
    EXPECT_FALSE(isShown("cell1"));
    EXPECT_EQ(effectsAfter(caveCell(1, true, {passage})), 0u);
    EXPECT_TRUE(isShown("cell1"));
}

TEST_F(Cave, AFallenTeamIsOfferedItsRevival) {
    enterWith({});
    // The figures are the health lost, so 100 and 99 leave one hero standing and the finished
    // battle asks for no revival.
    push(5200, caveState({}, {100, 99}, 75));
    EXPECT_EQ(textOf("_N_label_anger"), "75/50");
    EXPECT_TRUE(isShown("_N_bitmapex_max"));
    GameDispatcher::sendNotify("CAVE_BATTLE_FINISH");
    EXPECT_EQ(sent({5207}), Commands{});
    // The end of the battle is remembered until a state shows the whole team down, and then 5207
    // goes out once. The same state again asks nothing, but a further finished battle does.
    push(5200, caveState({}, {100, 100})); // from a slow server
    EXPECT_EQ(sent({5207}), Commands{5207});
    push(5200, caveState({}, {100, 100}));
    EXPECT_EQ(sent({5207}), Commands{});
    GameDispatcher::sendNotify("CAVE_BATTLE_FINISH");
    EXPECT_EQ(sent({5207}), Commands{5207});

    // The number decides the question: a positive one is the price in diamonds, -1 means no
    // purchase is left, and 0 uses the heart. Agreeing to the last sends 5208.
    push(5207, SCMD5207{250});
    answer("是否花费250钻石购买一个红心复活所有英灵？", "CANCEL");
    push(5207, SCMD5207{-1});
    closeTip("复活购买次数已用完");
    push(5207, SCMD5207{0});
    answer("是否消耗一个红心满血复活所有英灵？", "OK");
    EXPECT_EQ(sent({5208}), Commands{5208});
}

// The first field picks the colour, red, white or yellow, while the tip already on show is taken
// over. Half a second after the third message it is gone, so later messages do not extend its
// time.
TEST_F(Cave, ATipThatFollowsAnotherGoesWithTheFirstOnesTime) {
    enterWith({});
    const auto color = [this] { return dynamic_cast<TextField&>(*waitFor("_T_label_info")).color(); };
    push(5206, SCMD5206{1, "Too far"});
    EXPECT_EQ(color(), 0xFF0000u);
    push(5206, SCMD5206{2, "Plain"});
    EXPECT_EQ(color(), 0xFFFFFFu);
    push(5206, SCMD5206{3, "Gold +5"});
    EXPECT_EQ(color(), 0xFFFF00u);
    pass(500);
    EXPECT_FALSE(isShown("_T_label_info"));
}

TEST_F(Cave, ShowsTheGoldThatIsToldAfterTheCell) {
    enterWith({});
    // Adds just the difference, so the purse holds exactly 700 whatever it held before.
    purse::add(game.session(), Currency::gold, 700 - purse::amount(game.session(), Currency::gold));
    pass(300);
    EXPECT_EQ(textOf("_N_label_value_jb"), "700");
}

TEST_F(Cave, TheEntryHasItsGate) {
    login();
    open(PopKey::UI_CAVE_ENTER);
    for (const char* button : {"_N_btn_enter", "_N_btn_refresh"}) {
        tap(button);
        closeTip("Reach level 35" + words(1155));
    }
    EXPECT_EQ(sent({5203, 5204}), Commands{});
}

TEST_F(Cave, ThereIsOneResetADay) {
    openAsVeteran(PopKey::UI_CAVE_ENTER);
    tap("_N_btn_refresh");
    // One reset uses up the day's allowance, so the count left falls to 0.
    answer("确定重置到第一层？", "OK");
    expectText("_N_lbl_refresh_time", "剩余重置次数:0");
    EXPECT_EQ(textOf("_N_lbl_cs2"), "9");
}

TEST_F(Cave, AQuestionThatOutlastsTheResetBeforeUsesUpNoOther) {
    openAsVeteran(PopKey::UI_CAVE_ENTER);
    game.setDelay(1000);
    tap("_N_btn_refresh");
    answer("确定重置到第一层？", "OK");
    // The second question is opened while the answer to the first reset is still a second away. By
    // the time it is confirmed no reset is left, so the OK must send nothing and 5204 stays at
    // one.
    tap("_N_btn_refresh");
    pass(2000);
    answer("确定重置到第一层？", "OK");
    pass(2000);
    EXPECT_EQ(timesSent(5204), 1);
}

class Hunt : public RaidWalk<> {
protected:
    static MysMgr& hunts() { return MysMgr::getInstance(); }

    void change(const std::function<void(SCMD5400&)>& how) {
        // Works on a copy of the last state and pushes it whole, so fields that are not touched
        // keep their values. A hunt must already be known, or there is nothing to copy.
        SCMD5400 hunt = *hunts()._scmd;
        how(hunt);
        push(5400, hunt);
    }

    // Sends the invitation and returns the ids in the order the request lists them, which is the
    // order the caller compares.
    std::vector<int> invited() {
        tap("_N_btn_fs");
        std::vector<int> ids;
        const auto call = expectSent(5404).as<CCMD5404>();
        for (const CCMD5404Member& member : call.b_member)
            ids.push_back(member.a_id);
        pass(600);
        return ids;
    }

    void openInvitation() {
        tap("_N_bitmap_player6");
        pass(600);
    }
};

TEST_F(Hunt, NoMapNoHunt) {
    login();
    open(PopKey::MYS_ENTER);
    tap("_btn_4");
    closeTip("宝藏图数量不足");
}

TEST_F(Hunt, TheRoomShowsItsPlacesAndHowTheHuntEnds) {
    openAsVeteran(PopKey::MYS_ENTER);
    EXPECT_EQ(textOf("_lbl_num2"), "剩余:3");
    beginHunt();
    // After the start the player is alone in a room for six: the sixth place is there and a
    // seventh is not.
    EXPECT_EQ(game.last(5401).as<Int8>().value, 2);
    EXPECT_EQ(textOf("_L_label_cyrs"), "参与人数:1/6");
    EXPECT_TRUE(isShown("_N_bitmap_player6"));
    EXPECT_FALSE(isShown("_N_bitmap_player7"));
    tap("_btn_cleanup");
    closeTip("不需要清除cd");

    change([](SCMD5400& hunt) {
        hunt.i_memeber[0].c_lv = 200;
        // The hunt and the rest both end in three seconds. Once they are over the guardian is
        // shown as escaped, and the maximum health of 0 must not upset the page meanwhile.
        hunt.g_cd_time = hunt.f_end_time = worldClock::now() + 3;
        hunt.d_max_hp = 0;
    });
    EXPECT_EQ(make<BaseView>()->t("_N_lbl_lv", shown("_N_bitmap_player1"))->text(), "Lv.200");
    expectText("_L_label_timer1", "已逃走");
    expectText("_L_label_fight_time", "0秒");
    pass(10);
    EXPECT_FALSE(hunts().isInProgress());

    change([](SCMD5400& hunt) {
        // Health 0 outweighs the time that has run out, so the guardian now reads as slain and not
        // as escaped. The new rest of thirty seconds gives the clearing button something to ask
        // about.
        hunt.c_hp = 0;
        hunt.g_cd_time = worldClock::now() + 30;
    });
    EXPECT_EQ(textOf("_L_label_timer1"), "已击杀");
    tap("_btn_cleanup");
    tap("okBtn");
    expectSent(5405);
}

TEST_F(Hunt, MembersWhoComeLateStillFillTheInvitation) {
    openAsVeteran(PopKey::MYS_ENTER);
    game.setDelay(2000);
    beginHunt();
    openInvitation();
    // The invitation opens before the guild's members have arrived, and has to fill itself when
    // they do.
    ASSERT_FALSE(isShown("member2"));
    waitFor("member2");
}

TEST_F(Hunt, TheChoiceOfMembersLastsUntilAnotherRoleComes) {
    openAsVeteran(PopKey::MYS_ENTER);
    beginHunt();
    const auto members = guild().members()->d_rankList;
    openInvitation();
    // This tap must not count, since the rows still lie under the shade. After that member4 is
    // tapped twice and so dropped again, which leaves member3 and then member2, in the order of
    // tapping. Row n shows the entry at index n - 1, hence members[2] and members[1].
    tap("member2"); // under the shade
    tap("_N_label_special");
    for (const char* row : {"member3", "member4", "member2", "member4"})
        tap(row);
    const std::vector<int> chosen{members[2].b_accountId, members[1].b_accountId};
    EXPECT_EQ(invited(), chosen);

    openInvitation();
    // Inviting the whole guild sends an empty list of members, whatever was chosen singly before.
    tap("_N_label_gh");
    dynamic_cast<TextInput&>(*shown("words")).setText("Help!");
    EXPECT_EQ(invited(), std::vector<int>());
    beginAnotherRole();
    // The choice and the typed words belong to the former role. The next one starts with nobody
    // chosen and the usual text.
    EXPECT_TRUE(hunts()._sendArr.empty());
    MainEssentialProxy::getInstance().requestEssentialData();
    open(PopKey::MYS_ENTER);
    openInvitation();
    EXPECT_EQ(textOf("words"), "邀请参加：神秘宝藏");
}

TEST_F(Hunt, JoiningOpensTheRoomWhereOnlyTheDiscovererInvites) {
    login(Realm::veteran);
    MysCtrl::getInstance().join(maelis);
    expectText("_L_label_faxianzhe", "发现者:Maelis");
    // Joining succeeds without a tip. The places can be tapped, but a guest gets only the notice
    // that inviting is for the discoverer.
    EXPECT_EQ(TipsManager::current(), nullptr);
    tap("_N_bitmap_player5");
    closeTip("只有发现者才能邀请朋友哦");
}

TEST_F(Hunt, JoiningOpensTheRoomInWhateverOrderTheServerTells) {
    login(Realm::veteran);
    Millis stateDelay = 0;
    // Takes over 5403 alone and lets other requests through by returning false. The refusal of
    // 5404 goes first and the hunt's state follows after stateDelay, which is captured by
    // reference so that each round can set its own.
    game.intercept = [&](Session& session, const Request& request) {
        if (request.cmd != 5403)
            return false;
        session.refuse(5404);
        session.later(stateDelay, {nullptr, [&session] {
                                       session.send(5400, SCMD5400{.b_monster_group_id = 1,
                                                                   .c_hp = 5,
                                                                   .d_max_hp = 9,
                                                                   .e_own_name = "Maelis",
                                                                   .f_end_time = worldClock::now() + 600});
                                   }});
        return true;
    };
    for (const Millis delay : {0, 20, 1000}) {
        stateDelay = delay;
        // Forgets the hunt of the round before, so the room can open only through the state that
        // this round delivers.
        hunts()._scmd = std::nullopt;
        open(PopKey::UI_MAIN_PAGE);
        MysCtrl::getInstance().join(maelis);
        awaitPage(PopKey::MYS);
    }
}

TEST_F(Hunt, WhoIsLateForTheGuardianIsLedToTheNextMap) {
    openAsVeteran(PopKey::MYS_ENTER);
    beginHunt();
    // The guardian is already slain when 5404 is refused, so staying in the room would lead
    // nowhere and the player is taken to the map page.
    change([](SCMD5400& hunt) { hunt.c_hp = 0; });
    game.session().refuse(5404);
    awaitPage(PopKey::MYS_ENTER);
}

TEST_F(Hunt, JoiningLateLeavesThePlayerWhereHeHasGoneSince) {
    login(Realm::veteran);
    game.setDelay(1500);
    MysCtrl::getInstance().join(maelis);
    ShowContentEvent::send(ContentType::TYPE_MAIL);
    // Longer than the 1.5 seconds of delay, so the answers to joining have come by then and must
    // not pull the player out of his mail.
    pass(4000);
    awaitPage(PopKey::MAIL);
}

} // namespace
