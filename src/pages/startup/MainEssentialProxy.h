// Fetches the player's state after a login: a batch of requests a frame, so that the replies don't all come at once.
// The first begins by clearing the models of the previous login. One for the run.
#pragma once

#include "engine/loop/Timer.h"

#include <cstddef>
#include <set>

class MainEssentialProxy : public Owner {
public:
    static MainEssentialProxy& getInstance();

    // For a reconnection: starts a run, or lets the one under way go on.
    void requestEssentialData();

    // For a login: from the first batch, for what is left of a run belonged to another session. Until the essentials
    // have come, a slow server keeps the player waiting.
    void restart();

    bool hasHeard(int cmd) const { return heard.contains(cmd); } // since the login

private:
    MainEssentialProxy();

    void sendNextBatch();
    void watchTheWait();

    std::size_t sentBatches = 0;
    std::set<int> heard;
    Millis longestWaitEnds = 0;
    Timer wait;
    bool keepsWaiting = false;
};
