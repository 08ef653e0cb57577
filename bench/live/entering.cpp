// How long a player waits between the tap on "enter" and the home page, whose requests follow each other's answers.
#include "live/LiveWalk.h"

#include <algorithm>

namespace {

using Entering = LiveWalk;

} // namespace

TEST_F(Entering, theGame) {
    constexpr int lastStartUpRequest = 5301;
    game.world.startWith("hasRole", true);
    chooseRealm(Realm::veteran);
    const Ref<DisplayObject> button = waitFor("_N_btn_loginbtn");
    const Point place = engine.toScreen(button->getBounds(&stage).center());
    std::optional<Millis> tapped;
    live([&] {
        engine.injectTouch(0, tapped ? TouchPhase::ended : TouchPhase::began, place);
        if (!tapped)
            tapped = loop.now();
        return std::ranges::count(game.commands(), lastStartUpRequest) > 0;
    });
    RecordProperty("untilHome", static_cast<int>(loop.now() - tapped.value()));
}
