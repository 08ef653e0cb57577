// An account's one current task, for every rule whose deed counts towards it.
// It stands in the account's state; its progress is pushed to the client.
#pragma once

class Session;

namespace tasks {

void advance(Session& session, int targetType, int steps = 1); // only a task with that target moves on
void countGear(Session& session, int quality);                 // a piece that the account has just got
void countStage(Session& session, int copyId, int rate);
int experienceWithStage(int copyId); // what its task adds to the experience of its first clearing
void finish(Session& session);       // whatever its target

} // namespace tasks
