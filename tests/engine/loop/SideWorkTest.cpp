/*
 * Hands jobs to SideWork and collects their results on the loop. Each result goes to a handler
 * tied to a Listener, so destroying the Listener shows what happens to answers nobody waits for.
 * The test runs twice, with and without holding the loop.
 */
#include "engine/loop/SideWork.h"

#include "support/LoopTest.h"

#include <thread>

using namespace std::chrono_literals;

namespace {

class SideWorkTest : public LoopTest, public testing::WithParamInterface<bool> {
protected:
    struct Listener : Owner {
        std::vector<int> heard;
    };

    SideWorkTest() {
        work.holdsTheLoop = GetParam();
        // When the loop is not held, it runs on the system clock, so real time passes while the
        // jobs work.
        if (!GetParam())
            loop.setClock(std::make_shared<SystemClock>());
    }

    template <class Todo>
    void give(Listener& listener, Todo todo) {
        work.run(todo, {&listener, [&listener](int result) { listener.heard.push_back(result); }});
    }

    SideWork& work = SideWork::getInstance();
};

TEST_P(SideWorkTest, ResultsComeBackInOrderToWhoeverStillListens) {
    const std::thread::id here = std::this_thread::get_id();
    Listener listener;
    auto gone = std::make_unique<Listener>();
    // The first job is the slowest, so later results would overtake it if order were not kept.
    give(listener, [] {
        std::this_thread::sleep_for(5ms);
        return 1;
    });
    give(*gone, [] { return 2; });
    give(listener, []() -> int { throw std::runtime_error("a slip"); });
    give(listener, [here] { return std::this_thread::get_id() == here ? 0 : 3; });
    gone.reset();

    EXPECT_TRUE(listener.heard.empty());
    // Four jobs give just two results: one listener is gone, and one job throws. The last gives 3
    // only if it ran on another thread.
    ASSERT_TRUE(turnUntil([&] { return listener.heard.size() == 2; }));
    EXPECT_EQ(listener.heard, (std::vector{1, 3}));
    EXPECT_EQ(takeUncaughtErrors(), std::vector<std::string>{"a slip"});
}

INSTANTIATE_TEST_SUITE_P(WithAClock, SideWorkTest, testing::Bool());

} // namespace
