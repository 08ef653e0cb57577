/*
 * Follows news and rewards across logins and battles: what a player has heard is not repeated, a
 * battle holds back what arrives, and a logout drops it.
 */
#include "Walk.h"

#include "battle/run/MinorController.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/records/items.h"
#include "net/records/notices.h"
#include "practice/game/Session.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr std::string_view rewards = "_btn"; // closes the list that tells of them

class News : public Walk {
protected:
    // Leaves the battle running with the reward held back. The caller decides how it ends, by
    // returning home or by logging out.
    void hearOfARewardInABattle() {
        ASSERT_TRUE(MinorController::getInstance().switchScene(1));
        await("the battle", &MinorController::isSceneShown);
        game.session().send(1299, SCMD1299{{{AwardType::gold, 0, 500}}});
        pass(1500);
        EXPECT_FALSE(isShown(rewards));
    }
};

TEST_F(News, APracticePlayerHearsItOnce) {
    game.world.initialState.set("news", Value::Object{{"marquee", 2}, {"banner", 3}});
    login();
    waitFor("marquee");
    waitFor("news");
    await(
        "the end of the news", [&] { return !isShown("marquee") && !isShown("news"); }, 30'000);

    // The second login is to the same practice game, so news heard in the first must stay silent.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    login();
    pass(4000);
    EXPECT_FALSE(isShown("marquee") || isShown("news"));
}

TEST_F(News, NoneCoversABattleNorDoRewards) {
    login();
    game.session().send(4301, SCMD4301{.c_content = "The fair has come to Millbrook."});
    waitFor("news");
    hearOfARewardInABattle();
    EXPECT_FALSE(isShown("news"));

    tap("_btnReturn");
    // The banner is back as soon as the battle is left, and the reward follows.
    EXPECT_TRUE(isShown("news"));
    waitFor(rewards);
}

TEST_F(News, ARewardThatCameInABattleGoesWithItsSession) {
    login();
    hearOfARewardInABattle();
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    waitFor("loginBackground");
    pass(1500);
    // Checked before and after the new login, since a reward kept back could surface at either
    // point.
    EXPECT_FALSE(isShown(rewards));
    login();
    EXPECT_FALSE(isShown(rewards));
}

} // namespace
