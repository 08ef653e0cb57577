/*
 * Sends the start-up's requests, notes the command numbers that arrive, and keeps the loading
 * indicator up while essential ones are missing. After a login, sending and waiting run side by
 * side: one timer sends a batch per call, another looks every 100 ms. The wait gives up after 6
 * seconds or once strict order is set on the socket.
 */
#include "pages/startup/MainEssentialProxy.h"

#include "core/time/TimeMgr.h"
#include "core/time/TimerManage.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"
#include "pages/startup/StartUp.h"
#include "ui/modal/Loading.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr Millis fadeTime = 500; // of the main screen, which takes no touch meanwhile
constexpr Millis lookInterval = 100, longestWait = 6000;

} // namespace

MainEssentialProxy::MainEssentialProxy() {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, [this](int cmd) { heard.insert(cmd); }});
    socket.addEventListener(CustomSocket::SOCKET_ERROR, {&wait, &Timer::stop}); // an alert waits for him
}

MainEssentialProxy& MainEssentialProxy::getInstance() {
    static auto& instance = forever(new MainEssentialProxy);
    return instance;
}

void MainEssentialProxy::requestEssentialData() {
    sentBatches = 0;
    heard.clear();
    TimerManage::getInstance().Add(0, {this, &MainEssentialProxy::sendNextBatch});
    awaitEssentials(fadeTime);
}

// Sends all batches in one go and keeps what was heard before, so if the essentials had already
// come, the first look finds nothing to wait for.
void MainEssentialProxy::requestAgain() {
    for (const Steps& batch : startUp().batches)
        runSteps(batch);
    runSteps(startUp().reconnection);
    awaitEssentials(0);
}

void MainEssentialProxy::awaitEssentials(Millis firstLook) {
    longestWaitEnds = EventLoop::getInstance().now() + longestWait;
    wait.start(firstLook, {this, &MainEssentialProxy::watchTheWait});
}

// Others show and hide the indicator too.
void MainEssentialProxy::watchTheWait() {
    // std::ranges::includes needs both ranges sorted, which the two sets are.
    const bool isReady =
        std::ranges::includes(heard, startUp().essentials) && !std::isnan(TimeMgr::getInstance().serverTime());
    const bool hasLoggedOut = CustomSocket::inStrictOrder;
    const bool isInVain = hasLoggedOut || EventLoop::getInstance().now() >= longestWaitEnds;
    // Yields the previous look's state, so the indicator is hidden only by the look that ends a
    // wait begun here. If the first look is ready, it is neither shown nor hidden.
    const bool waited = std::exchange(keepsWaiting, !isReady && !isInVain);
    if (keepsWaiting) {
        Loading::Show();
        wait.start(lookInterval, {this, &MainEssentialProxy::watchTheWait});
    } else if (waited) {
        Loading::Hide();
    }
}

void MainEssentialProxy::sendNextBatch() {
    // With three batches this is the fourth call, which only removes the timer.
    if (sentBatches == startUp().batches.size()) {
        sentBatches = 0;
        TimerManage::getInstance().Remove({this, &MainEssentialProxy::sendNextBatch});
        return;
    }
    runSteps(startUp().batches[sentBatches++]);
    CustomSocket::getInstance().echoes().markHere(); // a link that dies amid the answers is noticed
}
