/*
 * Shows the summoning page, the reveal and result of a draw, new heroes, and the prizes and
 * rankings of the summon races. Draws are played by sending record 1514 to a logged-in session,
 * with no summon button tapped. Scores in the races are edited in the initial world before login,
 * because the session starts from it. endRaces gives the states without a race.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "net/records/heroes.h"
#include "net/records/notices.h"
#include "net/records/ranks.h"
#include "net/records/summon.h"
#include "pages/ShowContentEvent.h"
#include "practice/game/worldClock.h"
#include "practice/rules/activities.h"

namespace {

// Entries led by 1 are heroes, those led by 2 are items. The third values of the heroes add up to
// 2+1+1+3+1+1+1 = 10, the ten draws; the two items come on top.
const SCMD1514 tenDraw{{{1, 101, 2, 0},
                        {1, 122, 1, 0},
                        {1, 119, 1, 0},
                        {1, 115, 3, 0},
                        {1, 121, 1, 0},
                        {1, 107, 1, 0},
                        {2, 3206, 1, 1},
                        {1, 116, 1, 0},
                        {2, 3201, 1, 1}}};

// All three races are ended together, since one still running would keep the view from its state
// without a race.
void endRaces(Session& session) {
    for (const int id : {48, 49, 50})
        activities::end(session, id);
}

} // namespace

TEST_F(Screen, summon) {
    loginAndOpen(PopKey::YINGLING_ZHAOHUAN);
    game.session().send(9005, SCMD9005{1, 1});
}

TEST_F(Screen, summonLuckyWithoutRace) {
    loginAndOpen(PopKey::YINGLING_ZHAOHUAN);
    game.session().send(1527, SCMD1527{100, 100});
    // Ended after the page is open, so it must drop the race while on display.
    endRaces(game.session());
}

TEST_F(Screen, summonFree) {
    loginAndOpen(PopKey::YINGLING_ZHAOHUAN_FREE);
}

TEST_F(Screen, summonFreeWaiting) {
    loginAndOpen(PopKey::YINGLING_ZHAOHUAN_FREE);
    // The waits differ in scale: 600,000 seconds is 6 days 22 hours 40 minutes, 86,000 is 23 hours
    // 53 minutes 20 seconds, just under a day.
    game.session().send(1526, SCMD1526{{{5, worldClock::now() + 600'000}, {6, worldClock::now() + 86'000}}});
    game.session().send(1528, SCMD1528{{{7, 0}}});
}

TEST_F(Screen, summonReveal) {
    login();
    game.session().send(1514, tenDraw);
    waitFor("revealVeil");
    // Changed after the veil has appeared, so the login and the draw still run with the usual
    // value.
    timeToSettle = 480;
}

TEST_F(Screen, summonResult) {
    login();
    game.session().send(1514, tenDraw);
    waitFor("summoned122");
}

TEST_F(Screen, summonResultOfOne) {
    login();
    game.session().send(1514, SCMD1514{{{1, 118, 1, 0}, {2, 3201, 1, 1}}});
    waitFor("summoned118");
}

TEST_F(Screen, summonNewHero) {
    login(Realm::veteran);
    game.session().send(1514, tenDraw);
    // Hero 108 is not among those in tenDraw; this second record alone announces it as new, on top
    // of the draw.
    game.session().send(1542, SCMD1542{{{108}}});
    waitFor("_N_btn_share");
}

TEST_F(Screen, summonNewHeroOfALongCombo) {
    login();
    // No draw is sent before it, so the new hero is shown by itself.
    game.session().send(1542, SCMD1542{{{120}}});
    waitFor("_N_btn_share");
}

TEST_F(Screen, summonPrizes) {
    game.world.initialState.edit("summonRace").set("orange", 1);
    loginAndOpen(PopKey::YL_CALL_ACTIVITY_LIST);
}

TEST_F(Screen, summonPrizesWithoutRace) {
    login();
    endRaces(game.session());
    // The end of the races needs a moment to reach the client before the page is asked for.
    pass(100);
    ShowContentEvent::sendForKey(PopKey::YL_CALL_ACTIVITY_LIST);
    waitFor("_noRace");
}

TEST_F(Screen, summonRanking) {
    game.world.initialState.edit("summonRace").set("stars", 120);
    loginAndOpen(PopKey::YL_CALL_ACTIVITY_STAR_NUMS_RANK);
}

TEST_F(Screen, summonRankingEmpty) {
    loginAndOpen(PopKey::YL_CALL_ACTIVITY_PURPLE_CARD_RANK);
    // The empty list at the end clears the ranking that the opening had filled.
    game.session().send(1306, SCMD1306{6, 0, {}});
}
