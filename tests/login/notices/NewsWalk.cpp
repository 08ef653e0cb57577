#include "Walk.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

TEST_F(Walk, APracticePlayerHearsTheNewsOnce) {
    game.world.initialState.set("news", Value::Object{{"marquee", 2}, {"banner", 3}});
    login();
    waitFor("marquee");
    waitFor("news");
    await(
        "the end of the news", [&] { return !isShown("marquee") && !isShown("news"); }, 30'000);

    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    login();
    pass(4000);
    EXPECT_FALSE(isShown("marquee") || isShown("news"));
}
