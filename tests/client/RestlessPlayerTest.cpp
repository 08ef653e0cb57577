// A player who taps and drags anywhere without waiting, on a phone that keeps losing its link, its foreground and its
// graphics. No error may reach the event loop, and the sanitizers watch. `--gtest_random_seed` gives other players.
#include "Walk.h"

#include "engine/app/Application.h"
#include "engine/base/chance.h"

#include <random>

namespace {

class RestlessPlayer : public Walk, public testing::WithParamInterface<int> {
protected:
    int below(int count) { return static_cast<int>(dice() % count); }
    Point anywhere() { return {below(Engine::logicalWidth) * 1.0, below(Engine::logicalHeight) * 1.0}; }

    // Small controls are found far more often this way than by tapping anywhere.
    Point onAControl() {
        std::vector<Point> places;
        collectPlaces(stage, places);
        return places.empty() ? anywhere() : places[below(static_cast<int>(places.size()))];
    }

    void collectPlaces(const Sprite& parent, std::vector<Point>& places) {
        for (const Ref<DisplayObject>& child : parent.children()) {
            if (!child->visible() || !child->touchable)
                continue;
            if (child->useHandCursor || child->name.find("btn") != std::string::npos)
                places.push_back(child->getBounds(&stage).center());
            else if (const auto* container = dynamic_cast<const Sprite*>(child.get()))
                collectPlaces(*container, places);
        }
    }

    void act() {
        Application& application = Application::getInstance();
        const int roll = below(100);
        if (roll < 45) {
            tap(onAControl());
        } else if (roll < 75) {
            tap(anywhere());
        } else if (roll < 83) {
            drag(anywhere(), anywhere(), 3);
        } else if (roll < 87) {
            press(onAControl(), 1);
            tap(onAControl());
            release(1);
        } else if (roll < 89) {
            application.textTyped.send(below(2) ? "Wren" : "小 明");
        } else if (roll < 90) {
            game.drop();
        } else if (roll < 91) {
            application.setActive(false);
            clock->advance(below(8) == 0 ? 7 * 60 * 60 * 1000 : 5000);
            frames(2);
            application.setActive(true);
        } else if (roll < 92) {
            loseContext();
        } else {
            pass(below(600));
        }
    }

    std::mt19937 dice{static_cast<unsigned>(GetParam() + 100 * GTEST_FLAG_GET(random_seed))};
};

TEST_P(RestlessPlayer, BreaksNothing) {
    chance::seed(dice());
    poseAs(GetParam() % 2 ? "android" : "windows", Engine::logicalWidth, Engine::logicalHeight);
    login();
    for (int step = 0; step < 1000; ++step) {
        act();
        ASSERT_EQ(takeUncaughtErrors(), std::vector<std::string>()) << "at step " << step;
    }
}

INSTANTIATE_TEST_SUITE_P(Players, RestlessPlayer, testing::Range(0, 4));

} // namespace
