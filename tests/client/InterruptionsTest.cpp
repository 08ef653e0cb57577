// What breaks into a session: another role on the same client, and a link that is lost at a bad moment.
#include "client/Roaming.h"

#include "battle/run/MinorController.h"
#include "battle/run/StepHandOut.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/text/TextField.h"
#include "items/economy/EconomyManager.h"
#include "net/records/login.h"
#include "practice/rules/runs.h"
#include "support/RechargeWalk.h"
#include "support/RoomWalk.h"

#include <map>
#include <set>

namespace {

using Texts = std::set<std::string>;
using Tour = std::map<int, Texts>; // by page

void collectTexts(const DisplayObject& object, Texts& texts) {
    if (!object.visible() || object.alpha() == 0)
        return;
    if (const auto* label = dynamic_cast<const TextField*>(&object))
        texts.insert(label->name + ": " + label->text());
    if (const auto* container = dynamic_cast<const Sprite*>(&object))
        for (const Ref<DisplayObject>& child : container->children())
            collectTexts(*child, texts);
}

class AnotherRole : public Roaming {
protected:
    enum class Answers { given, heldBack };

    Tour tour(Answers answers) {
        constexpr int keepAlive = 106;
        Tour seen;
        game.setSilent(answers == Answers::heldBack);
        for (const int key : pagesDealt()) {
            game.session().send(keepAlive); // or the client would give up a silent link
            openPage(key);
            collectTexts(stage, seen[key]);
            TipsManager::hide();
        }
        game.setSilent(false);
        return seen;
    }

    void logOut() {
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        pass(1000);
    }

    void stayAwayForSixHours() {
        Application::getInstance().setActive(false);
        pass(100);
        clock->advance(6 * 3'600'000);
        Application::getInstance().setActive(true);
        waitFor("loginPrompt");
    }

    // A text is the veteran's when a page showed it to him, and not to the new player before he came.
    void expectNothingOfTheVeteranAfter(const std::function<void()>& leave) {
        login(Realm::newPlayer);
        Tour own = tour(Answers::heldBack);
        for (auto& [key, texts] : tour(Answers::given))
            own[key].merge(texts);
        logOut();

        login(Realm::veteran);
        const std::string veteransName = AccountInfo::nickName;
        Tour veterans = tour(Answers::given);
        leave();

        login(Realm::newPlayer);
        for (const Answers answers : {Answers::heldBack, Answers::given})
            for (const auto& [key, texts] : tour(answers))
                for (const std::string& text : texts)
                    if ((veterans[key].contains(text) && !own[key].contains(text)) ||
                        text.find(veteransName) != text.npos)
                        ADD_FAILURE() << "page " << key << (answers == Answers::given ? "" : ", before any answer,")
                                      << " shows " << text;
    }
};

TEST_F(AnotherRole, SeesNothingOfTheVeteranAfterALogOut) {
    expectNothingOfTheVeteranAfter([this] { logOut(); });
}

TEST_F(AnotherRole, SeesNothingOfTheVeteranAfterSixHoursInTheBackground) {
    expectNothingOfTheVeteranAfter([this] { stayAwayForSixHours(); });
}

template <class Base>
class LosingTheLink : public Base {
protected:
    static constexpr Millis longestBattle = 120'000;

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
    void awaitTurnOr(const std::function<bool()>& other) {
        await(
            "a hero's turn", [&] { return isShown("turnArrow") || other(); }, longestBattle);
        pass(300);
    }

    void giveOrders() {
        while (timesSent(2101) == 0) {
            waitFor("turnArrow");
            tap("_skill1");
            pass(300);
        }
    }

    void enterTheIntroductionsHandBattle() {
        login(Realm::newPlayer);
        ASSERT_TRUE(MinorController::getInstance().switchScene(MinorController::SCENE_ID_2_FALSE_BATTLE));
        tap("_N_canvas_speedHitArea");
    }
};

TEST_F(LostLink, AHandBattleOutlastsTheLossOfEveryRoundsAnswer) {
    enterTheIntroductionsHandBattle();
    const auto isOver = [] { return !MinorController::isSceneShown(); };
    int rounds = 0;
    for (awaitTurnOr(isOver); !isOver(); awaitTurnOr(isOver)) {
        ASSERT_LT(++rounds, 30);
        loseTheAnswerTo(2101, [this] { giveOrders(); });
    }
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
        "a fight", [] { return StepHandOut::status == StepStauts::STAUTS_BATTLE; }, longestBattle);
    loseTheLink();
    awaitResult(longestBattle);
    pass(300);
    loseTheAnswerTo(2004, [this] { tap("_L_btn_close_1"); });
    findTheWayHome();
    EXPECT_EQ(gold(), goldAtFirst + runs::last(game.session())->loot.gold);
    EXPECT_TRUE(MinorController::getInstance().switchScene(1));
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
    expectSent(2002);
    pass(1000);
    loseTheLink();
    watchAndConfirm();
    findTheWayHome();
}

TEST_F(LostLink, AnOpenQuestionCanStillBeAnswered) {
    login();
    tap("_T_btn_add_power");
    waitFor("OK");
    loseTheLink();
    EXPECT_EQ(Alert::openAlerts().size(), 1u);
    tap("OK");
    expectText("_T_txt_power", "156/120");

    tap("_T_btn_add_power");
    waitFor("OK");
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

using LostLinkInAPayment = LosingTheLink<RechargeWalk<Roaming>>;

TEST_F(LostLinkInAPayment, TheDiamondsComeOnce) {
    login();
    const int diamonds = AccountInfo::diamond;
    openStorefront();
    tapWithin("tier3", "_R_btn_buy");
    loseTheAnswerTo(4204, [this] { tap("OK"); });

    game.setRefusing(true);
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
