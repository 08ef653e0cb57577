/*
 * Drives the battle screen without a running fight: its map and fog, the units on it, the items of
 * both sides, the buttons and the report panel. The fixture stores small tables and pictures, and
 * request then prepares the stage model before the screen asks for its map. Loading takes time, so
 * open waits for MAP_LOAD_COMPLETE while request returns at once, for the tests that look at or
 * clear a half-loaded screen. Screen, stage model and battle conditions are shared instances, so a
 * test that opens twice also checks what the first opening left behind.
 */
#include "battle/screen/MinorScene.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/map/MapField.h"
#include "battle/map/MapManager.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "battle/run/StepHandOut.h"
#include "core/config/AccountInfo.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/roster/YLCommonEvent.h"
#include "support/UiTest.h"
#include "support/storedAssets.h"
#include "support/storedTables.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

// The screen alone, on the sample's map 10000, whose first row is (6,6) to (8,6) and whose second (7,7)|(8,7).
class MinorSceneTest : public UiTest {
protected:
    static constexpr int me = 42, pip = 102, mainHero = 1651;
    // The first two are rows of the monster table and the last two of the collection table below,
    // where herbs has type 1 and box type 2.
    static constexpr int wolf = 5, ogre = 6, herbs = 8, box = 9;

    MinorSceneTest() {
        putCopies(R"([{"id":1, "name":"Ford", "type":1, "xmlId":10000, "bgRes":2}])");
        // Wolf and Ogre differ in what the tests need: the wolf has the lowest level and no boss
        // tag, the ogre has a tag and a level with room on both sides.
        putBinaryTable("copy_monster.cfg", R"([{"id":5, "name":"Wolf", "showLev":1, "headId":900},
            {"id":6, "name":"Ogre", "bossTag":2, "showLev":20, "headId":900}])");
        putBinaryTable("minorFight_collection.cfg", R"([{"id":1, "id2":8, "type":1}, {"id":1, "id2":9, "type":2}])");
        putXmlTable("skill_buff.xml", R"(<item id="3" resId="900"/>)");
        // The size matters: the test of the monster's bar works out the head's place from these 60
        // by 50 pixels.
        putPicture("Assets/ModelPic/Monster/Head/900.png", 60, 50);
        putPicture("Assets/Effects/Battle/buff/900.png", 8, 8);
        AccountInfo::id = me;
        // Level 10 is above the gates of the speed button, so a test that is not about them
        // doesn't meet them.
        AccountInfo::level = 10;
        StepHandOut::multiple = 2;
        MinorDispatcher::getInstance().addEventListener(SceneEvent::MAP_LOAD_COMPLETE,
                                                        {this, [this] { ++mapsLoaded; }});
    }

    static MinorScene& screen() { return MinorScene::getInstance(); }
    // The cast is unchecked and relies on the screen's field being a MapField.
    static MapField& field() { return static_cast<MapField&>(screen().field()); }
    static MSSceneManger& stages() { return MSSceneManger::getInstance(); }
    static BattleConditionMgr& battle() { return BattleConditionMgr::getInstance(); }

    // Starts the loading and doesn't wait for it. The stage model gets its scene and map data
    // first, since the screen is cleared and asks for its map right after.
    static void request(int copyType = SceneType::COPY) {
        MapManager::getInstance().loadMapData(1);
        stages().sceneId = 1;
        stages().mapData = MapManager::getInstance().getMapData(1, true);
        screen().clearCopy();
        screen().requestMap();
        screen().setShown(true);
        screen().setType(copyType);
    }

    void open(int copyType = SceneType::COPY) {
        // Taken before the request, so that a map loaded for an earlier opening can't end the
        // wait. The lock must be gone as well before a test may tap.
        const int before = mapsLoaded;
        request(copyType);
        ASSERT_TRUE(passUntil([&] { return mapsLoaded > before && !PopContainer::lock(); }));
    }

    // Of the tiles that can be seen: how many are clear, and how many half.
    static std::pair<int, int> tilesSeen() {
        // A tile with alpha 1 is clear and a visible one with less is half clear; hidden tiles are
        // not counted at all.
        std::pair<int, int> seen;
        for (const Ref<DisplayObject>& tile : screen().getClassChildren<MinorMap>().at(0)->children())
            if (tile->visible())
                ++(tile->alpha() == 1 ? seen.first : seen.second);
        return seen;
    }

    static Ref<DisplayObject> part(const std::string& item, std::string_view name) {
        return screen().q(name, screen().q("_N_mc_" + item));
    }
    // The cast is to a reference, so a part that is no text field throws instead of giving an
    // empty label.
    static std::string label(const std::string& item, std::string_view name) {
        return dynamic_cast<TextField&>(*part(item, name)).text();
    }
    // Looks at ten numbers from first on and returns those whose parts are shown, so a gap in the
    // row is seen as well. The auras of the other side start at 21.
    std::vector<int> shownOf(const std::string& stem, int first = 1) const {
        std::vector<int> numbers;
        for (int i = first; i < first + 10; ++i)
            if (isShown(stem + std::to_string(i)))
                numbers.push_back(i);
        return numbers;
    }

    int mapsLoaded = 0;
};

