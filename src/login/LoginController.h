// The course of a login, from the channel's answer to the main screen and back. It lives for the run and owns the two
// helpers that serve a session meanwhile: one watches the link, the other takes the server's pushes.
#pragma once

#include "boot/game/LoginSource.h"
#include "engine/loop/Timer.h"
#include "login/session/LinkWatch.h"
#include "login/session/SessionPushes.h"
#include "ui/mvc/MGController.h"

#include <optional>

class ILoginView;
struct SCMD100;
struct SCMD101;
struct SCMD102;
struct SCMD9002;

class LoginController : public Controller<LoginController>, private LoginSource {
public:
    static constexpr int LOGIN_STAT_LOGIN_UI = 1; // the server has answered the login
    static constexpr int LOGIN_STAT_MAIN_UI = 2;  // the role has arrived

    LoginController();
    static int LoginProgress() { return LoginSource::progress(); } // 0 before both; asking makes no controller

    void setLoginView(ILoginView& view) { loginView = &view; } // before `go`; not owned

    void go();            // opens the login screens
    void showLoginView(); // after the channel login: the server list and the start panel
    void login();         // to the address in ConfigManager; nothing while connected
    void gotoMainView();
    void logout();            // ends the session and opens the login screens again
    void clearLoginRuntime(); // only ends the session, and takes its tips and panels off the layers

    // Between ServerList::list and its cache file. A file that can't be read or written is logged, no more.
    static void getServerList();
    static void saveServerList();

    bool isFirstLogin = false; // a role made in this run has yet to play the introduction battles

private:
    int loginProgress() const override { return reached; }
    void openLogin() override { go(); }

    ILoginView& view() const;
    void setListening(bool on);
    void dismissOverlays() const;
    void acceptAccount(int id);
    void abandonAttempt();
    void leaveUnanswered();
    void endRefusedSession();

    void onChannelLogin(Event& event);
    void onConnect();
    void onLinkLost();
    void onLoginReply(const SCMD100& reply);
    void onRoleCreated(const SCMD102& reply);
    void onRole(const SCMD101& role);
    void onError(const SCMD9002& error);

    ILoginView* loginView = nullptr;
    LinkWatch link;
    SessionPushes pushes;
    bool listening = false;
    bool hasConnected = false;                   // a further connection is a reconnection
    Timer answer;                                // a notice has come, which may have been it
    std::optional<std::string> refusal;          // why the server has not accepted what the channel gave
    int reached = 0;                             // the progress
    bool isAccepted = false;                     // the server has named the account: it has a role
    std::optional<std::pair<int, int>> lastRole; // its server and its account
};
