/*
 * Walks a simulated game through the story bubbles and the guide pages and checks what stands on
 * the stage. Story counts the STEP_COMPLETE events that end a story, so its tests can tell a story
 * that has run out from one that was merely taken down. Guide reaches its pages by taps or by the
 * events the game sends, and reads the handbook's managers beside them. Tables and layouts are
 * swapped or removed before the login or the story that is to read them. A few tests call
 * storyRules and adviceRules directly and need no fixture state.
 */
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepEventInfo.h"
#include "core/config/AccountInfo.h"
#include "guide/handbook/RaidersItem.h"
#include "guide/handbook/RaidersMgr.h"
#include "guide/handbook/adviceRules.h"
#include "guide/story/storyRules.h"
#include "items/bag/ItemCfg.h"
#include "items/materials/YLCailiaoMgr.h"
#include "net/CustomSocket.h"
#include "pages/ContentPopDic.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/runs.h"
#include "practice/stageTables.h"
#include "support/GuideWalk.h"
#include "support/storedTables.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class Story : public GuideWalk<> {
protected:
    Story() {
        // The owner and the counter are members, so the callback can go on counting for as long as
        // the fixture lives.
        MinorDispatcher::getInstance().addEventListener(StepEvent::STEP_COMPLETE, {&listener, [this] { ++completed; }});
    }

    // The bubble has to be on the stage already, because its position is read straight from what
    // shown() returns.
    Point placeOf(int line) const {
        const Ref<DisplayObject> bubble = shown("bubble" + std::to_string(line));
        return {bubble->x(), bubble->y()};
    }

    Owner listener;
    int completed = 0;
};

// The text is split at its hashes first and the name put in afterwards. That is why a name with a
// hash and a colour stays plain text, and why the pvq inside the name is not replaced again. The
// closing hash leaves an empty last segment.
TEST(StoryRules, TheNameIsPutInOnceAndIsNoMarkup) {
    EXPECT_THAT(storyRules::withPlayerName("pvqpvq, #pvq#0xff0000#", "pvq#0x1").segments,
                ElementsAre(TextSegment{"pvq#0x1pvq#0x1, "}, TextSegment{"pvq#0x1", 0xFF0000}, TextSegment{}));
}

TEST_F(Story, BubblesSlideRiseAndShakeAndTapsWaitForThem) {
    login();
    tellStory(1);
    waitFor("bubble1");
    pass(500);
    EXPECT_THAT(wordsOf("storyLine"), testing::StartsWith("Look, Rowan!"));
    nextLine();
    EXPECT_EQ(wordsOf("speaker"), "Rowan");

    tellStory(1); // anew
    // Each place is checked before its frame passes, so -306 is where the bubble stands at the
    // very start. The steps then are 146, 104, 34 and 4, while y stays at 470.
    for (const double x : {-306, -160, -56, -22, -18}) {
        EXPECT_EQ(placeOf(1), (Point{x, 470}));
        frames(1);
    }
    EXPECT_FALSE(isShown("bubble2"));
    tap(blankPlace);
    nextLine(); // while the first rises
    // The second speaker's bubble rests at 82 and the first one's at -18, both at height 470 when
    // they are new.
    EXPECT_EQ(placeOf(2), (Point{82, 470}));

    tap(blankPlace);
    // Only a height other than 470 proves that the shake is under way; without this wait the next
    // check could pass on a bubble that never shook.
    await("the shake", [&] { return isShown("bubble3") && placeOf(3).y != 470; });
    nextLine();
    EXPECT_EQ(placeOf(3), (Point{-18, 470}));
    // Two later lines have lifted the first bubble by 240, from 470 to 230, and the second has
    // faded to 150/270, about 0.56.
    EXPECT_EQ(placeOf(1).y, 230);
    EXPECT_DOUBLE_EQ(shown("bubble2")->alpha(), 150.0 / 270);

    nextLine();
    EXPECT_FALSE(isShown("bubble1"));
    nextLine();
    // The last line still has to be read: the event comes with the tap after it, not with its
    // appearance.
    EXPECT_EQ(completed, 0);
    nextLine();
    EXPECT_EQ(completed, 1);
    EXPECT_FALSE(isShown("_N_lable_jx"));
}