// Each clearing hits another phase of the loading, the layout and then the tiles, and the wait of
// 1500 gives a late answer time to arrive. The last wait checks that the finished map isn't
// announced again.
TEST_F(MinorSceneTest, BuildsTheMapOnceAndNotAfterItWasCleared) {
    request();
    screen().clearCopy(); // before the layout has come
    pass(1500);
    request();
    screen().clearCopy(); // while the tiles load
    pass(1500);
    EXPECT_EQ(mapsLoaded, 0);

    open();
    pass(500);
    EXPECT_EQ(mapsLoaded, 1);
}

TEST_F(MinorSceneTest, OpensWithNothingOfTheLastCopy) {
    open();
    const BattleCondition hero{.battleId = 1, .cfgId = pip}, monster{.battleId = 901, .cfgId = ogre};
    screen().items().initMercBlood({&hero});
    screen().items().initMonsterBlood({&monster});
    screen().setText("_N_label_mapname", "Mill");

    // The check follows a request and not an open, so the old items and the old name must be gone
    // before the new map has loaded.
    request();
    EXPECT_THAT(shownOf("_N_mc_mercItem"), ElementsAre());
    EXPECT_THAT(shownOf("_N_mc_monItem"), ElementsAre());
    EXPECT_EQ(textOf("_N_label_mapname"), "Ford");
}

TEST_F(MinorSceneTest, TheRoleLiftsTheFogAndPaysForEachMove) {
    open();
    stages().actionPower = 10;
    field().addUnit(box, UnitType::CAIJI_DIAN, {UnitType::CAIJI_DIAN, "3", true}, {7, 7});
    field().addUnit(1, UnitType::MOVE_MON, {UnitType::MOVE_MON, "", true}, {9, 9});
    field().addUnit(0, UnitType::ROLE, {UnitType::ROLE, "0", true}, {6, 6});
    // The role's own cell is clear and its one neighbour half clear. Being placed is no move, so
    // the ten points stay.
    EXPECT_EQ(tilesSeen(), std::pair(1, 1));
    EXPECT_EQ(stages().actionPower, 10);

    field().moveUnit(0, UnitType::ROLE, {7, 6});
    EXPECT_EQ(tilesSeen(), std::pair(2, 2));
    // Cell (7,7) is just half clear, which hides a gathering place but not a moving monster.
    EXPECT_FALSE(field().getUnit(box, UnitType::CAIJI_DIAN)->visible());
    EXPECT_TRUE(field().getUnit(1, UnitType::MOVE_MON)->visible());

    field().moveUnit(0, UnitType::ROLE, {7, 7});
    EXPECT_TRUE(field().getUnit(box, UnitType::CAIJI_DIAN)->visible());
    field().moveUnit(0, UnitType::ROLE, {7, 6});
    field().moveUnit(0, UnitType::ROLE, {99, 0});
    field().moveUnit(1, UnitType::MOVE_MON, {9, 8});
    // Three moves of the role reach a cell, so 10 - 3 = 7. The one to (99,0) leaves the map, and
    // the monster's move costs the role nothing.
    EXPECT_EQ(stages().actionPower, 7);
    EXPECT_EQ(tilesSeen(), std::pair(3, 2));
}

