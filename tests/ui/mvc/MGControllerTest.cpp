/*
 * Checks the sweeps that MGController runs over its living controllers, and the life cycle of
 * Controller singletons. The features append their letter to a log owned by the test, so the log
 * shows which objects a sweep reached and in what order. The singleton logs into a static string
 * instead, because that has to outlast the instance.
 */
#include "ui/mvc/MGController.h"

#include "core/notify/GameDispatcher.h"

#include <gtest/gtest.h>

namespace {

struct Feature : MGController {
    Feature(std::string& log, char letter, bool refused = false) : log(log), letter(letter) {
        if (refused)
            throw std::logic_error("a singleton");
    }
    void disposeViewResource() override { log += letter; }
    void dispose() override {
        log += letter;
        whenDropped();
    }

    std::string& log;
    char letter;
    Handler<> whenDropped;
};

TEST(MGController, ASweepReachesTheLivingInTheOrderMade) {
    std::string log;
    const Feature a(log, 'a');
    // The base part is complete when the constructor throws, so it has to sign off again; a sweep
    // would otherwise reach a dead object.
    EXPECT_THROW(Feature(log, 'x', true), std::logic_error);
    auto gone = std::make_unique<Feature>(log, 'y');
    const Feature b(log, 'b'), c(log, 'c');
    gone.reset();

    MGController::disposeMgViewRes();
    EXPECT_EQ(log, "abc");
}

TEST(MGController, ASweepStandsControllersThatComeAndGo) {
    std::string log;
    Feature a(log, 'a');
    auto b = std::make_unique<Feature>(log, 'b');
    const Feature c(log, 'c');
    // Runs in the middle of a sweep: "n" is made, then the old "b" is destroyed before its turn.
    // The sweep must skip both, hence "ac"; the next one ends with "n", the youngest.
    a.whenDropped = {&a, [&] { b = std::make_unique<Feature>(log, 'n'); }};

    MGController::disposeMgStatics();
    EXPECT_EQ(std::exchange(log, {}), "ac");
    MGController::disposeMgViewRes();
    EXPECT_EQ(log, "acn");
}

struct Mail : Controller<Mail> {
    Mail() {
        // Asks for the instance while it is still being constructed, which must give this same
        // object and not start a second one.
        log += &getInstance() == this ? "made " : "twice ";
        GameDispatcher::addNotify("letter", {this, [] { log += "heard "; }});
    }
    void dispose() override { log += "disposed "; }

    static inline std::string log;
};

TEST(MGController, ASingletonIsMadeOnceAndAnewAfterItsDisposal) {
    EXPECT_EQ(Mail::existing(), nullptr);
    Mail::getInstance();
    Mail::getInstance().disposeStatic();
    EXPECT_EQ(Mail::existing(), nullptr);
    // Nobody hears this one: the handler went with the disposed instance, and sending makes no new
    // one.
    GameDispatcher::sendNotify("letter");
    Mail::getInstance();
    GameDispatcher::sendNotify("letter");
    EXPECT_EQ(Mail::log, "made disposed made heard ");
}

} // namespace
