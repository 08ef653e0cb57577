/*
 * Walks through the village, its dungeons, tools and combos with the steps of VillageWalk. Every
 * test enters the village first. After that it either taps like a player or calls the VillageCtrl
 * singleton directly, which saves the taps for building or for filling a crew.
 */
#include "screens/Screen.h"

#include "support/VillageWalk.h"
#include "village/VillageCtrl.h"

namespace {

class VillageScreen : public VillageWalk<Screen> {
protected:
    // Needs an entered village, since its first step picks an element there. The heroes are added
    // through the singleton, not tapped one by one.
    void sendFiveHeroes() {
        choose("_N_dun");
        choose("dungeon1");
        for (const int hero : {108, 107, 106, 105, 117})
            VillageCtrl::getInstance().add_miner(hero);
        settle();
    }
};

} // namespace

TEST_F(VillageScreen, newVillage) {
    enterVillage(Realm::level18);
}

TEST_F(VillageScreen, busyVillage) {
    enterVillage();
    VillageCtrl& village = VillageCtrl::getInstance();
    village.startBuild(2, 701);
    village.startBuild(4, 1301);
    settle();
    // Two buildings are 30 ahead when the third one and the level-up start; after the last jump
    // they stand at 38 and 8.
    moveClock(30);
    village.startBuild(7, 1001);
    village.lvup(1);
    settle();
    moveClock(8);
}

TEST_F(VillageScreen, buildingLifted) {
    enterVillage();
    lift(10);
    moveTo({400, 400});
}

TEST_F(VillageScreen, buildingChoice) {
    enterVillage();
    tap("plot1");
    waitFor("kind2");
}

TEST_F(VillageScreen, buildingInformation) {
    enterVillage();
    choose("plot5");
    tap("_N_btn_yes");
    expectText("_N_btn_yes", "Finish now");
}

TEST_F(VillageScreen, buildingAtItsTop) {
    enterVillage();
    // The record puts building 2 on position 10, which is why plot10 is chosen next.
    game.session().send(5020, SCMD5020{{{.a_id = 2, .b_cfg = 1420, .c_pos = 10, .d_state = 1, .e_new = 0}}});
    choose("plot10");
}

TEST_F(VillageScreen, newDungeons) {
    enterVillage(Realm::level18);
    choose("_N_dun");
}

TEST_F(VillageScreen, busyDungeons) {
    enterVillage();
    // Both tools are used before the crew is put together.
    VillageCtrl::getInstance().useTool(7528, false);
    VillageCtrl::getInstance().useTool(7523, false);
    sendFiveHeroes();
    moveClock(8);
    choose("_N_btn_close");
}

TEST_F(VillageScreen, crewChoiceEmpty) {
    enterVillage(Realm::level18);
    choose("_N_dun");
    choose("dungeon1");
}

TEST_F(VillageScreen, crewChoiceFull) {
    enterVillage();
    sendFiveHeroes();
}

TEST_F(VillageScreen, expeditionResults) {
    enterVillage();
    // Two results arrive, 2 with three rewards and 20 with one. Waiting for result20 shows that
    // the list did not end after the first.
    game.session().send(5006, SCMD5006{{{2, 3, {{14, 0, 48000}, {1, 3001, 2}, {2, 105, 1}}}, {20, 1, {{14, 0, 10}}}}});
    waitFor("result20");
}

TEST_F(VillageScreen, villageTools) {
    enterVillage();
    choose("_N_house");
    choose("tool7529"); // an orange one
    tap("_N_bottom1");
    tap("_N_btn_use");
}

TEST_F(VillageScreen, comboCatalogue) {
    enterVillage();
    choose("_N_combo");
}

TEST_F(VillageScreen, comboLevels) {
    enterVillage();
    choose("_N_combo");
    tap("combo1");
}
