// What breaks into a session: another role on the same client, and a link that is lost at a bad moment.
#include "support/Roaming.h"

#include "battle/run/MinorController.h"
#include "battle/run/StepHandOut.h"
#include "core/config/AccountInfo.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/chance.h"
#include "engine/text/TextInput.h"
#include "home/hud/MainView.h"
#include "home/hud/MainViewCtrl.h"
#include "items/economy/EconomyManager.h"
#include "net/records/login.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "practice/cast.h"
#include "practice/rules/guilds.h"
#include "practice/rules/mail.h"
#include "practice/rules/runs.h"
#include "practice/rules/worldChat.h"
#include "support/RechargeWalk.h"
#include "support/RoomWalk.h"
#include "support/sights.h"
#include "ui/virtual/QVSprite.h"

#include <map>
#include <regex>
#include <set>

namespace {

using Tour = std::map<int, Sights>; // by the key of the page or window

// Breaks into sessions in two ways and compares what the client shows or sends afterwards. The
// role tests tour the pages and windows as a new player, then as a veteran, then as the new player
// again, and look for sights that only the veteran brought. The link tests drop the connection,
// either plainly or just before a chosen answer could leave, wait until the client has
// reconnected, and check that commands took effect once and that the player still has his page,
// his place and his words. LosingTheLink adds the dropping to whichever walking fixture a test
// needs.
class AnotherRole : public Roaming {
protected:
    // What a new player's screens show him while his role record is the server's last answer, and once all have come.
    struct Tours {
        Tour unanswered, answered;
    };

    AnotherRole() {
        // The flag is read when the event comes, not when the handler is added. Hence the server
        // falls silent right after the role record in one login and goes on answering in another.
        GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [this] { game.setSilent(endsWithTheRole); }});
    }

    // That open by their key alone.
    static std::vector<int> windows() {
        constexpr int highestKey = 2000;
        std::vector<int> keys;
        for (int key = 1; key <= highestKey; ++key)
            if (key != PopKey::LOGIN && key != PopKey::MAINVIEW && ContentPopDic::getTypeByKey(key) == 0 &&
                GameDispatcher::getInstance().hasEventListener(MGUIEvent::getUIEvent(key)))
                keys.push_back(key);
        return keys;
    }

    // Everything is gathered under the key of the page or window. What a screen leaves open is
    // dismissed before the next one, or its sights would be counted under the wrong key.
    Tour tour() {
        constexpr int keepAlive = 106;
        Tour seen;
        const auto look = [&](int key) {
            seen[key].merge(sightsOn(stage));
            overlays::dismissAll();
            game.session().send(keepAlive); // or the client would give up a silent link
            chance::seed(1);                // what the next screen leaves to chance is the same in every tour
        };
        for (const int key : pagesDealt()) {
            openPage(key);
            look(key);
        }
        // The list is made once, before the first window opens, so listeners that windows add do
        // not lengthen the tour.
        for (const int key : windows()) {
            try {
                GameDispatcher::sendNotify(MGUIEvent::getUIEvent(key));
            } catch (const std::bad_any_cast&) {
                continue; // it wants to be told more
            }
            frames(20);
            look(key);
            PopManager::getInstance().popBackAll({MainViewCtrl::view().get()});
        }
        return seen;
    }

    // The first tour sees a client that has its role record and nothing after it. The withheld
    // requests are then served by hand in the order they came, and the second tour sees the same
    // client with its answers.
    Tours toursOfTheNewPlayer() {
        game.requests.clear();
        endsWithTheRole = true;
        login(Realm::newPlayer);
        const auto askedForRole = std::ranges::find(game.requests, 101, &Request::cmd);
        // Copies what was asked after the role: of 100, 101, 102 and 103 it keeps 102 and 103. The
        // copy is made before the tour, whose own requests are therefore not served later. A 101
        // must have been sent, or the step would go past the end.
        const std::vector<Request> unanswered(askedForRole + 1, game.requests.end());
        Tours tours{.unanswered = tour()};

        endsWithTheRole = false;
        game.setSilent(false);
        for (const Request& request : unanswered)
            game.session().serve(request);
        pass(1000);
        tours.answered = tour();
        return tours;
    }

    void logOut() {
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        pass(1000);
    }

    // The time of day stays as it was, for that changes some screens too.
    void stayAwayForSixHours() {
        // In seconds, 21,600. The clock advances in milliseconds, hence the factor below, while
        // moveClock takes seconds and turns the same span back.
        constexpr Seconds sixHours = 6 * 3600;
        Application::getInstance().setActive(false);
        pass(100);
        clock->advance(sixHours * 1000);
        moveClock(-sixHours);
        Application::getInstance().setActive(true);
        waitFor("loginPrompt");
    }

    // Before any answer he sees what a fresh client shows. Later the world may have moved on, and a sight is the
    // veteran's when a screen showed it to him, and not to the new player before he came.
    void expectNothingOfTheVeteranAfter(const std::function<void()>& leave) {
        // This baseline comes from the same client before the veteran logs in, so it can hold
        // nothing of him.
        Tours fresh = toursOfTheNewPlayer();
        logOut();

        login(Realm::veteran);
        // Copied while he is still logged in, because the next login replaces the account's name.
        const std::string veteransName = AccountInfo::nickName;
        Tour veterans = tour();
        leave();

        const Tours now = toursOfTheNewPlayer();
        for (const auto& [key, sights] : now.unanswered)
            EXPECT_EQ(unlike(sights, fresh.unanswered[key]), Sights()) << "screen " << key << " before any answer";
        for (const auto& [key, sights] : now.answered) {
            Sights own = fresh.answered[key];
            own.merge(fresh.unanswered[key]);
            // A sight fails if the veteran's tour had it on this screen and neither of the first
            // two tours did. His name fails wherever it is part of a sight, even if he was not
            // shown it there.
            for (const std::string& sight : sights)
                if ((veterans[key].contains(sight) && !own.contains(sight)) || sight.find(veteransName) != sight.npos)
                    ADD_FAILURE() << "screen " << key << " shows " << sight;
        }
    }

