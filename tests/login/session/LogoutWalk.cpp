/*
 * Walks a player through the ways a session can end (logout, reset, ban, expiry, refused login or
 * role) and checks what is left on the screen. The shared fixture first piles notices, tips and
 * alerts over the running game, then a test sends one notification and the fixture checks that the
 * layers are empty again. The later tests let the server end or refuse the session, and look for
 * the reason still being told and for the panel the player lands on.
 */
#include "Walk.h"

#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/alchemy/LianJinTipView.h"
#include "login/LoginController.h"
#include "net/CustomSocket.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "pages/ContentType.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "tips/awards/AwardTip3.h"
#include "tips/awards/awardRules.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"
#include "ui/modal/TipsManager.h"

namespace {

class LogoutWalk : public Walk {
protected:
    // Leaves the player logged in with pushes, a notice, tips and two alerts open at once. It must
    // run before expectNothingLeft, which also counts on the answers that these alerts report.
    void coverTheGame() {
        login();
        for (const char* push : {"marquee", "banner"})
            game.session().answer(push);
        game.session().send(103, SCMD103{19, 0, 100});
        waitFor("_N_Button_ok_1");
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::ENTER_GAME_NOTICE));
        make<LianJinTipView>()->open();
        AwardTip3::getInstance().showTip({{AwardType::gold, 0, 2500}}, "Yours");
        TipsManager::show("WarnTip", std::string("Careful"));
        // Both alerts report to this one handler, so answers gathers the close details of the two
        // together, in the order they close.
        const Alert::CloseHandler note{nullptr, [this](const CloseEvent& answer) { answers.push_back(answer.detail); }};
        Alert::show("Buy?", {.flags = Alert::YES | Alert::CANCEL, .modal = true, .closeHandler = note});
        Alert::show("Go on", {.closeHandler = note});
        // Waiting for these controls proves that the cover is really up. Without it, empty layers
        // after the logout would prove nothing.
        for (const char* control : {"marquee", "news", "_btnConfirm", "_close", "_itemPic", "_T_label_info"})
            waitFor(control);
    }

    // Time passes before the checks, so that something which opens late or closes slowly is caught
    // too. Although two alerts share the handler, exactly one entry of -1 is expected; a real
    // button choice or a second report would fail the comparison.
    void expectNothingLeft() {
        pass(2000);
        EXPECT_EQ(LayerMgr::TopLayer->numChildren(), 0);
        EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 0);
        EXPECT_TRUE(Alert::openAlerts().empty());
        EXPECT_FALSE(TipsManager::current());
        EXPECT_EQ(answers, std::vector{-1}) << "nobody has answered";
    }

    std::vector<int> answers;
};

} // namespace

// The second login shows that the logout did not break the marquee or the award tip: both must
// appear again, and the tip must carry the new text instead of "Yours".
TEST_F(LogoutWalk, NothingStaysOverTheLoginScreenOrComesBackWithTheNextLogin) {
    coverTheGame();
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    expectNothingLeft();

    login();
    game.session().answer("marquee");
    waitFor("marquee");
    AwardTip3::getInstance().showTip({{AwardType::wood, 0, 1}}, "The next player's");
    expectText("_txt1", "The next player's");
}

TEST_F(LogoutWalk, ThePageOnShowLeavesAndTheNextLoginBeginsAtHome) {
    const auto pageOnShow = [] { return MainContent::getInstance().currentPanel(); };
    const auto awaitPage = [&](int key) {
        // There may be no current panel for a while after a login, hence the null check before the
        // key is read.
        await("the page", [&] { return pageOnShow() && pageOnShow()->key == key; });
    };
    login();
    ShowContentEvent::send(ContentType::TYPE_SETTING);
    await("the settings", [&] { return pageOnShow()->key != PopKey::UI_MAIN_PAGE; });
    for (int logouts = 0; logouts < 2; ++logouts) { // the second from the home page
        // The reference keeps the old page alive past the logout, so that it can still be asked
        // whether it is active.
        const Ref<ContentView> page = pageOnShow();
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        EXPECT_FALSE(page->isActive());
        login();
        awaitPage(PopKey::UI_MAIN_PAGE);
        EXPECT_TRUE(pageOnShow()->isActive() && pageOnShow()->stage());
    }
}

TEST_F(LogoutWalk, AResetClearsTheLayersToo) {
    coverTheGame();
    GameDispatcher::sendNotify(ModuleCmuEvents::RESET_GAME);
    expectNothingLeft();
}

// The ban arrives while the player is still choosing a hero. Progress must fall back to 0 and the
// message must still be readable 2000 later.
TEST_F(LogoutWalk, ABanIsToldOverTheLoginScreen) {
    reachHeroPick();
    game.session().send(100, SCMD100{.a_state = SCMD100::Banned});
    pass(2000);
    EXPECT_EQ(LoginController::LoginProgress(), 0);
    EXPECT_TRUE(isShown("_T_label_info"));
}

TEST_F(LogoutWalk, TheReasonForARefusalOutlastsTheSession) {
    login();
    game.session().send(9002, SCMD9002{SCMD9002::ERROR_LOGIN_FAIL, "Your sign-in has expired."});
    await("the end of the session", [] { return LoginController::LoginProgress() == 0; });
    // The session is already over here; the extra time would expose a clean-up that takes the
    // message away with the rest.
    pass(2000);
    expectText("_T_label_info", "Your sign-in has expired.");
}

TEST_F(LogoutWalk, ALoginThatIsRefusedLeadsBackToTheStartPanel) {
    reachStartPanel();
    // The handler refuses request 100 itself and returns true for it alone, so the other requests
    // get false and are not claimed.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 100)
            session.refuse("This realm is full.");
        return request.cmd == 100;
    };
    tap("_N_btn_loginbtn");
    // The button just tapped has to be there again, which is how the return to the start panel
    // shows.
    waitFor("_N_btn_loginbtn");
    expectText("_T_label_info", "This realm is full.");
}

TEST_F(LogoutWalk, ARoleThatIsRefusedLeadsBackToTheLoginScreen) {
    // Request 101 is reached by two roads: a new player names a hero first, while one with a role
    // goes straight on from the start panel. Both must end at the login prompt with the same tip.
    for (const bool isNew : {true, false}) {
        game.intercept = [](Session& session, const Request& request) {
            if (request.cmd == 101)
                session.refuse("This role is locked.");
            return request.cmd == 101;
        };
        if (isNew) {
            reachHeroPick();
            type("nameField", "Rowan");
            tap("_N_btn_ksmx");
        } else {
            reachStartPanel();
            tap("_N_btn_loginbtn");
        }
        expectSent(101);
        EXPECT_EQ(takeTip(), "This role is locked.");
        waitFor("loginPrompt");
    }
    // With the refusals lifted an ordinary login has to succeed, so two refusals in a row leave
    // nothing behind that blocks it.
    game.intercept = {};
    login();
}

TEST_F(LogoutWalk, TheBusyIndicatorShowsUntilTheServerIsReached) {
    reachStartPanel();
    bool isBusy = false;
    // The indicator is sampled at the moment of connecting, because it is already gone by the time
    // request 100 has been seen.
    CustomSocket::getInstance().addEventListener(CustomSocket::CONNECT, {this, [&] { isBusy = Loading::isPlaying(); }});
    tap("_N_btn_loginbtn");
    expectSent(100);
    EXPECT_TRUE(isBusy);
    EXPECT_FALSE(Loading::isPlaying());
}
