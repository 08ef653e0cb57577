// The base of the session's tests: the login's controllers between a recording channel, a recording login window
// and the practice server. The account has a role unless the test takes it away.
#pragma once

#include "login/ILoginView.h"
#include "net/CustomSocket.h"
#include "practice/PracticeServer.h"
#include "support/RecordingChannel.h"
#include "support/UiTest.h"

class Alert;
class LoginController;

class SessionTest : public UiTest {
protected:
    using Notes = std::vector<std::string>;

    struct RecordingView : ILoginView {
        virtual ~RecordingView() = default;

        bool isPop() const override { return open; }
        void setIsPop(bool shown) override;
        void showLoginPanel() override { panelVisible = true; }
        void hideLoginPanel() override { panelVisible = false; }
        void openLogin() override { calls.push_back("start panel"); }
        void onCreateRole() override { calls.push_back("create role"); }

        Notes calls;
        bool open = false, panelVisible = false;
    };

    SessionTest();
    ~SessionTest() override;

    void signIn(); // the channel login, and the server list that follows it
    void enter();  // what the start panel's enter button does
    void play();   // both; then what has been recorded so far is forgotten

    void push(int cmd, const Message& record);
    void pushError(int code);
    void loseLinkForGood();

    void listenFor(std::string_view notification); // its name goes into `heard`
    static std::string takeTip();                  // the text of the warning tip, which is then closed
    static Alert& theAlert();                      // throws unless exactly one is open
    void answerAlert(std::string_view button);
    static bool isRemembered(); // the account

    void tick() override;

    PracticeServer server;
    GameServer& game = server.game;
    CustomSocket& socket = CustomSocket::getInstance();
    RecordingChannel& channel = RecordingChannel::install();
    RecordingView view;
    LoginController& login;
    Notes heard;
};

std::string text(int id);
