/*
 * Ties the player's stay in a room to the page's time outside the pool. Going back to the pool
 * ends the countdown, withdraws an open question and takes the page out of the history. Going to
 * the background also stops the first two, then lets the derived page leave the room.
 */
#include "pvp/cards/RoomPage.h"

#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "pages/MainPanelHistory.h"
#include "ui/modal/Alert.h"

void RoomPage::init() {
    ContentView::init();
    constexpr int afterTheLinkIsClosed = -1; // the farewell then goes out once, on the next link
    Application::getInstance().deactivated.add({this, &RoomPage::onBackground}, afterTheLinkIsClosed);
}

void RoomPage::OnGetFromPool() {
    isInRoom = true;
}

void RoomPage::OnPutIntoPool() {
    isInRoom = false;
    MainPanelHistory::deleteOpenHistory(key);
    countdown.stop();
    withdrawQuestion();
}

void RoomPage::ask(int text, const Handler<>& agreed) {
    withdrawQuestion();
    question =
        Alert::show(LanguageConfig::Get(text), {.flags = Alert::YES | Alert::NO, .modal = true, .agreed = agreed});
}

void RoomPage::onBackground() {
    // The listener is added once in `init` and stays, so a page resting in the pool is called as
    // well and has no room to leave.
    if (!isInRoom)
        return;
    countdown.stop();
    withdrawQuestion();
    leaveForBackground();
}

void RoomPage::withdrawQuestion() {
    // The reference is weak, so a question that has already gone needs no closing. It is cleared
    // before the alert is closed.
    if (const Ref<Alert> open = std::exchange(question, {}).lock())
        open->removeAlert("NO");
}
