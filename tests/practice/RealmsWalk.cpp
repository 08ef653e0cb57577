/*
 * Walks through the client's screens by tapping, at three stages of a player's life, and compares
 * what is shown with the session and the tables behind it.
 */
#include "Walk.h"

#include "core/config/AccountInfo.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"

namespace {

struct Gate {
    int lv = 0, id = 0;
};
// The rows are read into the fields described here, so lv and id have to be called what the table
// calls them.
BOOST_DESCRIBE_STRUCT(Gate, (), (lv, id))

} // namespace

TEST_F(Walk, AFirstStartLeadsToLevelOneWithNothingEarned) {
    game.world.startWith("playsIntroduction", false);
    reachHeroPick();
    tap("_N_btn_ksmx");
    expectSent(5301);
    pass(1);
    EXPECT_EQ(game.session().realm(), Realm::newPlayer);
    EXPECT_EQ(std::tuple(AccountInfo::id, AccountInfo::level, AccountInfo::diamond), std::tuple(20001, 1, 0));
}

TEST_F(Walk, TheVeteranIsAboveEveryGate) {
    login(Realm::veteran);
    expectText("_T_txt_name", "Aldric");
    EXPECT_EQ(AccountInfo::id, 30001);
    for (const Gate& gate : sampleTables::rows<Gate>("LoadJIT/sys_open.xml"))
        EXPECT_LE(gate.lv, AccountInfo::level) << gate.id;
}

TEST_F(Walk, TheNextDayBringsTheEnergyPurchasesBack) {
    login();
    // Five purchases are counted first, so that the new day has something to take back. The full
    // 120 and the 60 bought then make 180.
    vip::countUse(game.session(), VIPTypeDefine::BUY_POWER_TYPE, 5);
    moveClock(24 * 3600); // the energy grows to its cap meanwhile
    tap("_T_btn_add_power");
    tap("OK");
    expectText("_T_txt_power", "180/120");
}