private:
    // True from before the new player's login until his first tour is over. It is cleared before
    // the silence is lifted, so that a later role change does not mute the server again.
    bool endsWithTheRole = false;
};

TEST_F(AnotherRole, SeesNothingOfTheVeteranAfterALogOut) {
    expectNothingOfTheVeteranAfter([this] { logOut(); });
}

TEST_F(AnotherRole, SeesNothingOfTheVeteranAfterSixHoursInTheBackground) {
    expectNothingOfTheVeteranAfter([this] { stayAwayForSixHours(); });
}

// The base has to bring the server as game, along with expectSent and pass. They are reached
// through this, since a template does not look up plain names in a base that depends on its
// parameter.
template <class Base>
class LosingTheLink : public Base {
protected:
    static constexpr Millis longestBattle = 120'000;

    // The old requests are cleared first, so that a 100 from the login cannot pass for the new
    // one. Its reconnect mark must be 1, and a second is left for what follows.
    void awaitReconnection() {
        this->game.requests.clear();
        EXPECT_EQ(this->expectSent(100).template as<CCMD100>().e_ReConnect.value, 1);
        this->pass(1000);
    }

    void loseTheLink() {
        this->game.drop();
        awaitReconnection();
    }

    // The server carries the command out, but the link is gone before its answer has left.
    void loseTheAnswerTo(int cmd, const std::function<void()>& cause) {
        // The order matters. Silence keeps the server from answering on arrival, the drop takes
        // the link away, and only then is the request served, so the state changes while the
        // answer reaches nobody. Silence ends before the wait, or the reconnection would get no
        // answer either.
        GameServer& server = this->game;
        server.requests.clear();
        server.setSilent(true);
        cause();
        const Request request = this->expectSent(cmd);
        Session& session = server.session();
        server.drop();
        session.serve(request);
        server.setSilent(false);
        awaitReconnection();
    }
};

