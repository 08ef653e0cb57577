/*
 * Shows the copy screen just entered, explored on slanted and flat maps, with effects, in a duel,
 * being left and at the boss. enter() writes the tables before the login and silences the server
 * after it, since the login needs its answers. From then on the tests play the server's part: they
 * send the state, place units, move the party and fill the lists of fighters. useFlatMaps() has to
 * come before enter(), which logs in.
 */
#include "battle/run/CopyScreen.h"
#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "engine/files/files.h"
#include "screens/Screen.h"
#include "support/scratch.h"
#include "support/storedTables.h"
#include "ui/windows/PopContainer.h"

// The copy screen with a copy of the walk's own, and a server that sends no script: the walk moves the party.
class CopyScreenWalk : public Screen {
protected:
    void enter(int type, int map, int background, int weather = 0) {
        // Turns "type" and 4 into , "type":4 and the comma in front lets it follow the fixed part
        // of the row.
        const auto column = [](const char* name, int value) {
            return ", \"" + std::string(name) + "\":" + std::to_string(value);
        };
        putCopies(R"([{"id":1, "name":"Willow Ford", "roleStartX":5, "roleStartY":5)" + column("type", type) +
                  column("xmlId", map) + column("bgRes", background) + column("weather", weather) + "}]");
        putBinaryTable("minorFight_specialMG.cfg", "[]");
        putBinaryTable("minorFight_collection.cfg", "[]");
        login();
        game.setSilent(true);
        ASSERT_TRUE(MinorController::getInstance().switchScene(1));
        expectText("_N_label_mapname", "Willow Ford");
        SCMD2002 state{.a_copyId = 1};
        state.d_actionPower = 48;
        state.e_maxAnger = 100;
        game.session().send(2002, state);
        expectText("_N_label_move", "Moves 48");
        await("the end of the fade", [] { return !PopContainer::lock(); });
    }

    static void useFlatMaps() {
        const std::string valuesPath = "Assets/Config/LoadJIT/sys.xml";
        std::string values(asText(files::read(buildFolder() / "pack" / valuesPath)));
        const std::string slanted = R"(id="79" value="3")";
        // One digit changes, and the pack itself stays as it is. Should the pack no longer hold
        // this text, find() returns npos and replace() throws, so the walk can't go on with
        // slanted maps unnoticed.
        putInStorage(valuesPath, values.replace(values.find(slanted), slanted.size(), R"(id="79" value="2")"));
    }

    static CopyScreen& screen() { return CopyScreen::get(); }

    // The id comes from the cell: {9, 6} gives 906. Two units on one cell would share an id, and
    // {0, 0} would give 0, the id that walk() uses for the party.
    static void place(int unitType, const char* icon, MapCell cell) {
        screen().field().addUnit(100 * cell.x + cell.y, unitType, {unitType, icon, true}, cell);
    }

    static void walk(const std::vector<MapCell>& cells) {
        for (const MapCell cell : cells)
            screen().field().moveUnit(0, UnitType::ROLE, cell);
        screen().updateTxt(-1);
    }

    // The level follows from the id: hero 3 is of level 14.
    static BattleCondition hero(int id, int kind, const char* name, int hp, int advance = 0) {
        return {
            .battleId = id, .cfgId = kind, .hp = hp, .maxHp = 100, .lev = 11 + id, .advan_lv = advance, .name = name};
    }

    void showTeam() {
        for (const BattleCondition& each :
             {hero(1, 1671, "Elowen", 80, 3), hero(2, 101, "Bramble", 45), hero(3, 104, "Sir Dunn", 100),
              hero(4, 103, "Old Tansy", 0), hero(5, 206, "Zephyr", 66)})
            battle().addYlConditions(each);
        screen().items().initMercBlood(battle().getAllYLConditions());
    }

