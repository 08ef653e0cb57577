/*
 * Queues the announced heroes and, after a delay, has News open the window for the first. From
 * then on the window itself calls takeNext at each closing tap until the queue is empty.
 */
#include "summon/share/YingLingShareController.h"

#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "net/records/summon.h"
#include "summon/share/YingLingShareView.h"
#include "tips/News.h"

namespace {

constexpr Millis delayBeforeShowing = 1200;

} // namespace

YingLingShareController::YingLingShareController() : window(0) {
    _Socket.addCmdListener(1542, {this, &YingLingShareController::onNewHeroes});
    whenLoggedOut({this, &YingLingShareController::forget});
}

bool YingLingShareController::takeNext() {
    if (needShowArr.empty())
        return false;
    currentCfgId = needShowArr.front();
    needShowArr.pop_front();
    return true;
}

void YingLingShareController::onNewHeroes(const SCMD1542& record) {
    // A new record replaces the heroes still waiting from the one before.
    needShowArr.clear();
    for (const SCMD1542Info& hero : record.a_arr)
        needShowArr.push_back(hero.a_yinglingId.value);
    // Spent timers are dropped here and not in showNext, which one of them is calling.
    delays.remove_if([](const Timer& delay) { return !delay.running(); });
    delays.emplace_back().start(delayBeforeShowing, {this, &YingLingShareController::showNext});
}

void YingLingShareController::showNext() {
    // isUnread is asked first, so that no hero leaves the queue while the window is still busy.
    if (!News::getInstance().isUnread(*window) && takeNext())
        News::getInstance().tell({this, [this] { window->fadeIn(); }}, &*window);
}

void YingLingShareController::forget() {
    needShowArr.clear();
    delays.clear();
}