class LostLink : public LosingTheLink<RoomWalk<Roaming>> {
protected:
    // Returns on whichever comes first, so the caller has to ask again which of the two it was.
    void awaitTurnOr(const std::function<bool()>& other) {
        await(
            "a hero's turn", [&] { return isShown("turnArrow") || other(); }, longestBattle);
        pass(300);
    }

    // Taps a skill for one hero after another until the round's 2101 is sent. It counts on
    // loseTheAnswerTo having emptied the requests, for a 2101 left from the round before would end
    // the loop without an order.
    void giveOrders() {
        while (timesSent(2101) == 0) {
            waitFor("turnArrow");
            tap("_skill1");
            pass(300);
        }
    }

    void enterTheIntroductionsHandBattle() {
        login(Realm::newPlayer);
        // A failed ASSERT leaves this helper alone; the calling test goes on.
        ASSERT_TRUE(MinorController::getInstance().switchScene(MinorController::SCENE_ID_2_FALSE_BATTLE));
        tap("_N_canvas_speedHitArea");
    }
};

TEST_F(LostLink, AHandBattleOutlastsTheLossOfEveryRoundsAnswer) {
    enterTheIntroductionsHandBattle();
    const auto isOver = [] { return !MinorController::isSceneShown(); };
    int rounds = 0;
    for (awaitTurnOr(isOver); !isOver(); awaitTurnOr(isOver)) {
        // Bounds a battle that never ends: 29 rounds may be played, and the 30th fails.
        ASSERT_LT(++rounds, 30);
        loseTheAnswerTo(2101, [this] { giveOrders(); });
    }
    // With a single round nothing would have been played after a lost answer.
    EXPECT_GT(rounds, 1);
    EXPECT_EQ(runs::last(game.session())->handBattle(), nullptr);
    findTheWayHome();
}

TEST_F(LostLink, AStageGivesItsResultAndItsGoldOnce) {
    login();
    const auto gold = [] { return EconomyManager::getInstance().economy().gold; };
    const auto goldAtFirst = gold();
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    tap("_N_canvas_speedHitArea");
    await(
        "a fight", [] { return StepHandOut::status() == StepStauts::STAUTS_BATTLE; }, longestBattle);
    loseTheLink();
    awaitResult(longestBattle);
    pass(300);
    loseTheAnswerTo(2004, [this] { tap("_L_btn_close_1"); });
    findTheWayHome();
    // Exact on purpose: with 500 at first and a loot of 40 it must be 540, and 580 would mean that
    // the repeated command paid twice.
    EXPECT_EQ(gold(), goldAtFirst + runs::last(game.session())->loot.gold);
    // Entering again shows that the finished run does not block the next.
    EXPECT_TRUE(MinorController::getInstance().switchScene(1));
}

TEST_F(LostLink, AnEntryWhoseAnswerIsLostBeginsOneRun) {
    login();
    loseTheAnswerTo(2000, [] { EXPECT_TRUE(MinorController::getInstance().switchScene(1)); });
    awaitResult(longestBattle);
    EXPECT_EQ(game.session().state()["runCount"].toInt(), 1);
}

TEST_F(LostLink, ARoomStillGetsItsGuestAndItsBattle) {
    login(Realm::veteran);
    open(PopKey::PVP_OVER_SERVER_ROOM);
    loseTheAnswerTo(5501, [this] { tap("_N_btn_build"); });
    awaitPage(PopKey::PVP_OVER_SERVER_TEAM);
    loseTheLink();
    EXPECT_EQ(currentPage(), PopKey::PVP_OVER_SERVER_TEAM);
    tapAndWait("_btn_kspp");
    tapAndWait("YES");
    loseTheLink();
    // The requests were cleared after the drop, so this 2002 was sent since then.
    expectSent(2002);
    pass(1000);
    loseTheLink();
    watchAndConfirm();
    findTheWayHome();
}