    // The route passes over all three CAIJI_DIAN cells but never enters those of the boss and the
    // two MOVE_MON. It also leaps, as from {8, 7} to {5, 7}, so it is a list of cells to visit and
    // not a path.
    void exploreTheRooms() {
        place(UnitType::BOSS_MON, "", {10, 10});
        place(UnitType::MOVE_MON, "", {9, 6});
        place(UnitType::MOVE_MON, "", {8, 10});
        place(UnitType::CAIJI_DIAN, "3", {5, 7});
        place(UnitType::CAIJI_DIAN, "2", {8, 5});
        place(UnitType::CAIJI_DIAN, "6", {7, 5});
        walk({{6, 5}, {5, 6}, {6, 6}, {7, 6}, {7, 5}, {8, 5}, {8, 6}, {8, 7}, {5, 7}, {6, 7}, {6, 8}, {7, 8}, {8, 8}});
        showTeam();
    }

    static BattleConditionMgr& battle() { return BattleConditionMgr::getInstance(); }
};

TEST_F(CopyScreenWalk, copyEntered) {
    enter(1, 2, 8);
    AccountInfo::level = 1;
    tap("_N_bitmapex_accelerate");
}

TEST_F(CopyScreenWalk, copyExplored) {
    enter(1, 3, 2, 6);
    exploreTheRooms();
    pass(12'000);
}

TEST_F(CopyScreenWalk, copyFlat) {
    useFlatMaps();
    enter(1, 3, 4);
    exploreTheRooms();
}

// Each kind of skill on a cell of its own.
TEST_F(CopyScreenWalk, copyFlatEffects) {
    useFlatMaps();
    enter(1, 3, 4);
    exploreTheRooms();
    timeToSettle = 0;
    // Nine skills on a grid of three by three, 120 apart: 801 is the eighth, so i is 7 and it
    // stands at 280, 400.
    for (int i = 0; const int skill : {101, 201, 301, 401, 501, 601, 701, 801, 2}) {
        screen().field().addEffect({UnitType::EFFECT, std::to_string(skill), true},
                                   Point{160.0 + 120 * (i % 3), 160.0 + 120 * (i / 3)}, {});
        ++i;
    }
    pass(130);
}

TEST_F(CopyScreenWalk, copyDuel) {
    enter(4, 7, 5);
    walk({{6, 8}, {7, 8}, {7, 7}, {8, 8}});
    for (const int kind : {102, 115, 1651})
        battle().addYZYLConditions(hero(kind % 50 + 40, kind, "", 100));
    showTeam();
    for (const int kind : {105, 107, 108, 109, 121})
        battle().addEMYLConditions(hero(kind - 80, kind, "Rival", kind - 50));
    screen().items().initEnemyBlood(battle().getEMYLConditions());
    GameDispatcher::sendNotify(SceneEvent::SHOW_ENEMY_NAME, std::string("Rowan"));
    screen().field().setRoleVisible(false);
    screen().field().addEffect({UnitType::COMMON_ATLAS, "fog", true}, {}, {});
}

// Looks at three moments: inside the copy, right after the tap, and 600 ms later, when the fade
// has to be over.
TEST_F(CopyScreenWalk, copyLeft) {
    enter(1, 2, 3);
    EXPECT_FALSE(isShown("_T_txt_name")) << "the main screen is drawn beneath";
    tap("_btnReturn");
    EXPECT_TRUE(isShown("_T_txt_name")) << "the copy screen fades out over nothing";
    pass(600);
    EXPECT_FALSE(isShown("_N_label_mapname"));
    EXPECT_TRUE(isShown("_T_txt_name"));
}

TEST_F(Screen, copyBoss) {
    login(Realm::veteran);
    ASSERT_TRUE(MinorController::getInstance().switchScene(5));
    waitFor("_N_bitmapex_accelerate");
    const auto meetsBoss = [&] {
        // The cast yields null both when nothing is shown and when it isn't a BitmapEx, so the
        // wait simply goes on. The texture's name decides, not the mark's mere presence.
        const auto mark = std::dynamic_pointer_cast<BitmapEx>(findShown("_N_bitmapex_boss"));
        return mark && mark->textureName == "fight_icon_boss";
    };
    await("the boss", meetsBoss, 120'000);
}
