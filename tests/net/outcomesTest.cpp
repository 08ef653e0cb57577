// Orders of one kind, whose outcomes don't say which they are about.
#include "net/records/emblems.h"
#include "net/records/notices.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

namespace {

// Behind servers that echo keep-alives at once, ahead of all else, or four seconds late, or never.
class Outcomes : public PracticeTest, public testing::WithParamInterface<std::optional<Millis>> {
protected:
    static constexpr int keepAlive = 106, notice = 9002, details = 1801;
    static constexpr int advance = 1222; // the server refuses each emblem with an even number

    Outcomes() {
        // An odd emblem is answered with SCMD1222 and an even one with a notice, and neither reply
        // carries the emblem's number.
        game.intercept = [this](Session& session, const Request& request) {
            if (request.cmd == advance && request.as<CCMD1222>().a_id % 2 == 0)
                session.send(notice, SCMD9002{});
            else if (request.cmd == advance)
                session.send(advance, SCMD1222{1});
            else if (request.cmd != keepAlive)
                session.send(request.cmd);
            else if (GetParam())
                session.later(*GetParam(), {this, [this] { game.sendAhead(frameOf(keepAlive, {})); }});
            return true;
        };
        // The reply names no emblem, so this can only credit workedOn, which the order's
        // then-handler must have set before this listener runs.
        socket.addCmdListener(advance, {this, [this](const SCMD1222&) { told.insert("done " + workedOn); }});
        connect();
        socket.sendMessage(details);
        game.settle();
    }

    void order(int emblem) {
        const std::string name = std::to_string(emblem);
        socket.sendMessage(advance, CCMD1222{emblem})
            .then({this, [this, name] { workedOn = name; }})
            .otherwise(
                {this, [this, name](bool isRefused) { told.insert((isRefused ? "refused " : "lost ") + name); }});
    }

    std::string workedOn;
    std::multiset<std::string> told;
};

TEST_P(Outcomes, AreToldEachOfItsOwnOrderWhateverOvertakesThem) {
    // Replies lag 1500 ms behind while an order goes out each 400 ms, so 12, 13 and 14 leave
    // before 11 has its answer.
    game.setDelay(1500);
    for (const int emblem : {11, 12, 13, 14, 15}) {
        order(emblem);
        socket.sendMessage(details);
        pass(400);
    }
    // Outlasts echoes that are 4000 ms late on top of the delay.
    pass(10'000);
    // The multiset is sorted, so this is not the order of arrival, and an outcome that was told
    // twice would show up twice.
    EXPECT_THAT(told, testing::ElementsAre("done 11", "done 13", "done 15", "refused 12", "refused 14"));
}

INSTANTIATE_TEST_SUITE_P(Echoes, Outcomes, testing::Values(Millis{0}, Millis{4000}, std::nullopt));

} // namespace