TEST_F(LostLink, AHallRoomStillGetsItsRun) {
    login(Realm::veteran);
    open(PopKey::YLD_COPY_ENTRANCE_TWO);
    tap("_N_btn_build");
    awaitPage(PopKey::YLD_COPY);
    loseTheAnswerTo(4904, [this] { tap("_N_btn_next"); });
    awaitPage(PopKey::YLD_COPY_ENEMY_TWO);
    inviteAndAwaitTheGuest("_N_btn_yaoqing", text(1897));
    loseTheLink();
    EXPECT_EQ(currentPage(), PopKey::YLD_COPY_ENEMY_TWO);
    loseTheAnswerTo(4912, [this] { tapAndWait("_N_btn_fight"); });
    watchAndConfirm();
    // The answers to both the building and the fight were lost, so a command carried out twice
    // would show as 2 here.
    EXPECT_EQ(game.session().state()["dailyCounts"]["hallTeamRuns"].toInt(), 1);
    EXPECT_EQ(game.session().state()["dailyCounts"]["hallRooms"].toInt(), 1);
    findTheWayHome();
}

TEST_F(LostLink, AnOpenQuestionCanStillBeAnswered) {
    login();
    tap("_T_btn_add_power");
    waitFor("OK");
    loseTheLink();
    // The reconnection must neither close the question nor lay a second one over it.
    EXPECT_EQ(Alert::openAlerts().size(), 1u);
    tap("OK");
    expectText("_T_txt_power", "156/120");

    tap("_T_btn_add_power");
    waitFor("OK");
    // Refusal is set before the drop, so that the client cannot return at once and has to offer a
    // retry. The first tap below presses Retry, after refusal has ended; the second answers the
    // question about power, which is still open.
    game.setRefusing(true);
    game.drop();
    expectText("OK", "Retry");
    game.setRefusing(false);
    tap("OK");
    awaitReconnection();
    tap("OK");
    expectText("_T_txt_power", "216/120");
    findTheWayHome();
}

TEST_F(LostLink, APurchaseWhoseAnswerIsLostIsMadeOnce) {
    login();
    tap("_T_btn_add_power");
    waitFor("OK");
    loseTheAnswerTo(2503, [this] { tap("OK"); });
    // One purchase gives 60, as the test above shows with 156 and 216, so a second one would be
    // visible here.
    expectText("_T_txt_power", "156/120");
    findTheWayHome();
}

class PageOnALostLink : public LosingTheLink<Roaming> {
protected:
    using Questions = std::multiset<std::pair<int, Bytes>>;

    void SetUp() override { login(Realm::veteran); }

    // Without what lasts longer than a link: settings, marks of what was seen, gifts' contents, and the player's own
    // rating and listings.
    Questions takeQuestions() {
        static const std::set<int> askedOnce{104, 106, 1298, 2600, 3902, 4014, 4206, 9006};
        // Settles first, so that requests still on their way are counted. The exchange empties the
        // record, and each call therefore returns only what was asked since the last one.
        game.settle();
        Questions asked;
        for (const Request& request : std::exchange(game.requests, {}))
            if (!askedOnce.contains(request.cmd))
                asked.emplace(request.cmd, request.body);
        return asked;
    }

    // The client hears nothing of it.
    void loseTheLinkWhileOthersAct() {
        // The session is taken before the drop and acted on after it, so the client can learn of
        // the letter, the line and the news only by asking again. The running number keeps the
        // texts of several losses apart. The player needs at least one guild mate.
        Session& session = game.session();
        game.drop();
        const std::string number = std::to_string(++losses);
        mail::send(session, "Letter " + number, "You were away.");
        worldChat::say(session, cast::players().front().id, "Line " + number);
        guilds::post(session, {.who = guilds::mates(session).front(), .text = "News " + number});
        awaitReconnection();
    }

