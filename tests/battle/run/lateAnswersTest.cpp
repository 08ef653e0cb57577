// What no player may suffer from a server that answers late, in another order, or not at all. A gateway echoes each
// keep-alive at once, while the game's own answers come when the test sends them.
#include "battle/RunTest.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "battle/run/StepManager.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "net/records/cave.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "net/records/rob.h"
#include "net/records/teamBattles.h"
#include "pvp/joinPvp.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPEvent.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "raids/cave/CaveCtrl.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

constexpr int otherStage = 2;
constexpr Millis timeToLoad = 1000, timeForAnotherEcho = 3100;

class LateAnswers : public RunTest {
protected:
    LateAnswers() {
        game.setSilent(false);
        game.intercept = [this](Session& session, const Request& request) {
            if (request.cmd == keepAlive && keepAlivesForOneEcho != 0 && ++keepAlives % keepAlivesForOneEcho == 0)
                session.send(keepAlive);
            return true;
        };
    }

    static bool playsScriptOf(int steps) {
        const StepManager& script = StepManager::getInstance();
        return script.isEnded(steps) && !script.isEnded(steps - 1);
    }

    // Data has come since the last request, so the session doesn't send that again by itself.
    void loseTheLink() {
        tellSomething();
        game.drop();
        game.settle();
        takeSent();
        CustomSocket::getInstance().resume(); // as the login does
        game.settle();
    }

    void tellSomething() { push(105, SCMD105{1}); }

    int keepAlivesForOneEcho = 1; // 0: it echoes none

private:
    int keepAlives = 0;
};

// The state of the stage before comes last of all, and says nothing about the next script.
TEST_F(LateAnswers, NoStageStaysEmptyAfterOneThatWasRefusedOrLeftEarly) {
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"refused",
         [&] {
             push(notice, SCMD9002{1});
             push(stateRequest, SCMD2002{otherStage});
             pass(timeForAnotherEcho);
             run.exitScene();
         }},
        {"left early",
         [&] {
             run.exitScene();
             push(scriptRequest, walk(9));
             run.setFree(); // as the home page does
             push(stateRequest, SCMD2002{otherStage});
         }},
    };
    for (const auto& [name, end] : ends) {
        SCOPED_TRACE(name);
        enter(otherStage);
        end();
        enter(stage);
        push(scriptRequest, walk(1));
        push(stateRequest, SCMD2002{stage});
        EXPECT_TRUE(playsScriptOf(1));
        run.exitScene();
        run.setFree();
    }
}

TEST_F(LateAnswers, NoStageStaysEmptyForTheStateOfAnotherOne) {
    enter(stage);
    push(stateRequest, SCMD2002{stage});
    push(stateRequest, SCMD2002{otherStage});
    push(scriptRequest, walk(1));
    EXPECT_TRUE(playsScriptOf(1));
}

// A script names no scene, so the next stage has to wait for the first one's.
TEST_F(LateAnswers, NobodySeesTheFightThatHeHasLeftInTheNextStage) {
    enter(otherStage);
    run.exitScene();
    pass(timeToLoad);
    std::ignore = run.switchScene(stage);
    pass(timeToLoad);
    push(scriptRequest, walk(9));
    EXPECT_FALSE(screen.shown && playsScriptOf(9));

    run.setFree();
    enter(stage);
    push(scriptRequest, walk(1));
    EXPECT_TRUE(playsScriptOf(1));
}

// As the automatic fighting of a raid asks.
TEST_F(LateAnswers, NobodyPaysForASecondAttackWhileTheFirstIsStillToCome) {
    constexpr int attack = 2402;
    constexpr Millis interval = 1500;
    std::ignore = run.askForFight(attack);
    pass(interval);
    std::ignore = run.askForFight(attack);
    EXPECT_THAT(takeSent(), ElementsAre(attack)) << "before the answer that leads there";

    ASSERT_TRUE(run.enterPushedScene(SceneType::WORLD_BOSS));
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    pass(interval);
    std::ignore = run.askForFight(attack);
    EXPECT_THAT(takeSent(), Not(Contains(attack))) << "before its script";
    push(scriptRequest, walk(1));
    EXPECT_TRUE(playsScriptOf(1));
}