TEST_F(MinorSceneTest, TheRoleClearsWhatItReachesAndTheServerWhatWasFoundBefore) {
    open();
    // The width tells which picture a unit shows: 5.png is 5 pixels wide and 6.png is 6.
    const auto width = [](int id) { return field().getUnit(id, UnitType::CAIJI_DIAN)->width(); };
    putPicture("Assets/Effects/Battle/Icon/new/5.png", 5, 5);
    putPicture("Assets/Effects/Battle/Icon/new/6.png", 6, 6);
    // Unit 77 has no row in the collection table and lies away from the role, so it must keep its
    // first picture until the server reports it.
    for (const auto& [id, cell] : {std::pair{herbs, MapCell{6, 6}}, {box, {6, 6}}, {77, {8, 6}}})
        field().addUnit(id, UnitType::CAIJI_DIAN, {UnitType::CAIJI_DIAN, "3", true}, cell);
    field().addUnit(1, UnitType::BOSS_MON, {UnitType::BOSS_MON}, {6, 6});
    field().addUnit(2, UnitType::MOVE_MON, {UnitType::MOVE_MON}, {7, 6});
    field().addUnit(0, UnitType::ROLE, {UnitType::ROLE, "0", true}, {6, 6});
    field().removeUnitsWhereRoleExists();
    pass(1000);
    // The boss shares the role's cell and is removed, while the monster on (7,6) stays. The herbs
    // and the box remain too, but change to the pictures of their types.
    EXPECT_EQ(field().getUnit(1, UnitType::BOSS_MON), nullptr);
    EXPECT_NE(field().getUnit(2, UnitType::MOVE_MON), nullptr);
    EXPECT_EQ(width(herbs), 5);
    EXPECT_EQ(width(box), 6);
    EXPECT_GT(width(77), 6);

    SCMD2002 state;
    state.b_smallMapExplorationState.resize(11);
    // Bits count from the highest, so this is the third bit of byte 10: 10 * 8 + 2 = 82.
    state.b_smallMapExplorationState[10].a_state = 0b0010'0000; // cell 82: (8,6)
    state.c_boxList = {{77}};
    state.d_actionPower = 33;
    stages().initExplorationStatus(state);
    EXPECT_EQ(tilesSeen(), std::pair(2, 2));
    EXPECT_TRUE(field().getUnit(77, UnitType::CAIJI_DIAN)->visible());
    // The list of boxes names 77, so it now shows the picture of an opened box, although the role
    // never stood there.
    EXPECT_EQ(width(77), 6);
    EXPECT_EQ(textOf("_N_label_move"), "Moves 33");
    EXPECT_EQ(textOf("_N_label_disrate"), "Explored 20%");
}

// Effects and gains must report their end even when nobody sees them, or whoever waits for them
// would wait for ever. One that is removed, or cleared with the copy, must stay quiet. So a and c
// end, b is removed at once, and d is cleared after 600 of its time.
TEST_F(MinorSceneTest, EffectsEndBehindAClosedScreenButNotAfterTheirRemoval) {
    open();
    screen().setShown(false);
    pass(1000);
    std::string ended;
    // The handlers hold a reference to ended, so it has to outlive the last wait.
    const auto note = [&](char letter) { return Handler<>(this, [&ended, letter] { ended += letter; }); };
    field().addEffect({UnitType::CAIJI}, {}, note('a'));
    field().removeEffect(field().addEffect({UnitType::CAIJI}, {}, note('b')));
    field().showGain(StepGain::GOLD, 5, 0, note('c'));
    pass(2000);
    field().showGain(StepGain::GOLD, 5, 0, note('d'));
    pass(600);
    screen().clearCopy();
    pass(2000);
    EXPECT_EQ(ended, "ac");
}

