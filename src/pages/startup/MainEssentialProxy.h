// Fetches the player's state after a login in eleven batches, one a frame, so that the replies don't all come at once.
// The first batch begins by clearing the models of the previous login. One for the run.
#pragma once

#include "engine/base/Owner.h"

#include <cstddef>

enum class BatchSlot;

class MainEssentialProxy : public Owner {
public:
    static MainEssentialProxy& getInstance();

    // For a reconnection: starts a run, or lets the one under way go on.
    void requestEssentialData();

    // For a login: from the first batch, for what is left of a run belonged to another session.
    void restart();

    static void request(BatchSlot slot); // that one slot, at once

private:
    MainEssentialProxy() = default;

    void sendNextBatch();

    std::size_t sentBatches = 0;
};