TEST_F(LateAnswers, NobodyLosesHisStageToANoticeAboutSomethingElse) {
    enter(stage);
    keepAlivesForOneEcho = 0;
    push(notice, SCMD9002{somethingElse});
    EXPECT_FALSE(run.isFree());
    EXPECT_FALSE(run.enterPushedScene(SceneType::PVP));
    push(scriptRequest, walk(1));
    EXPECT_TRUE(playsScriptOf(1));
}

TEST_F(LateAnswers, NobodyLosesHisStageToAnEchoThatWasAskedForBeforeIt) {
    keepAlivesForOneEcho = 0;
    CustomSocket::getInstance().echoes().markHere();
    game.settle();
    enter(stage);
    push(notice, SCMD9002{somethingElse});
    push(keepAlive, {});
    EXPECT_FALSE(run.isFree());
    push(keepAlive, {});
    EXPECT_TRUE(run.isFree());
}

// An echo after a notice tells of a refusal, and so does one that comes so late that an answer would have come too.
TEST_F(LateAnswers, NobodyIsBarredFromTheNextFightForLongerThanARefusalTakes) {
    const std::pair<const char*, std::function<void()>> waits[] = {
        {"for a fight", [&] { EXPECT_TRUE(run.askForFight(1902, 7)); }},
        {"in a stage", [&] { enter(stage); }},
        {"after an early turn back",
         [&] {
             enter(stage);
             run.exitScene();
         }},
    };
    const struct {
        const char* server;
        int keepAlivesForOneEcho;
        bool tellsOfIt;
        Millis earliest, latest;
    } refusals[] = {
        {"says so", 1, true, 0, 3100},
        {"says nothing", 1, false, 5900, 9100},
        {"says nothing, and skips keep-alives", 3, false, 5900, 9100},
        {"says nothing, and echoes no keep-alive", 0, false, 5900, 9100},
    };
    for (const auto& refusal : refusals)
        for (const auto& [name, wait] : waits) {
            SCOPED_TRACE(std::string("he waits ") + name + "; the server " + refusal.server);
            keepAlivesForOneEcho = refusal.keepAlivesForOneEcho;
            wait();
            const Millis begin = clock->now();
            if (refusal.tellsOfIt)
                push(notice, SCMD9002{1});
            while (!run.isFree() && clock->now() < begin + 30'000) {
                pass(100);
                if ((clock->now() - begin) % 1000 == 0)
                    tellSomething(); // so the link isn't lost
            }
            EXPECT_GE(clock->now() - begin, refusal.earliest);
            EXPECT_LE(clock->now() - begin, refusal.latest);
            run.exitScene();
            run.setFree();
        }
}

// A server may fight with a monster of the cave by itself, and only tell what is left in the cells.
TEST_F(LateAnswers, NobodyIsBarredFromTheNextFightOnceSomethingElseHasAnswered) {
    constexpr int cells = 5201;
    const struct {
        const char* server;
        int keepAlivesForOneEcho;
        bool fightMayFollow;
    } cases[] = {
        {"has never echoed anything", 0, false},
        {"echoes before it answers", 1, false},
        {"echoes after it has answered", 0, true},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.server);
        keepAlivesForOneEcho = c.keepAlivesForOneEcho;
        CaveCtrl::getInstance().fight(1, 1);
        game.settle();
        EXPECT_FALSE(run.isFree());
        push(cells, SCMD5201{});
        EXPECT_EQ(run.isFree(), !c.fightMayFollow);
        push(keepAlive, {});
        EXPECT_TRUE(run.isFree());
    }
}

TEST_F(LateAnswers, NobodyPaysTwiceForAChallengeBecauseHisLastMatchWasCalledOff) {
    constexpr int challenge = 5105, calledOff = 5512;
    PvpTeamOverServerCtr::getInstance();
    ASSERT_TRUE(run.askForFight(challenge));
    push(calledOff, SCMD5512{});
    std::ignore = run.askForFight(challenge);
    EXPECT_THAT(takeSent(), ElementsAre(challenge));
}

