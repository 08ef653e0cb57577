#include "ui/mvc/MGController.h"

#include <gtest/gtest.h>

namespace {

struct Feature : MGController {
    Feature(std::string& log, char letter, bool refused = false) : log(log), letter(letter) {
        if (refused)
            throw std::logic_error("a singleton");
    }
    void disposeViewResource() override { log += letter; }
    void disposeStatic() override {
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
    a.whenDropped = {&a, [&] { b = std::make_unique<Feature>(log, 'n'); }};

    MGController::disposeMgStatics();
    EXPECT_EQ(std::exchange(log, {}), "ac");
    MGController::disposeMgViewRes();
    EXPECT_EQ(log, "acn");
}

} // namespace
