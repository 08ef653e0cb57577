// Tests expect the texts that stand in the code, as with a pack that has no words of its own for them. Walks that look
// at the screens as a player does take the pack's words back.
#pragma once

void leaveOutWordings();
void takeWordingsBack();
