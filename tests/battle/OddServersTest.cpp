// A player who begins fights of every kind and turns back at any moment, on servers that answer late, lose links
// without a word, and leave the client in doubt about what is answered. He never sees another scene's fight, never
// waits in an empty scene, and is never stuck. CORVALLIN_ROUNDS lets more players play, from --gtest_random_seed on.
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/StepManager.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/chance.h"
#include "engine/files/files.h"
#include "guild/battle/GuildBattleMgr.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "practice/rules/items.h"
#include "raids/hunt/MysMgr.h"
#include "support/FightWalk.h"
#include "support/OddServer.h"
#include "support/Roaming.h"
#include "support/scratch.h"

#include <gtest/gtest-spi.h>

#include <sys/wait.h>
#include <unistd.h>

namespace {

// The longest that a sound game may keep him waiting: one answer at its latest, on top of the time
// in which a dead link is noticed.
constexpr Millis timeToFindALinkDead = 15'000, patience = OddServer::longestDelay + timeToFindALinkDead;
constexpr Millis timeToKnowARefusal = 9000; // by the silence alone

// Is no std::exception, so the handlers for those in attempt() and findTheWay() let it through and
// it ends the game in play().
struct Fault {
    std::string text;
};

bool isBattle(const StepEventInfo& event) {
    return event.eventType == StepEventInfo::TYPE_BATTLE || event.eventType == StepEventInfo::TYPE_HAND_BATTLE;
}

// Looks at the scene on show: it plays its own script, and has one in time, unless the server has refused it.
class SceneWatch : public Owner {
public:
    // An empty scene is timed from the loading of its map; a refusal, command 9002, stops the
    // time, since no script is to be expected then.
    explicit SceneWatch(const OddServer& server) : server(server) {
        MinorDispatcher::getInstance().addEventListener(SceneEvent::MAP_LOAD_COMPLETE, {this, &SceneWatch::begin});
        CustomSocket::getInstance().addCmdListener(9002, {this, [this](const SCMD9002&) { emptySince.reset(); }});
    }

    void look() {
        // exchange() gives the old value and stores the new one, so the condition reads "was
        // hidden, is shown now". A scene that came up since the last look starts the time even if
        // no map was loaded for it.
        if (!std::exchange(wasShown, MinorController::isSceneShown()) && wasShown)
            begin();
        if (!wasShown || StepManager::getInstance().inStep())
            emptySince.reset();
        // A dead link puts the limit off: with the scene empty since 10,000 ms and a link lost at
        // 12,000, patience is counted from 12,000.
        if (emptySince && now() - std::max(*emptySince, server.lostALinkAt()) > patience)
            throw Fault{nameOfScene() + " stays empty"};
        if (const int scene = sceneOfScript(); wasShown && scene != 0 && scene != stageModel().sceneId)
            throw Fault{nameOfScene() + " plays the script of scene " + std::to_string(scene)};
    }

private:
    static Millis now() { return EventLoop::getInstance().now(); }
    static std::string nameOfScene() { return "scene " + std::to_string(stageModel().sceneId); }

    int sceneOfScript() const {
        const StepManager& script = StepManager::getInstance();
        // Steps count from 1, and the first battle found decides. The search stops at the step
        // that ends the script; without a battle the answer is 0, which look() doesn't judge.
        for (int step = 1; script.inStep(); ++step)
            if (const StepEventInfo* event = script.getEventInfo(step); event && isBattle(*event))
                return server.sceneOfBattle(event->eventKey);
            else if (script.isEnded(step))
                break;
        return 0;
    }

    void begin() { emptySince = now(); }

    const OddServer& server;
    bool wasShown = false;
    std::optional<Millis> emptySince;
};

// He waits while something covers what he wants to tap, as the busy indicator does.
class PatientPlayer : public Roaming {
protected:
    using Roaming::tap;
    void tap(std::string_view button) {
        std::ignore = framesUntil([&] { return canTap(button); }, patience);
        Roaming::tap(button);
    }

    void tapIn(std::string_view viewName, std::string_view button) {
        const auto mayTap = [&] { return isShown(viewName) && reachable(*view(viewName).q(button)); };
        std::ignore = framesUntil(mayTap, patience);
        Roaming::tapIn(viewName, button);
    }

