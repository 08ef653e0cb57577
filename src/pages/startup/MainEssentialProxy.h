// Fetches the player's state: after a login a batch of requests a frame, so that the replies don't all come at once,
// and again on each new link. Until the essentials have come, a slow server keeps the player waiting. One for the run.
#pragma once

#include "engine/loop/Timer.h"

#include <cstddef>
#include <set>

class MainEssentialProxy : public Owner {
public:
    static MainEssentialProxy& getInstance();

    void requestEssentialData(); // for a login; begins with the first batch
    void requestAgain();         // for a link that has come back

    bool hasHeard(int cmd) const { return heard.contains(cmd); } // since the login

private:
    MainEssentialProxy();

    void sendNextBatch();
    void awaitEssentials(Millis firstLook);
    void watchTheWait();

    std::size_t sentBatches = 0;
    std::set<int> heard;
    Millis longestWaitEnds = 0;
    Timer wait;
    bool keepsWaiting = false;
};
