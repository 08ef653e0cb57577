// The whole client against the practice server, both in this process, with the clock turned by hand.
// Each walk has its own storage, its own install folder (links to the pack) and free ports.
// It fails by itself on an uncaught error and on whatever a `FaultWatch` notices, unless it says that it means it.
#pragma once

#include "practice/PracticeServer.h"
#include "support/ControlTest.h"
#include "support/FaultWatch.h"
#include "support/FrameMeter.h"
#include "ui/view/BaseView.h"

class Walk : public ControlTest {
protected:
    Walk();
    ~Walk() override;

    // Before the start.
    void poseAs(std::string_view system, int screenWidth = 1080, int screenHeight = 1920); // "android", "ios", ...
    void useShippedFiles(); // the archive and the store of the build, so that the start unpacks and compares versions

    // Each goes on from where the walk stands, and throws when the client does not get there.
    void start(); // the loader runs; no time has passed yet
    void reachLoginScreen();
    void reachStartPanel();
    void chooseRealm(Realm realm); // on the start panel, which offers the new player's at first
    void reachMovie();             // as a new account
    void reachHeroPick();          // likewise; it skips the movie

    // As an account that has a role, up to the main screen with every start-up batch sent and answered.
    void login(Realm realm, bool closeBulletins = true);
    void login(bool closeBulletins = true) { login(Realm::level18, closeBulletins); }

    // Moves the date of server and client at once, as if nobody had played meanwhile; no timer runs for it.
    void moveClock(Seconds time);
    void moveToNextDay(); // to the next midnight

    // Opens a page by its key, as a link to it does, and waits for it.
    void open(int pageKey);
    void awaitPage(int key);

    // Pages and cells use the same names, so these look inside the view of that name.
    BaseView& view(std::string_view name);
    void tapIn(std::string_view viewName, std::string_view control);
    std::string textIn(std::string_view viewName, std::string_view label);

    void tapAndWait(std::string_view name); // a tap that opens or closes a window, with the time for its fade
    void type(std::string_view input, std::string_view text);
    std::string takeTip(); // the text of the warning that shows, which is closed

    // What follows the prefix in the names of the cells that a list has built, from the top.
    std::vector<int> rowsNamed(const std::string& prefix);

    static const std::string& text(int id);

    void push(int cmd, const Message& record); // from the server, unasked
    int timesSent(int cmd);

    // Lets time pass until the client has sent the command, and takes it off `game.requests`.
    Request expectSent(int cmd);

    // `passUntil` that throws, saying what was waited for.
    void await(std::string_view what, const std::function<bool()>& done, Millis limit = 15'000);

    // At any time in the walk: a fault with these words in its text is meant, and the walk fails without one.
    void expectFault(std::string_view words) { faults.expect(words); }

    std::string log() const;

    // Time stands still while the network has anything under way, so it never outruns a reply.
    void tick() override;
    bool waitsForTheWeb = true; // a walk that stalls a request switches this off

    PracticeServer practice;
    GameServer& game = practice.game;
    WebServices& web = practice.web;
    FaultWatch faults{game};
    FrameMeter meter;

private:
    bool started = false;
};