TEST_F(Story, OddStoriesAndALogout) {
    reachStartPanel();
    // The second row has no type and a cfg without a portrait, and there is no row 3 at all. The
    // checks below use these gaps.
    putXmlTable("story_src.xml",
                R"(<item id="1" type="1" cfg="102" name="pvq"/><item id="2" cfg="777" name="Nobody"/>)");
    login();
    // A story that does not exist must still report its end, or whoever waits for STEP_COMPLETE
    // would wait forever.
    tellStory(999);
    await("the end", [&] { return completed == 1; });
    EXPECT_FALSE(isShown("_N_lable_jx"));

    tellStory(1);
    EXPECT_EQ(wordsOf("speaker"), "Nobody");
    EXPECT_FALSE(isShown("_N_Canvas_image_1"));
    tellStory(3);
    // A speaker without a row is shown by the bare id.
    EXPECT_EQ(wordsOf("speaker"), "3");
    EXPECT_THAT(wordsOf("storyLine"), testing::EndsWith("speaker 11"));

    const StorySrc& player = *StoryMgr::getInstance().getSrc(1);
    EXPECT_THAT(storyRules::portraitOf(player)->path, testing::EndsWith("/1651.png"));
    // A row of type 1 takes its portrait from the account's creat_cfg; at 0 it falls back to the
    // row's own cfg, here 102.
    AccountInfo::creat_cfg = 0;
    EXPECT_THAT(storyRules::portraitOf(player)->path, testing::EndsWith("/102.png"));

    logOut();
    EXPECT_FALSE(isShown("_N_lable_jx"));
    // Still the one from story 999: neither replacing story 1 by story 3 nor the logout counts as
    // an end.
    EXPECT_EQ(completed, 1);
}

TEST_F(Story, WithoutItsLayoutsTheRunGoesOn) {
    // Without the layout no bubble can be built, so the story has to end by itself to let the run
    // continue.
    uninstall("Assets/Ui/story/storyR.ui");
    expectFault("story/");
    login();
    tellStory(1);
    await("the end", [&] { return completed == 1; });
}

TEST_F(Story, ATableThatFailedIsReadForTheNextStory) {
    uninstall("Assets/Config/BIN/LoadJIT/story_chat.cfg");
    expectFault("story_chat.cfg");
    login();
    tellStory(1);
    // The first attempt must be over before the table is put back, otherwise it might be the one
    // that reads it.
    await("the end", [&] { return completed == 1; });

    putBinaryTable("story_chat.cfg", R"([{"id": 1, "src_id": 1, "content": "At last!"}])");
    tellStory(1);
    await("the line", [&] { return isShown("storyLine"); });
    EXPECT_EQ(wordsOf("storyLine"), "At last!");
}

TEST_F(Story, ThePracticeWorldTellsEachUntilItsStageIsCleared) {
    game.world.startWith("tellsStories", true);
    login(Realm::veteran);
    // Asks the practice world for a run of the stage as the client would, then returns the types
    // of its script's events in their order.
    const auto play = [&](int copyId) {
        CCMD20000 request;
        request.cpoyId = copyId;
        CustomSocket::getInstance().sendMessage(2000, request);
        game.settle();
        std::vector<int> types;
        for (const SCMD20000Event& event : runs::last(game.session())->script.c_events)
            types.push_back(event.b_type.value);
        return types;
    };
    EXPECT_THAT(play(31), testing::Not(testing::Contains(StepEventInfo::TYPE_STORY)));
    const std::vector<int> finale = play(35);
    EXPECT_EQ(std::ranges::count(finale, StepEventInfo::TYPE_STORY), 1);
    // The story stands just before the last event. With fewer than two events the index wraps
    // round and at() throws instead of reading outside the list.
    EXPECT_EQ(finale.at(finale.size() - 2), StepEventInfo::TYPE_STORY);
}

TEST_F(Story, EveryLineOfTheSampleFitsItsBubble) {
    login();
    for (const CopyVo& copy : stageTables::copies()) {
        const stageTables::CopyTerms terms = stageTables::termsOf(copy.id);
        // The sum picks whichever story is set, which holds only while a stage has at most one of
        // them: 0 + 7 starts at 7, and 0 + 0 skips the stage. The chain must end in a next_id of
        // 0, or the loop never stops.
        for (int id = terms.openingStory + terms.bossStory; id != 0;
             id = StoryMgr::getInstance().getChat(id)->next_id) {
            tellStory(id);
            waitFor("bubble" + std::to_string(id));
            EXPECT_LE(dynamic_cast<ColorTxt&>(*shown("storyLine"))._row, 2) << id;
            EXPECT_TRUE(isShown("_N_Canvas_image_1") || isShown("_N_Canvas_image_2")) << id;
        }
    }
}

class Guide : public GuideWalk<> {
protected:
    // Goes by way of the main page and waits for each page, since a row can be tapped only once
    // its page is there.
    void openEntry(int id, int page) {
        tap("_N_btn_setting");
        awaitPage(PopKey::UI_RAIDERS_MAIN);
        tap("row" + std::to_string(id));
        awaitPage(page);
    }

