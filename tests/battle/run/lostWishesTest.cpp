// What a player suffers when his link dies while a fight, its script or its result is on the way.
#include "battle/RunTest.h"
#include "battle/run/SceneType.h"
#include "core/notify/GameDispatcher.h"
#include "login/LoginController.h"
#include "net/CustomSocket.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "net/records/rob.h"
#include "pvp/joinPvp.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPEvent.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

// Both numbers travel in both directions: a test pushes them as the server's message and looks for
// the same number among the requests that the client has sent.
constexpr int plunder = 1902, resultRequest = 1903;

// A link can die in two ways here: loseTheLink closes it openly, while loseTheLinkInSilence leaves
// the client to miss its echoes. Both end with resume, and what takeSent returns afterwards tells
// which wishes were repeated. The silent way doesn't empty the list of sent requests, so a test
// does that itself where an earlier request could pass for a repeated one.
class LostWishes : public RunTest {
protected:
    LostWishes() {
        game.setSilent(false);
        // While the flag is false a keepAlive stays unanswered, although the link itself is still
        // open.
        game.intercept = [this](Session& session, const Request& request) {
            if (request.cmd == keepAlive && echoes)
                session.send(keepAlive);
            return true;
        };
        CustomSocket::getInstance().addEventListener(CustomSocket::CONNECT, {this, [this] { ++links; }});
        CustomSocket::getInstance().echoes().markHere(); // the server echoes, so its silence will tell
        game.settle();
    }

    void tellSomething() { push(105, SCMD105{1}); }

    void resume() {
        CustomSocket::getInstance().resume(); // as the login does
        game.settle();
    }

    // The client notices it by itself, and comes back.
    void loseTheLinkInSilence() {
        const int before = links;
        game.dropInSilence();
        // The next link has to be answered again, or it would fall silent like the last one.
        echoes = true;
        // A failure leaves just this helper, not the test that called it, so the test would go on
        // without resume.
        ASSERT_TRUE(passUntil([&] { return links > before; }, 60'000));
        resume();
    }

    void loseTheLink(Millis time = 0) {
        tellSomething();
        game.drop();
        game.settle();
        // Drops what was sent up to the loss. Requests from the wait and from the new link stay in
        // the list for the test.
        takeSent();
        pass(time);
        resume();
    }

    int links = 0;
    bool echoes = true;
};

// Its state has come, so the first echo counts as skipped.
TEST_F(LostWishes, AStageIsAskedForAgainWhenItsLinkHasDiedBeforeTheScript) {
    echoes = false; // it is on its way when the link dies
    enter(stage);
    pass(200);
    push(stateRequest, SCMD2002{stage});
    takeSent();
    loseTheLinkInSilence();
    EXPECT_THAT(takeSent(), Contains(scriptRequest));
}

TEST_F(LostWishes, TheIntroductionIsAskedForAgainWhenItsLinkHasDiedBeforeTheScript) {
    LoginController::getInstance().isFirstLogin = true;
    echoes = false; // it is on its way when the link dies
    enter(MinorController::SCENE_ID_1_FALSE_BATTLE);
    pass(200);
    push(stateRequest, SCMD2002{MinorController::SCENE_ID_1_FALSE_BATTLE});
    takeSent();
    loseTheLinkInSilence();
    EXPECT_THAT(takeSent(), Contains(scriptRequest)) << "nobody can turn back from it";
}

// The notice is no refusal of the script, so the wish has to outlive both the notice and the link.
TEST_F(LostWishes, TheIntroductionIsAskedForAgainAfterANoticeAboutSomethingElse) {
    LoginController::getInstance().isFirstLogin = true;
    enter(MinorController::SCENE_ID_1_FALSE_BATTLE);
    push(notice, SCMD9002{somethingElse});
    pass(3100);
    loseTheLink();
    EXPECT_THAT(takeSent(), Contains(scriptRequest)) << "nobody can turn back from it";
}

// Unlike a script, a fight must not be wished for twice: its request went out on the old link, and
// the new one has to stay without it.
TEST_F(LostWishes, NobodyPaysOnTheNextLinkForAFightThatHeAskedForOnTheLast) {
    ASSERT_TRUE(run.askForFight(plunder, 7));
    takeSent();
    loseTheLink();
    EXPECT_THAT(takeSent(), Not(Contains(plunder))) << "it may be paid, and its player may be elsewhere";
}

TEST_F(LostWishes, ARunThatHasEndedIsNotAskedForOnTheNextLink) {
    run.enterPushedScene(SceneType::WORLD_BOSS);
    push(scriptRequest, walk(1)); // while its pictures load
    echoes = false;               // nothing comes after that
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    // Shows that the state was really asked for during the run, without which the last check would
    // prove nothing. Taking the request also empties the list.
    EXPECT_THAT(takeSent(), Contains(stateRequest));
    run.exitScene();
    ASSERT_TRUE(passUntil([this] { return run.isFree(); }));
    loseTheLinkInSilence();
    EXPECT_THAT(takeSent(), Not(Contains(stateRequest))) << "its script would play in the next run";
}

class LostPlunders : public LostWishes {
protected:
    // Brings a plunder as far as its one-step script, so the tests begin with a result still to
    // come. ASSERT_TRUE can't be used in a constructor, hence the ignored answer of passUntil.
    LostPlunders() {
        joinPvp();
        PVPController::getInstance();
        GameDispatcher::addNotify(PVPEvent::SHOW_PVP_RESULT,
                                  {this, [this](Event& event) { shown.push_back(event.data.get<SCMD1903>().b_gold); }});
        push(plunder, SCMD1902{SceneType::PVP, 77});
        std::ignore = passUntil([this] { return screen.shown; });
        push(scriptRequest, walk(1));
    }

    std::vector<int> shown;
};

TEST_F(LostPlunders, TheResultIsAskedForAgainWhenTheLinkHasDiedInSilence) {
    echoes = false;
    pass(2000);
    EXPECT_THAT(takeSent(), Contains(resultRequest));
    tellSomething();
    loseTheLinkInSilence();
    EXPECT_THAT(takeSent(), Contains(resultRequest));
}

TEST_F(LostPlunders, TheResultIsAskedForAgainAfterANoticeAboutSomethingElse) {
    pass(2000);
    EXPECT_THAT(takeSent(), Contains(resultRequest));
    push(notice, SCMD9002{somethingElse});
    pass(3100);
    loseTheLink();
    EXPECT_THAT(takeSent(), Contains(resultRequest));
}

// The second refusal is final. The loop first sees the original request, then its repetition after
// a lost link; after the next loss there is none.
TEST_F(LostPlunders, ABattleThatTheServerNoLongerKnowsIsNotAskedAboutForEver) {
    pass(2000);
    for (int refusal = 0; refusal < 2; ++refusal) {
        EXPECT_THAT(takeSent(), Contains(resultRequest));
        push(notice, SCMD9002{1});
        pass(3100);
        loseTheLink();
    }
    EXPECT_THAT(takeSent(), Not(Contains(resultRequest)));
    push(resultRequest, SCMD1903{.b_gold = 500});
    EXPECT_THAT(shown, ElementsAre(500)) << "late, but his";
}

} // namespace
