// A player who does a thing twice, each time until it is done, on servers that echo keep-alives as they like.
#include "core/display/PopKey.h"
#include "net/records/economy.h"
#include "pages/raceTabs.h"
#include "support/RacesWalk.h"
#include "support/StageWalk.h"

#include <gmock/gmock.h>

namespace {

constexpr int keepAlive = 106;

// The parameter is how long the echo of a keep-alive takes; nullopt stands for a server that does
// not echo at all.
class SecondTaps : public RacesWalk<StageWalk<Walk>>, public testing::WithParamInterface<std::optional<Millis>> {
protected:
    void SetUp() override {
        login(Realm::veteran);
        // False leaves a request to the server as usual; true marks the keep-alive as dealt with,
        // so that the only echo is the one sent from here.
        game.intercept = [this](Session& session, const Request& request) {
            if (request.cmd != keepAlive)
                return false;
            if (GetParam())
                session.later(*GetParam(), {this, [this] { game.sendAhead(frameOf(keepAlive, {})); }});
            return true;
        };
    }

    // Clears the log of requests before each deed, so that the count belongs to that deed alone: 0
    // means that the second tap was swallowed, 2 that one tap was sent twice.
    void expectAnother(int command, const std::function<void()>& deed) {
        for (int time = 1; time <= 2; ++time) {
            game.requests.clear();
            deed();
            game.settle();
            EXPECT_EQ(timesSent(command), 1) << command << ", time " << time;
            // With the echo 4000 away, the second deed may start before the first echo has come.
            pass(1000);
        }
    }
};

TEST_P(SecondTaps, AskAgain) {
    expectAnother(2502, [this] {
        tap("_T_btn_add_power");
        tapAndWait("CANCEL");
    });
    open(PopKey::UI_FAIRY_GET);
    expectAnother(4501, [this] { tap("_N_btn_qd"); });
    open(PopKey::FRIEND_MAIN_PANEL);
    expectAnother(1801, [this] {
        tapIn("friend700016", "_L_label_nametext");
        waitFor("_N_label_zhujuename");
        pass(600);
        tapAndWait("_guanbibtn");
    });
    expectAnother(2009, [this] {
        openCopy(12);
        tap("_L_btn_maoxian_3");
        awaitResult();
        tapAndWait("_L_btn_close_1");
        push(2501, SCMD2501{}); // or a server without echoes keeps him waiting
    });
}

TEST_P(SecondTaps, TurnTheReelsOfTheAdvanceAgain) {
    open(PopKey::YINGLING_ADVANCE);
    for (int run = 0; run < 2; ++run) {
        tap("_N_btn_ts");
        pass(100);
        // The button is locked while the reels turn, and its release marks the end of the run. The
        // second round proves that the release is a real one.
        EXPECT_FALSE(shown("_N_btn_ts")->touchable);
        await("the end of the run", [this] { return shown("_N_btn_ts")->touchable; });
        pass(300);
    }
}

TEST_P(SecondTaps, LeaveThePrizesOfTheRaceWithinReach) {
    open(PopKey::CHONG_BANG_LV);
    // Tapping the tab that is already open must not leave the prize button locked, so it is looked
    // at before each tap.
    for (int look = 0; look < 3; ++look) {
        EXPECT_TRUE(part("row101", "_N_btn_lq")->touchable) << look;
        tap("tab_" + std::to_string(PopKey::CHONG_BANG_LV));
        pass(1000);
    }
}

INSTANTIATE_TEST_SUITE_P(Echoes, SecondTaps, testing::Values(Millis{0}, Millis{4000}, std::nullopt));

} // namespace