    // Keeps the order of the rows, so ElementsAre can check sorting as well as content.
    static std::vector<int> idsOf(const auto& rows) {
        std::vector<int> ids;
        for (const auto* row : rows)
            ids.push_back(row->id);
        return ids;
    }
};

TEST_F(Guide, TipsLeaveOutClosedFeaturesAndLeadToTheirPages) {
    login(Realm::newPlayer);
    EXPECT_THAT(idsOf(RaidersMgr::getInstance().getInfoCfgs()), ElementsAre(1));
    openEntry(2, PopKey::UI_RAIDERS_INFO);
    EXPECT_TRUE(isShown("row11"));
    EXPECT_FALSE(isShown("row12")) << "training is closed";
    tap("_M_btn_return");
    awaitPage(PopKey::UI_RAIDERS_MAIN);

    openEntry(4, PopKey::UI_RAIDERS_INFO);
    tap("row36");
    awaitPage(PopKey::UI_WELFARE_CZ);
    EXPECT_TRUE(isShown("tab_319")) << "among the summons' tabs";

    openEntry(3, PopKey::UI_RAIDERS_INFO);
    // Set to another tab first, so that the check below proves the link itself chose the
    // fragments.
    YLCailiaoMgr::getInstance()._curTab = YLCailiaoMgr::HERO_TAB;
    tap("row23");
    waitFor("_N_canvas_tujian");
    EXPECT_EQ(YLCailiaoMgr::getInstance()._curTab, YLCailiaoMgr::FRAGMENT_TAB);
}

TEST_F(Guide, EveryLinkOfTheSampleIsAPageThatAnswers) {
    login(Realm::veteran);
    RaidersMgr& guide = RaidersMgr::getInstance();
    for (const RaidersMainCfg* entry : guide.getMianCfgs()) {
        // getInfoCfgs() answers for the entry in _type, so it has to be set before each look;
        // entries that are not TIPS have to give an empty list.
        guide._type = entry->id;
        EXPECT_EQ(guide.getInfoCfgs().empty(), entry->type != RaidersMainCfg::TIPS) << entry->id;
        for (const RaidersInfo* tip : guide.getInfoCfgs())
            EXPECT_TRUE(tip->sys_id == 0 ||
                        (ContentPopDic::getTypeByKey(tip->sys_id) != 0 &&
                         GameDispatcher::getInstance().hasEventListener(MGUIEvent::getUIEvent(tip->sys_id))))
                << tip->id;
    }
}

TEST_F(Guide, EveryRowOfTheSampleFitsItsCell) {
    login(Realm::veteran);
    const auto check = [&](const RaidersPage& page) {
        const auto cell = stage.add<RaidersItem>(page.cellLayout);
        // The cell's skin arrives later than the cell, and setData() is tried only on a complete
        // one.
        await("the cell", [&] { return cell->skin() != nullptr; });
        for (const RaidersRow& row : page.rows()) {
            cell->setData(row);
            for (const Ref<ColorTxt>& block : cell->getClassChildren<ColorTxt>()) {
                EXPECT_LE(block->_row, page.geometry.ItemHeight > 130 ? 3 : 2) << block->text();
                // A piece that begins a line with a punctuation mark means the break tore the mark
                // from its word, which can happen where a coloured piece ends.
                for (const Ref<TextField>& piece : cell->getClassChildren<TextField>(block))
                    EXPECT_FALSE(piece->x() == 0 && piece->text().find_first_of(".,:?") == 0) << block->text();
            }
        }
    };
    for (const RaidersPage& page : raidersPages())
        check(page);
    // The info page is one page with different rows for each entry, so it is checked again for
    // every value of _type.
    for (const RaidersMainCfg* entry : RaidersMgr::getInstance().getMianCfgs()) {
        RaidersMgr::getInstance()._type = entry->id;
        check(*std::ranges::find(raidersPages(), int{PopKey::UI_RAIDERS_INFO}, &RaidersPage::key));
    }
}