TEST_F(MinorSceneTest, DuskFallsAsTheActionPointsRunOut) {
    open();
    // The shade begins at 20 and deepens at lower counts up to 0.7 at none. A count below zero
    // gives no shade, though the number is still red.
    const std::pair<int, double> cases[] = {{21, 0},  {20, 0.3}, {16, 0.3}, {15, 0.4},
                                            {6, 0.5}, {1, 0.6},  {0, 0.7},  {-1, 0}};
    for (const auto& [points, alpha] : cases) {
        stages().actionPower = points;
        screen().updateTxt(-1);
        EXPECT_DOUBLE_EQ(screen().q("actionShade")->alpha(), alpha) << points;
        EXPECT_EQ(screen().t("_N_label_move")->color(), points <= 15 ? 0xFF0000u : 0x00FF00u) << points;
    }
}

TEST_F(MinorSceneTest, EachTenthOfTheMapIsCheeredOnce) {
    open();
    const auto cheers = [&](std::initializer_list<int> rates) {
        for (const int rate : rates)
            screen().updateTxt(rate);
        // Counted before the wait, because the movies are gone after it and the next call must
        // start without them.
        const auto playing = screen().getClassChildren<EffectMovie>().size();
        pass(1500);
        return playing;
    };
    // Zero, a rate between two tenths and one above 100 are not cheered.
    EXPECT_EQ(cheers({0, 15, 110}), 0u);
    // Two tenths reached at once share a single movie. Both count as cheered, so 20 brings none on
    // the next call.
    EXPECT_EQ(cheers({10, 20}), 1u);
    EXPECT_EQ(cheers({20}), 0u);
    EXPECT_EQ(cheers({100}), 1u);
}

// The multiples 2, 4 and 6 are shown as ×1, ×2 and ×3. A tap on a speed above the role's level
// falls back to ×1 and shows the hint. At level 5 from ×1 the taps give ×2, then ×1 because ×3 is
// barred, then ×2 again.
TEST_F(MinorSceneTest, TheSpeedButtonStopsAtItsGates) {
    struct {
        int level, from;
        const char *speeds, *hint;
    } cases[] = {
        {0, 6, "×1×1×1", "×2 from level 1"},
        {5, 2, "×2×1×2", "×3 from level 6"},
        {5, 6, "×1×2×1", "×3 from level 6"},
        {6, 2, "×2×3×1", ""},
    };
    open();
    for (const auto& c : cases) {
        AccountInfo::level = c.level;
        StepHandOut::multiple = c.from;
        std::string speeds;
        for (int taps = 0; taps < 3; ++taps) {
            tap("_N_bitmapex_accelerate");
            speeds += textOf("_N_label_speedUp");
        }
        EXPECT_EQ(speeds, c.speeds) << c.level;
        // A hidden hint is compared as empty. The cases share one open screen, so the last one
        // also needs the hint of the case before it to be gone.
        EXPECT_EQ(isShown("_N_speedup_canvas") ? textOf("_N_speedup_label") : "", c.hint) << c.level;
    }

    StepHandOut::multiple = 6;
    // A reopened screen keeps the chosen speed unless isLogout is set. Then it starts again at 2
    // and clears the flag, so the reset happens once.
    AccountInfo::isLogout = 0;
    open();
    EXPECT_EQ(textOf("_N_label_speedUp"), "×3");
    AccountInfo::isLogout = 1;
    open();
    EXPECT_EQ(StepHandOut::multiple, 2);
    EXPECT_EQ(AccountInfo::isLogout, 0);
}

TEST_F(MinorSceneTest, TheCopysTypeDecidesWhatTheTopBarShows) {
    struct {
        int type;
        bool progress, enemy, mayReturn;
    } cases[] = {
        {SceneType::WORLD_BOSS, false, false, true},
        {SceneType::COPY, true, false, true},
        {SceneType::PVP, false, true, true},
        {SceneType::FALSE_BATTLE, true, false, false},
    };
    MinorController::getInstance();
    for (const auto& c : cases) {
        open(c.type);
        // The name is sent for all four types, but the plunder alone may show it.
        GameDispatcher::sendNotify(SceneEvent::SHOW_ENEMY_NAME, std::string("Rowan"));
        EXPECT_EQ(isShown("_N_label_disrate"), c.progress) << c.type;
        EXPECT_EQ(isShown("_N_label_name") && textOf("_N_label_name") == "Rowan's team", c.enemy) << c.type;
        EXPECT_EQ(isShown("_btnReturn"), c.mayReturn) << c.type;
    }
}

