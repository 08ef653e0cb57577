#include "Walk.h"

#include "core/stage/StageProxy.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

class Shell : public Walk {
protected:
    int ripples() const {
        return std::ranges::count(stage.children(), "ripple", [](const auto& child) { return child->name; });
    }
    Rect boundsOf(std::string_view name) const { return engine.nativeStage().findByName(name)->bounds(); }
};

TEST_F(Shell, ATallPhoneShowsTheStageBetweenTwoFillers) {
    poseAs("ios", 1125, 2436);
    reachLoginScreen();
    EXPECT_EQ(engine.viewport(), (Rect{0, 374.5, 1125, 1687}));
    EXPECT_EQ(StageProxy::UIScaleRate, 1.7578125);
    EXPECT_EQ(boundsOf("gameHead"), (Rect{0, 374.5 - 480, 1125, 480}));
    EXPECT_EQ(boundsOf("gameBottom"), (Rect{0, 374.5 + 1687, 1125, 480}));
    EXPECT_EQ(engine.nativeStage().findByName("gameBottom")->scaleY(), -1);
}

TEST_F(Shell, WindowsKeepsTheWholeWindowAsItsViewport) {
    poseAs("windows", 1536, 2048);
    reachLoginScreen();
    EXPECT_EQ(engine.viewport(), (Rect{0, 0, 1536, 2048}));
    EXPECT_EQ(StageProxy::StStageViewPort, (Rect{85.5, 0, 1365, 2048}));
}

TEST_F(Shell, EachEndedTouchLeavesARippleForAMoment) {
    reachLoginScreen();
    press({100, 100}, 0);
    press({200, 100}, 1);
    EXPECT_EQ(ripples(), 0);
    release(0);
    release(1);
    EXPECT_EQ(ripples(), 2);
    pass(200);
    EXPECT_EQ(ripples(), 2);
    pass(200);
    EXPECT_EQ(ripples(), 0);
}

TEST_F(Shell, ThereAreNoRipplesUnlessTheSystemValueAsksForThem) {
    putInStorage("Assets/Config/LoadJIT/sys.xml", R"(<root><item id="157" value="0"/></root>)");
    reachLoginScreen();
    tap(Point{100, 100});
    EXPECT_EQ(ripples(), 0);
}

} // namespace