TEST_F(Guide, EntriesOpenTheListsAndTheCodex) {
    login();
    openEntry(1, PopKey::UI_RAIDERS_MER);
    tap("row2");
    // Each drag moves the list by up to 500, and six are enough to bring the end of it into reach.
    for (int drags = 0; drags < 6; ++drags)
        drag({320, 760}, {320, 260}, 10);
    waitFor("row11");
    awaitPage(PopKey::UI_RAIDERS_MER);

    for (const auto& [entry, page] :
         {std::pair{"row5", PopKey::UI_RAIDERS_BUFF}, {"row6", PopKey::UI_RAIDERS_BATTLE}}) {
        tap("_N_btn_setting");
        awaitPage(PopKey::UI_RAIDERS_MAIN);
        // A row may be on the stage and yet too low to be tapped, so its height counts too.
        if (!isShown(entry) || shown(entry)->localToGlobal({}).y > 700)
            drag({320, 700}, {320, 400}, 40);
        pass(1500);
        awaitPage(PopKey::UI_RAIDERS_MAIN); // the end of a drag is no tap
        tap(entry);
        awaitPage(page);
    }
    for (const auto& [entry, page] : {std::pair{"row11", PopKey::ACHIEVEMENT_TUJIAN}, {"row12", PopKey::TUJIAN_3}}) {
        ShowContentEvent::send(ContentType::TYPE_6, PopKey::UI_RAIDERS_MAIN2);
        awaitPage(PopKey::UI_RAIDERS_MAIN2);
        tap(entry);
        awaitPage(page);
    }
    tap("_M_btn_return");
    awaitPage(PopKey::UI_RAIDERS_MAIN2);
    tap("row10");
    waitFor("chapter0");
}

TEST_F(Guide, TheAdviceHasItsRangesAndItsOrder) {
    reachStartPanel();
    const struct {
        const char* face;
        int teamLevel;
        // The face "Level" means 20 either side of the team's level, but never lower than 100 to
        // 140: 120 gives 100 to 140 and 121 gives 101 to 141. A face with numbers ignores the
        // level.
        composeRules::Band levels;
    } cases[] = {{"Level", 0, {100, 140}},
                 {"Level", 120, {100, 140}},
                 {"Level", 121, {101, 141}},
                 {"1~50", 121, {1, 50}},
                 {"251~300", 0, {251, 300}}};
    for (const auto& c : cases)
        EXPECT_EQ(adviceRules::rangeNamed(c.face, c.teamLevel), c.levels) << c.face << c.teamLevel;
    EXPECT_EQ(adviceRules::kindNamed("Charms"), 4);
    EXPECT_EQ(adviceRules::kindNamed("Helmets"), 3);

    const auto piece = [](int id, int level, int career, int kind, int attack = 0, int listed = 1) {
        return Value(Value::Object{{"id", id},
                                   {"level", level},
                                   {"career", career},
                                   {"type_1", 1},
                                   {"type_2", kind},
                                   {"type1", "att"},
                                   {"value1", attack},
                                   {"show_tujian", listed}});
    };
    // Pieces 1006 and 7 sit exactly on the bounds 101 and 141 and are kept; piece 8 at 142 and the
    // unlisted piece 9 drop out. 1006 leads although its level is the lowest. Kind 2 leaves only
    // piece 1.
    const Value pieces(Value::Array{piece(1, 120, 0, 2), piece(2, 120, 0, 1, 5), piece(3, 120, 0, 1, 9),
                                    piece(4, 120, 4, 1), piece(5, 120, 2, 1), piece(6, 120, 9, 1), piece(7, 141, 0, 3),
                                    piece(8, 142, 0, 1), piece(9, 120, 0, 1, 0, 0), piece(1006, 101, 0, 1)});
    putBinaryTable("item_main.cfg", pieces.toJson());
    EXPECT_THAT(idsOf(adviceRules::listed(0, {101, 141})), ElementsAre(1006, 7, 6, 5, 4, 3, 2, 1));
    EXPECT_THAT(idsOf(adviceRules::listed(2, {101, 141})), ElementsAre(1));
}

TEST_F(Guide, TheAdviceFollowsItsMenusAndMarksARunningActivity) {
    login();
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::UI_RAIDERS_EQUIP));
    awaitPage(PopKey::UI_RAIDERS_EQUIP);
    const auto isMarked = [&](const char* row) { return dynamic_cast<BaseView&>(*shown(row)).q("_L_tips")->visible(); };
    EXPECT_TRUE(isMarked("piece1006"));
    EXPECT_FALSE(isMarked("piece1007"));

    tap("_N_btn_2");
    tap("_btn1");
    expectText("_N_btn_2", "1~50");
    // Choosing a range also closes its menu.
    EXPECT_FALSE(isShown("_select2"));
    waitFor("piece1005");
    tap("_N_btn_1");
    tap("_btn2");
    pass(300);
    EXPECT_FALSE(isShown("piece1005")) << "it is no armour";
    // With one menu open, a tap on the other button only closes it and opens nothing.
    tap("_N_btn_1");
    tap("_N_btn_2");
    EXPECT_FALSE(isShown("_select1") || isShown("_select2"));
}

} // namespace