TEST_F(MinorSceneTest, HeroesAndMatesTakeTheirItemsAndGreyAtOnce) {
    open();
    // The health lies above its maximum on purpose: the bar must stop at its full 110 pixels.
    for (int id = 1; id <= 3; ++id)
        battle().addYlConditions({.battleId = id, .cfgId = pip, .hp = 150, .maxHp = 100, .lev = 7, .name = "Pip"});
    // A maximum of 0 must give an empty bar and not a division by zero.
    battle().addYZYLConditions({.battleId = 4, .cfgId = pip, .hp = 5, .maxHp = 0});
    battle().addYZYLConditions({.battleId = 5, .cfgId = mainHero, .hp = 5, .maxHp = 5});
    screen().items().initMercBlood(battle().getAllYLConditions());

    // Heroes fill the items from 1 and mates those from 6, so 4 and 5 stay empty with three
    // heroes.
    EXPECT_THAT(shownOf("_N_mc_mercItem"), ElementsAre(1, 2, 3, 6, 7));
    EXPECT_EQ(label("mercItem1", "_N_label_level"), "Lv.7");
    EXPECT_EQ(label("mercItem6", "_N_label_name"), "+Pip");
    EXPECT_EQ(label("mercItem7", "_N_label_name"), "+Captain");
    EXPECT_EQ(part("mercItem1", "_greenline")->width(), 110);
    EXPECT_EQ(part("mercItem6", "_greenline")->width(), 0);

    // 150 - 200 leaves less than nothing. The item greys and the green bar empties at once, while
    // the trail behind it still has its full width and runs out within the next 300.
    battle().damage(2, -200);
    screen().items().updateMercBlood(*battle().getCondition(2));
    EXPECT_TRUE(shown("_N_mc_mercItem2")->grey());
    EXPECT_EQ(part("mercItem2", "_greenline")->width(), 0);
    EXPECT_EQ(part("mercItem2", "_bg")->width(), 110);
    pass(300);
    EXPECT_EQ(part("mercItem2", "_bg")->width(), 0);
}

TEST_F(MinorSceneTest, ANewLevelWaitsForItsEffectOnlyWhereTheOldOneStands) {
    open();
    battle().addYlConditions({.battleId = 1, .cfgId = pip, .hp = 5, .maxHp = 5, .lev = 7});
    const auto rise = [](int level) {
        GameDispatcher::sendNotify(YLCommonEvent::MERC_LV_CHANGE, MercLevelChange{1, level});
    };
    // No item stands yet, so there is no effect to wait for and the new level shows as soon as the
    // items are filled.
    rise(8); // before the map has loaded
    screen().items().initMercBlood(battle().getAllYLConditions());
    EXPECT_EQ(label("mercItem1", "_N_label_level"), "Lv.8");
    rise(9);
    // An ordinary update of the health must not bring the new level 9 forward while its effect is
    // due.
    screen().items().updateMercBlood(*battle().getCondition(1));
    EXPECT_EQ(label("mercItem1", "_N_label_level"), "Lv.8");
}

