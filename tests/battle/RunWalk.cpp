#include "Walk.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "support/storedTables.h"

// The run on the real copy screen, with a script of the walk's own.
TEST_F(Walk, ARunGathersFightsAndAsksForItsResult) {
    putCopies(R"([{"id":1, "name":"Ford", "type":1, "xmlId":2, "bgRes":2, "roleStartX":5, "roleStartY":5}])");
    putBinaryTable("minorFight_specialMG.cfg", "[]");
    putBinaryTable("minorFight_collection.cfg", "[]");
    login();
    game.setSilent(true);
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    expectSent(2000);

    game.session().send(2002, SCMD2002{1, {}, {}, 40, 100, 0});
    game.session().send(2000, SCMD20000{.a_attenders = {{1, 102, 100, 1, 100, 0, {}}},
                                        .b_steps = {{1, {}, {{6, 5}}, 5}, {2, {}, {{7, 5}}, 15}, {3, {}, {{6, 5}}, 15}},
                                        .c_events = {{1, 2, 8, {{2, 40}}, {{530, 1}}}, {2, 1, 500, {}, {}, 2}}});
    // The attacker has no item and the skill no row, which must not hold the battle up.
    game.session().send(2100, SCMD2100{.a_battleId = 500,
                                       .c_actions = {{1, 901, -1, 0, {{1, -30, 0, 0}}, {}}},
                                       .e_isWin = 1,
                                       .i_type = SCMD2100::AUTO});
    expectSent(2003);
    EXPECT_EQ(MSSceneManger::getInstance().actionPower, 35) << "three moves, and the battle's two points";

    game.session().send(2003, SCMD2003{.a_fightType = 1, .b_isWin = 1});
    await("the home page", [this] { return !MinorController::isSceneShown() && isShown("_T_txt_name"); });
}
