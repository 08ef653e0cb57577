/*
 * Walks through the tutorial, a story and the pages of the guide. The fixture adds two shared
 * beginnings to GuideWalk: one brings a new player to the tutorial's second row, the other brings
 * the veteran to the advice page.
 */
#include "screens/Screen.h"

#include "support/GuideWalk.h"

namespace {

class GuideScreen : public GuideWalk<Screen> {
protected:
    // The way out of the tutorial is set before the login. Row 1 is then obeyed and row 2 awaited
    // but left open, so a further obey() in a test leads to row 3.
    void beginTutorial() {
        leaveTutorialTo(newPlayerId);
        login(Realm::newPlayer);
        awaitRow(1);
        obey();
        awaitRow(2);
    }

    void openAdvice() {
        login(Realm::veteran);
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::UI_RAIDERS_EQUIP));
        awaitPage(PopKey::UI_RAIDERS_EQUIP);
    }
};

} // namespace

TEST_F(GuideScreen, tutorialDialogue) {
    beginTutorial();
}

TEST_F(GuideScreen, tutorialPointer) {
    beginTutorial();
    obey();
    awaitRow(3);
}

TEST_F(GuideScreen, story) {
    login();
    tellStory(1);
    pass(500);
    for (int line = 2; line <= 4; ++line)
        nextLine();
}

TEST_F(GuideScreen, guideEntries) {
    loginAndOpen(PopKey::UI_RAIDERS_MAIN);
}

TEST_F(GuideScreen, guideCodex) {
    loginAndOpen(PopKey::UI_RAIDERS_MAIN2);
}

TEST_F(GuideScreen, guideTips) {
    loginAndOpen(PopKey::UI_RAIDERS_MAIN);
    tap("row2");
    awaitPage(PopKey::UI_RAIDERS_INFO);
}

TEST_F(GuideScreen, guideCareers) {
    loginAndOpen(PopKey::UI_RAIDERS_MER);
}

TEST_F(GuideScreen, guideStatusIcons) {
    loginAndOpen(PopKey::UI_RAIDERS_BUFF);
}

TEST_F(GuideScreen, guideBattleTips) {
    loginAndOpen(PopKey::UI_RAIDERS_BATTLE);
}

TEST_F(GuideScreen, guideAdvice) {
    openAdvice();
}

TEST_F(GuideScreen, guideAdviceEmpty) {
    openAdvice();
    tap("_N_btn_2");
    tap("_btn6");
    tap("_N_btn_2");
}
