// An account's one current task. What the player has done before it counts too. Each progress is pushed to the client.
#pragma once

class Session;

namespace tasks {

void countDeed(Session& session, int targetType); // for what leaves no other trace in the state
void catchUp(Session& session);                   // with the state; after each command it happens by itself
int experienceWithStage(int copyId);              // what its task adds to the experience of its first clearing
void finish(Session& session);                    // whatever its target

} // namespace tasks
