// Fetches the player's state after a login: a batch of requests a frame, so that the replies don't all come at once.
// The first begins by clearing the models of the previous login. One for the run.
#pragma once

#include "engine/base/Owner.h"

#include <cstddef>

class MainEssentialProxy : public Owner {
public:
    static MainEssentialProxy& getInstance();

    // For a reconnection: starts a run, or lets the one under way go on.
    void requestEssentialData();

    // For a login: from the first batch, for what is left of a run belonged to another session.
    void restart();

private:
    MainEssentialProxy() = default;

    void sendNextBatch();

    std::size_t sentBatches = 0;
};