TEST_F(MinorSceneTest, AMonstersBarRunsAheadAndItGreysWhenTheTrailArrives) {
    open();
    BattleCondition monster{.battleId = 901, .cfgId = ogre, .hp = 80, .maxHp = 80};
    screen().items().initMonsterBlood({&monster});
    monster.hp = -5;
    screen().items().updateMonsterBlood(monster);
    // The fixture's speed doubles both rates. At 300 a second the green bar is empty after about
    // 0.37 seconds; at 100 a second the trail has lost 50 of its 110 pixels, which leaves 60.
    pass(500); // 110 pixels at twice 150 and 50 a second
    EXPECT_EQ(part("monItem1", "_greenline")->width(), 0);
    EXPECT_NEAR(part("monItem1", "_bg")->width(), 60, 4);
    EXPECT_FALSE(shown("_N_mc_monItem1")->grey());
    // Now 1.2 seconds have passed, and the trail needed 1.1.
    pass(700);
    EXPECT_TRUE(shown("_N_mc_monItem1")->grey());
    EXPECT_TRUE(isShown("_N_bitmapex_boss"));
    // The head is placed by its lower right corner, at (127,84), so its size is taken off both
    // coordinates.
    EXPECT_EQ(part("monItem1", "_N_bitmapex_head")->bounds(), (Rect{127 - 60, 84 - 50, 60, 50}));

    // The next battle's monster is not greyed by the end of the last one's trail.
    const BattleCondition next{.battleId = 902, .cfgId = wolf, .hp = 80, .maxHp = 80};
    // The dead monster is updated once more just before the next one takes over its item, so what
    // that update started must be dropped.
    screen().items().updateMonsterBlood(monster);
    screen().items().initMonsterBlood({&next});
    pass(500);
    EXPECT_FALSE(shown("_N_mc_monItem1")->grey());
    EXPECT_FALSE(isShown("_N_bitmapex_boss"));
}

TEST_F(MinorSceneTest, AMonstersLevelIsNearItsTablesAndLastsForItsFight) {
    const auto levels = [&](int copyType, int kind) {
        open(copyType);
        std::set<std::string> seen;
        // The level is drawn by chance, and a hundred fights give all the possible ones time to
        // turn up.
        for (int fight = 0; fight < 100; ++fight) {
            battle().setBattleProcess(SCMD2100{.b_inits = {{0, 901, kind, 80, 0, 1, 80, 0, {}}}});
            std::set<std::string> inThisFight;
            for (int round = 0; round < 5; ++round) {
                screen().items().initMonsterBlood(battle().getLiveMonConditiions());
                inThisFight.insert(label("monItem1", "_N_label_level"));
            }
            // The items are filled five times in one fight, and the level must not be drawn anew
            // in between.
            EXPECT_EQ(inThisFight.size(), 1u);
            seen.merge(inThisFight);
        }
        return seen;
    };
    // The ogre's 20 may shift by one either way. The wolf's 1 may only rise, since no level lies
    // below 1, and in the cave the table's level stands as it is.
    EXPECT_THAT(levels(SceneType::COPY, ogre), ElementsAre("Lv.19", "Lv.20", "Lv.21"));
    EXPECT_THAT(levels(SceneType::COPY, wolf), ElementsAre("Lv.1", "Lv.2"));
    EXPECT_THAT(levels(SceneType::CAVE, ogre), ElementsAre("Lv.20"));
}

TEST_F(MinorSceneTest, ShowsTenAurasOfTheLivingOnEachSide) {
    open();
    battle().addYlConditions({.battleId = 1, .hp = 1});
    battle().addEMYLConditions({.battleId = 2, .hp = 1});
    // Eleven auras stand on the hero for ten places. Of the next two, one stands on the enemy and
    // the other on 404, who is in no list and must be left out.
    battle()._auras.assign(11, {3'000'000 + me, 1, 3});
    battle()._auras.push_back({7, 2, 3});
    battle()._auras.push_back({7, 404, 3});
    screen().items().updateAuras();
    EXPECT_EQ(shownOf("_N_buff").size(), 10u);
    EXPECT_THAT(shownOf("_N_buff", 21), ElementsAre(21));

    // The enemy had one point of health, so this kills him and his aura goes with him.
    battle().damage(2, -1);
    screen().items().updateAuras();
    EXPECT_TRUE(isShown("_N_label_gh_1"));
    EXPECT_FALSE(isShown("_N_label_gh_2"));
}

TEST_F(MinorSceneTest, TheReportPanelGrowsUpwards) {
    open();
    screen().show("_btnDetail"); // hidden by the sample's layout
    tap("_btnDetail");
    for (const double height : {340, 160}) {
        tap("_bmExReportSlide");
        // The lower edge stays at 635 and the top moves: 635 - 340 = 295 when tall and 635 - 160 =
        // 475 when low.
        EXPECT_EQ(shown("_reportPanel")->bounds(), (Rect{24, 635 - height, 592, height}));
    }
    tap("_btnDetail");
    EXPECT_FALSE(isShown("_reportPanel"));
}
