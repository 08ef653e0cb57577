/*
 * Opens the market, the mystery shop, the ranking races and the boss tower, each in a filled,
 * empty or otherwise special state. Filled states mostly come from veteranOpens, while empty ones
 * follow loginAndOpen or a pushed default record. The order of push and open matters: a record
 * pushed afterwards changes a view that is already up, one pushed before is there when the view
 * opens.
 */
#include "screens/Screen.h"

#include "net/records/items.h"
#include "net/records/rankingRaces.h"
#include "net/records/ranks.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "support/RacesWalk.h"

using RacesScreen = RacesWalk<Screen>;

TEST_F(RacesScreen, market) {
    veteranOpens(PopKey::UI_MARKET);
}

TEST_F(RacesScreen, marketSoldOut) {
    loginAndOpen(PopKey::UI_MARKET);
    // The default record arrives with the market already open, so the view has to replace what it
    // first showed.
    push(1210, SCMD1210{});
}

TEST_F(RacesScreen, mysteryShop) {
    veteranOpens(PopKey::SM_SHOP);
}

TEST_F(RacesScreen, mysteryShopEmpty) {
    loginAndOpen(PopKey::SM_SHOP);
}

TEST_F(RacesScreen, diamondPrizes) {
    loginAndOpen(PopKey::OVER_SERVER_DIAMOND_CONSUME);
}

TEST_F(RacesScreen, diamondRanking) {
    veteranOpens(PopKey::OVER_SERVER_DIAMOND_CONSUME);
    // The ranking is looked at after this payment, so a refused payment ends the test at once.
    ASSERT_TRUE(purse::pay(game.session(), Currency::diamonds, 1200));
    tapIn("prize1", "_N_btn_look");
    waitFor("place1");
}

TEST_F(RacesScreen, diamondRankingEmpty) {
    loginAndOpen(PopKey::DIAMOND_DAILY);
    open(PopKey::DIAMOND_DAILY_RANK);
    // Just the type is given; the other fields keep their defaults, which leaves the ranking
    // without entries.
    push(1306, SCMD1306{.a_type = 21});
}

TEST_F(RacesScreen, greatRaceLevels) {
    veteranOpens(PopKey::CHONG_BANG_LV);
    push(4602, SCMD4602{101, 2});
}

TEST_F(RacesScreen, greatRaceStages) {
    loginAndOpen(PopKey::CHONG_BANG_COPY);
}

TEST_F(RacesScreen, greatRaceHonour) {
    loginAndOpen(PopKey::CHONG_BANG_LV);
    open(PopKey::CHONG_BANG_LD);
}

TEST_F(RacesScreen, greatRaceGuilds) {
    loginAndOpen(PopKey::CHONG_BANG_LV);
    open(PopKey::CHONG_BANG_GH);
}

TEST_F(RacesScreen, greatRaceOverAndEmpty) {
    login();
    // Pushed before opening, so the view starts from the default record; the activity then ends
    // while the view is open.
    push(4603, SCMD4603{});
    open(PopKey::CHONG_BANG_LV);
    activities::end(game.session(), 43);
}

TEST_F(RacesScreen, bossTower) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
}

TEST_F(RacesScreen, bossTowerPaid) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    // Names a single field of the message, with no full record built for it.
    game.session().sendFields(5301, Value::Object{{"a_todayHasPassTimes", 7}});
}

TEST_F(RacesScreen, bossTowerDrops) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    tapIn("floor8", "_L_icon_bossicon");
}

TEST_F(RacesScreen, bossTowerStars) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    tapIn("floor7", "_N_canvas_touch");
}

TEST_F(RacesScreen, bossTowerRules) {
    veteranOpens(PopKey::COPY_SIGN_TOWER);
    tap("_N_btn_tips");
}