    Sights steadySights() const {
        // Drops sights whose path ends in one of these names right before the colon: one ending in
        // "/_lv: 12" goes, one ending in "/_lvUp: 12" stays.
        static const std::regex restless(
            "/(_lv|_L_label_time|_N_ver_name|_N_ver_diamond|_N_label_zdlnum|_N_bitmap_choose"
            "|_N_bitmap_hdicon|_N_label_small): ");
        Sights seen = sightsOn(stage);
        std::erase_if(seen, [](const std::string& sight) { return std::regex_search(sight, restless); });
        return seen;
    }

    // Goes home first, so that the page is opened anew even if it was the current one, and throws
    // away what the home page asked.
    void openFromHome(int key) {
        openPage(PopKey::UI_MAIN_PAGE);
        takeQuestions();
        openPage(key);
        frames(15);
    }

    // Throws std::bad_cast if the named object is not a text input.
    void write(std::string_view input, std::string_view words) {
        dynamic_cast<TextInput&>(*waitFor(input)).setText(words);
    }

    // The list's offset, which falls below zero as the list is scrolled up. Without a QVSprite on
    // the page, at(0) throws.
    static double placeInTheList() {
        return MainContent::getInstance().currentPanel()->getClassChildren<QVSprite>().at(0)->y();
    }

private:
    int losses = 0;
};

TEST_F(PageOnALostLink, ShowsWhatItWouldShowIfItWasOpenedAfresh) {
    for (const int key : pagesDealt()) {
        SCOPED_TRACE("page " + std::to_string(key));
        openFromHome(key);
        const Questions asked = takeQuestions();
        loseTheLinkWhileOthersAct();
        const Questions askedAgain = takeQuestions();
        // What the page asked on opening must be asked exactly once more after the loss. Further
        // questions do not fail the test.
        for (const auto& question : asked)
            EXPECT_EQ(askedAgain.count(question), 1u) << question.first;

        const Sights seen = steadySights();
        openFromHome(key);
        EXPECT_EQ(unlike(seen, steadySights()), Sights());
    }
}

TEST_F(PageOnALostLink, KeepsThePlayersPlaceChoiceAndWords) {
    openFromHome(PopKey::MAIL);
    drag({320, 640}, {320, 480}, 10);
    pass(1500);
    const double place = placeInTheList();
    // Without this the comparison below would also hold for a list that never moved.
    EXPECT_LT(place, 0);
    loseTheLinkWhileOthersAct();
    EXPECT_EQ(placeInTheList(), place);

    openFromHome(PopKey::UI_TRADE_BUY);
    for (const char* control : {"_N_btn1", "_N_sbtn2"}) {
        tap(control);
        pass(500);
    }
    write("searchInput", "Hammer");
    const Sights narrowed = steadySights();
    loseTheLinkWhileOthersAct();
    EXPECT_EQ(unlike(narrowed, steadySights()), Sights());
    expectText("searchInput", "Hammer");

    openFromHome(PopKey::GUILD);
    write("notice", "Feast at eight");
    loseTheLinkWhileOthersAct();
    expectText("notice", "Feast at eight");
}

using LostLinkInAPayment = LosingTheLink<RechargeWalk<Roaming>>;

TEST_F(LostLinkInAPayment, TheDiamondsComeOnce) {
    login();
    const int diamonds = AccountInfo::diamond;
    openStorefront();
    tapWithin("tier3", "_R_btn_buy");
    loseTheAnswerTo(4204, [this] { tap("OK"); });

    game.setRefusing(true);
    // The payment is answered while there is no link, so the diamonds may not change until the
    // client is back. Then 600 must come, not 1200.
    game.drop();
    answerPracticePayment(true);
    expectText("OK", "Retry");
    EXPECT_EQ(AccountInfo::diamond, diamonds);
    game.setRefusing(false);
    tap("OK");
    awaitReconnection();
    EXPECT_EQ(AccountInfo::diamond, diamonds + 600);
    EXPECT_FALSE(NativeAlert::current());
    findTheWayHome();
}

} // namespace