TEST_F(LateAnswers, NobodyPaysOnTheNextLinkForAStageThatWasRefused) {
    enter(stage);
    push(notice, SCMD9002{1});
    pass(timeForAnotherEcho);
    loseTheLink();
    EXPECT_THAT(takeSent(), Not(Contains(scriptRequest)));
}

TEST_F(LateAnswers, ARefusedStageCostsNoLoginAtAServerThatEchoesNothing) {
    keepAlivesForOneEcho = 0;
    int logins = 0;
    const Owner player;
    CustomSocket::getInstance().addEventListener(CustomSocket::CONNECT, {&player, [&logins] { ++logins; }});
    enter(stage);
    push(notice, SCMD9002{1});
    pass(20'000);
    EXPECT_EQ(logins, 0);
}

// Nothing has come since, so the session sends again by itself what it still wants.
TEST_F(LateAnswers, NobodyPaysOnTheNextLinkForAFightThatHeHasLeftOnASilentOne) {
    keepAlivesForOneEcho = 0;
    for (const int copy : {stage, SceneType::ARENA}) {
        enter(copy);
        run.exitScene();
        game.drop();
        EXPECT_THAT(takeSent(), IsEmpty()) << copy;
        run.disposeViewResource();
    }
}

TEST_F(LateAnswers, NobodyPaysOnTheNextLinkForAStageThatHeHasLeftYetItsFightIsHis) {
    enter(stage);
    run.exitScene();
    loseTheLink();
    EXPECT_THAT(takeSent(), Not(Contains(scriptRequest)));
    push(scriptRequest, walk(9));
    EXPECT_TRUE(run.isLeft());
}

class LatePlunders : public LateAnswers {
protected:
    static constexpr int first = 77, second = 78, resultRequest = 1903;

    LatePlunders() {
        joinPvp();
        PVPController::getInstance();
        GameDispatcher::addNotify(PVPEvent::SHOW_PVP_RESULT,
                                  {this, [this](Event& event) { shown.push_back(event.data.get<SCMD1903>().b_gold); }});
    }

    void begin(int plunder) {
        push(1902, SCMD1902{SceneType::PVP, plunder});
        ASSERT_TRUE(passUntil([this] { return screen.shown; }));
        push(scriptRequest, walk(1));
    }

    void leaveToItsEnd() {
        run.exitScene();
        pass(2000);
        run.setFree(); // as the home page does
        game.settle();
    }

    // Each brings as much gold as its number says.
    void answerAllThatIsAsked() {
        for (const Request& request : std::exchange(game.requests, {}))
            if (request.cmd == resultRequest)
                push(resultRequest, SCMD1903{.b_gold = request.as<int>()});
    }

    std::vector<int> shown;
};

TEST_F(LatePlunders, LoseNoResultWithTheLink) {
    begin(first);
    leaveToItsEnd();
    loseTheLink();
    answerAllThatIsAsked();
    EXPECT_THAT(shown, ElementsAre(first));
}

TEST_F(LatePlunders, BringEachItsOwnResult) {
    begin(first);
    leaveToItsEnd();
    begin(second);
    answerAllThatIsAsked();
    leaveToItsEnd();
    answerAllThatIsAsked();
    EXPECT_THAT(shown, ElementsAre(first, second));
}

// The server pushes each fight before the client asks for it, and then tells the scene's state once more.
TEST_F(LatePlunders, AreNotEmptyAfterOneThatWasLeft) {
    for (const int steps : {8, 9}) {
        push(1902, SCMD1902{SceneType::PVP, first});
        push(stateRequest, SCMD2002{SceneType::PVP});
        push(scriptRequest, walk(steps));
        ASSERT_TRUE(passUntil([this] { return screen.shown; }));
        push(stateRequest, SCMD2002{SceneType::PVP});
        EXPECT_TRUE(playsScriptOf(steps));
        run.exitScene();
        run.setFree();
    }
}

} // namespace