    bool canTap(std::string_view button) const {
        const Ref<DisplayObject> found = findShown(button);
        return found && reachable(*found);
    }

    void wait(Millis time) {
        std::ignore = framesUntil([] { return false; }, time);
    }

    [[nodiscard]] bool framesUntil(const std::function<bool()>& done, Millis limit) {
        // done is asked before the limit, so what is true already counts even with a limit of 0,
        // and so does what comes true in the last frame.
        for (const Millis end = clock->now() + limit; !done(); frames())
            if (clock->now() >= end)
                return false;
        return true;
    }
};

class OddGame : public FightWalk<PatientPlayer> {
public:
    explicit OddGame(int player) : player(player) {
        // dice serves the player and his server, chance the game itself; the player's number fixes
        // both.
        dice.seed(player);
        chance::seed(player);
    }

    // What has gone wrong, after the story that led there; empty when all was well.
    std::string play(const std::vector<int>& rounds) {
        // The login comes before the server turns odd, and a stage is played at the end whatever
        // rounds there were, even none. The first fault ends the game, so the story stops at it.
        try {
            loginByDay();
            meetTheServer();
            for (const int round : rounds)
                playRound(round);
            playAStage();
        } catch (const Fault& fault) {
            return story + "=> " + fault.text + '\n';
        } catch (const std::exception& error) {
            return story + "=> " + error.what() + '\n';
        }
        return "";
    }

private:
    struct Kind {
        const char* name;
        void (OddGame::*begin)();
    };
    static const std::vector<Kind> kinds;

    // The game is built by hand and not run by the test framework, which still demands a body.
    void TestBody() override {}

    void meetTheServer() {
        bag::give(game.session(), MysMgr::mapItem(1), 100);
        game.session().state().edit("currencies").set("a_power", 30'000);
        game.session().state().edit("plunder").set("left", 100);
        // The watch keeps a reference to the server, so the server is made first. Until the watch
        // is set, tick() looks at nothing, which leaves the login unwatched.
        server = std::make_unique<OddServer>(game, dice);
        watch = std::make_unique<SceneWatch>(*server);
        answerTime = server->delay();
        tell("the server " + server->mood());
    }

    void playRound(int round) {
        // Round 7 of player 3 throws dice seeded with 307, whatever was played before it.
        // shortened() depends on this: it leaves rounds out and expects the others to throw as
        // they did. The seeds of different players stay apart as long as rounds are below 100.
        dice.seed(100 * player + round);
        moveClock(60); // he has rested
        if (below(2))
            server->loseTheLinkAfter(below(5000));
        comeBackToThePages();
        // Half of the throws choose between the first two kinds, the other half among all 18. So
        // each of the first two comes with 1/4 + 1/36, about 28 times in 100, and each of the
        // others with 1/36.
        const Kind& kind = kinds[below(below(2) ? 2 : static_cast<int>(kinds.size()))];
        tell(std::to_string(round) + ": begins " + kind.name);
        isLetIn = false;
        const auto begin = [&] {
            // The way to the fight is walked without delay; fightAtOnce(), plunderAtOnce() and
            // fightForTheGuild() put the delay back just before they ask.
            game.setDelay(0);
            (this->*kind.begin)();
        };
        if (attempt(begin) || attempt(begin))
            stay();
        if (below(2))
            goHomeByTap();
        if (below(3) == 0)
            wait(below(OddServer::longestDelay));
        if (below(10) == 0)
            logOutAndIn();
        checkForErrors();
    }

    // For as long as he likes.
    void stay() {
        // One throw of 0 to 9 settles his mood: up to 2 he doesn't wait for the scene, up to 6 he
        // turns back soon after it shows, at 7 he watches a while, at 8 he leaves before the
        // result, and at 9 he stays for it.
        const int mood = below(10);
        if (mood <= 2)
            return wait(below(1000));
        const auto knows = [] { return MinorController::isSceneShown() || TipsManager::current(); };
        if (!framesUntil(knows, patience)) {
            // Only fightAtOnce() sets isLetIn, after switchScene() has agreed. For the other kinds
            // a missing scene may be a refusal and is just told.
            if (isLetIn)
                throw Fault{"the stage never comes"};
            return tell("sees no scene");
        }
        if (!MinorController::isSceneShown()) {
            tell("is told: " + takeWarning());
            return goHomeByTap();
        }
        tell("sees scene " + std::to_string(stageModel().sceneId));
        if (mood <= 6) {
            wait(below(3) * below(OddServer::longestDelay) / 2);
            return turnBack();
        }
        mood <= 7 ? watchAWhile() : watchToTheEnd(mood == 8);
    }

    void watchAWhile() {
        StepHandOut::multiple = 6;
        std::ignore = framesUntil([] { return StepManager::getInstance().inStep(); }, patience);
        wait(below(8000));
        turnBack();
    }

    void watchToTheEnd(bool turnsBackBeforeTheResult) {
        MinorController::getInstance()._isAutoHand = true;
        bool isOver = false, isRefused = false;
        // Both listeners write to the flags above through references, so listener is declared
        // after them and destroyed before them.
        const Owner listener;
        MinorDispatcher::getInstance().addEventListener(StepEvent::ALL_STEP_COMPLETE,
                                                        {&listener, [&isOver] { isOver = true; }});
        CustomSocket::getInstance().addCmdListener(9002,
                                                   {&listener, [&isRefused](const SCMD9002&) { isRefused = true; }});
        StepHandOut::multiple = 6;
        if (!framesUntil([] { return StepManager::getInstance().inStep(); }, patience)) {
            tell("is refused"); // or else the watch complains
            return turnBack();
        }
        // Has a side effect: asked once a frame, it also taps away the OK that would hold up the
        // battle.
        const auto hasEnded = [&] {
            if (canTap("OK")) // its time was up
                tap("OK");
            return isOver || isRefused || !MinorController::isSceneShown();
        };
        if (!framesUntil(hasEnded, 300'000))
            throw Fault{"the battle stands still"};
        if (isRefused) { // another fight that he had asked for has taken its place on the server
            tell("is refused");
            return turnBack();
        }
        wait(below(1000)); // in which the result isn't asked for
        if (turnsBackBeforeTheResult)
            return turnBack();
        const auto isTold = [] {
            return MinorController::getInstance().isResultShown() || !MinorController::isSceneShown();
        };
        if (!framesUntil(isTold, 2 * patience))
            throw Fault{"the battle has no result"};
        tell(MinorController::getInstance().isResultShown() ? "sees the result" : "sees no result");
        findTheWay();
    }

    void turnBack() {
        const auto mayTurnBack = [this] { return MinorController::isSceneShown() && canTap("_btnReturn"); };
        if (!framesUntil(mayTurnBack, 3000))
            return tell("sees no way back");
        tell("turns back");
        tap("_btnReturn");
    }

    void goHomeByTap() {
        if (!canTap("_B_m_btn_1"))
            return;
        tell("goes home");
        tap("_B_m_btn_1");
        wait(100);
    }

    // From a scene, a result, a question, a warning, the cave, or behind the busy indicator.
    void comeBackToThePages() {
        constexpr const char* waysOut[] = {
            "_btnReturn", "_L_btn_close_1", "_N_btn_bg_1", "_N_btn_close_1", "CANCEL", "OK", "NO", "_N_bitmap_fh"};
        const auto isBack = [this] { return !MinorController::isSceneShown() && canTap("_B_m_btn_2"); };
        // Each pass hides the tip, which could cover the buttons, taps the first way out in the
        // list that can be reached, and leaves five frames for it to take effect. If 15 seconds
        // don't bring him to the pages, findTheWay() decides whether he is stuck.
        for (const Millis end = clock->now() + timeToFindALinkDead; clock->now() < end; frames(5)) {
            TipsManager::hide();
            if (isBack())
                return;
            const auto way = std::ranges::find_if(waysOut, [this](const char* button) { return canTap(button); });
            if (way != std::end(waysOut))
                tap(*way);
        }
        findTheWay();
    }

    void logOutAndIn() {
        tell("logs out and in");
        server->keepTheLink();
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        wait(1000);
        login(Realm::veteran);
        wait(OddServer::longestDelay);
    }

    void playAStage() {
        tell("goes home to play a stage");
        findTheWay();
        // The loss comes within the first half of patience. The wait below then has at least 7500
        // + 9000 = 16,500 ms left, more than the 15,000 in which a dead link is noticed, so the
        // last stage begins on a link that is known to be good or has been replaced.
        server->loseTheLinkAfter(below(patience / 2));
        wait(patience + timeToKnowARefusal);
        if (MinorController::isSceneShown()) // of a fight that he had asked for
            findTheWay();
        tell("plays a stage");
        if (!MinorController::getInstance().switchScene(1))
            throw Fault{"he can't begin it: " + takeWarning()};
        if (!framesUntil(&MinorController::isSceneShown, patience))
            throw Fault{"he doesn't see it"};
        StepHandOut::multiple = 6;
        if (!framesUntil([] { return MinorController::getInstance().isResultShown(); }, 120'000))
            throw Fault{"he gets no result"};
        checkForErrors();
    }

    void fightByOrders() { enterStage("copy5"); }

    void fightAtOnce() {
        game.setDelay(answerTime);
        // A refusal is thrown as a plain exception and not as a Fault, so attempt() counts it as
        // in vain and he may try again.
        if (!MinorController::getInstance().switchScene(1 + below(4)))
            throw std::runtime_error(takeWarning());
        isLetIn = true;
    }

    void plunderAtOnce() {
        game.setDelay(answerTime);
        PVPController::getInstance().rob(jory);
    }

    // Whoever turns back stays in the hall, where he meets the next.
    void fightForTheGuild() {
        open(PopKey::UI_GUILD_BATTLE_MAIN);
        moveClock(15);
        game.setDelay(answerTime);
        // Kept to tell whether a link was lost since: that, like a fight that has closed or no
        // life left, excuses a missing rival. Otherwise he must be led on within 90 seconds.
        const Millis begin = clock->now();
        await("a rival", &MinorController::isSceneShown);
        if (below(2))
            return;
        wait(below(OddServer::longestDelay));
        turnBack();
        StepHandOut::multiple = 6;
        const auto isLedOn = [] { return MinorController::isSceneShown() || !guildBattle().IsFightOPen(); };
        if (!framesUntil(isLedOn, 90'000) && server->lostALinkAt() < begin && guildBattle()._life > 0)
            throw Fault{"he meets no further rival"};
    }

    // False when he has found no way to do it, as while another fight is under way.
    bool attempt(const std::function<void()>& deed) {
        testing::TestPartResultArray failures;
        // Failed checks inside the walk's helpers are caught here instead of failing the test, and
        // count like an exception: the deed was in vain. A Fault is not caught and ends the game.
        const testing::ScopedFakeTestPartResultReporter reporter(
            testing::ScopedFakeTestPartResultReporter::INTERCEPT_ALL_THREADS, &failures);
        try {
            deed();
            if (failures.size() == 0)
                return true;
            tell("in vain");
        } catch (const std::exception& error) {
            tell(std::string("in vain: ") + error.what());
        }
        findTheWay();
        return false;
    }

    void findTheWay() {
        try {
            // Who can't get home is stuck, so the plain exception becomes a Fault.
            findTheWayHome();
        } catch (const std::exception& error) {
            throw Fault{error.what()};
        }
    }

    void tick() override {
        constexpr Millis interval = 100;
        FightWalk::tick();
        // The watch looks once in 100 ms. A Fault from look() comes out of whichever wait was
        // turning the frames, so no step of the player has to ask the watch.
        if (!watch || clock->now() < nextLook)
            return;
        nextLook = clock->now() + interval;
        if (std::exchange(lastLoss, server->lostALinkAt()) != server->lostALinkAt())
            tell("(the link has died)");
        watch->look();
    }

    void checkForErrors() {
        for (const std::string& error : takeUncaughtErrors())
            throw Fault{"uncaught error: " + error};
        for (const std::string& complaint : faults.complaints())
            throw Fault{complaint};
    }

    void tell(const std::string& line) {
        SLOG::INFO(line);
        story += std::to_string(clock->now()) + " ms  " + line + '\n';
    }

    const int player;
    std::string story;
    std::unique_ptr<OddServer> server;
    std::unique_ptr<SceneWatch> watch;
    Millis nextLook = 0, lastLoss = 0;
    bool isLetIn = false; // to the stage of this round
};

// playRound() draws by index, so the first two have to stay in front, and a kind added or moved
// changes what a given seed plays.
const std::vector<OddGame::Kind> OddGame::kinds = {
    {"a stage at once", &OddGame::fightAtOnce}, // these two most often
    {"a plunder at once", &OddGame::plunderAtOnce},
    {"a stage", &OddGame::fightStage},
    {"a stage by hand", &OddGame::fightByOrders},
    {"the emblem tower", &OddGame::climbTheEmblemTower},
    {"a plunder", &OddGame::plunder},
    {"the arena", &OddGame::challengeInTheArena},
    {"a raid", &OddGame::raid},
    {"a raid of the guild", &OddGame::raidWithTheGuild},
    {"a raid on a discovered boss", &OddGame::attackADiscoveredBoss},
    {"the hall alone", &OddGame::runTheHallAlone},
    {"the hall in a pair", &OddGame::runTheHallInAPair},
    {"a team battle", &OddGame::fightInATeam},
    {"the cave", &OddGame::fightInTheCave},
    {"a hunt", &OddGame::hunt},
    {"the gem tower", &OddGame::climbTheGemTower},
    {"the boss tower", &OddGame::climbTheBossTower},
    {"the guild battle", &OddGame::fightForTheGuild},
};

struct Game {
    int player;
    std::vector<int> rounds;
};

// In a process of its own, as every walk.
std::string faultsIn(const Game& game) {
    const std::string report = scratchFolder() / "faults.txt";
    const pid_t process = fork();
    if (process == 0) {
        // Takes the previous game's files away, its report included, so each game starts from an
        // empty folder.
        for (const auto& left : std::filesystem::directory_iterator(scratchFolder()))
            std::filesystem::remove_all(left);
        // Never destroyed: _exit() runs neither destructors nor exit handlers, so Walk's closing
        // checks and the test framework's ending stay out of the child.
        static OddGame& played = *new OddGame(game.player);
        files::write(report, asBytes(played.play(game.rounds)));
        _exit(0);
    }
    int status = 0;
    waitpid(process, &status, 0);
    // A crash or a failing exit leaves a status other than 0; the report may then be missing, so
    // it isn't read.
    return status == 0 ? std::string(asText(files::read(report))) : "the game has ended too early";
}

// Leaves out the rounds that the fault doesn't need.
Game shortened(const Game& game) {
    Game shorter = game;
    // Each round is left out once, on top of those already dropped: if only 3 and 7 matter, ten
    // replays leave {3, 7}. A round stays out when any fault remains, even a different one.
    for (const int round : game.rounds) {
        Game without = shorter;
        std::erase(without.rounds, round);
        if (!faultsIn(without).empty())
            shorter = without;
    }
    return shorter;
}

std::string describe(const Game& game) {
    std::string rounds;
    for (const int round : game.rounds)
        rounds += (rounds.empty() ? "" : ", ") + std::to_string(round);
    // Written as a Game is initialised, like {5, {3, 7}}, so it can be put into the test as it
    // stands.
    return "{" + std::to_string(game.player) + ", {" + rounds + "}}";
}

TEST(OddServers, ShowEveryPlayerHisOwnFightAndKeepNobodyWaiting) {
    const char* asked = std::getenv("CORVALLIN_ROUNDS");
    // With the seed 5 and CORVALLIN_ROUNDS at 3, players 5, 6 and 7 play; without the variable
    // only the first does.
    const int first = GTEST_FLAG_GET(random_seed), players = asked ? std::stoi(asked) : 1;
    for (int player = first; player < first + players; ++player) {
        Game game{player, {0, 1, 2, 3, 4, 5, 6, 7, 8, 9}};
        if (faultsIn(game).empty())
            continue;
        game = shortened(game);
        ADD_FAILURE() << describe(game) << '\n' << faultsIn(game);
    }
}

} // namespace
