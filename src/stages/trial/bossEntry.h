// Entering and sweeping a boss's copy, with every refusal and question on the way.
// A question keeps the copy that it was about, whatever becomes of the list meanwhile.
#pragma once

namespace bossEntry {

void enter(int copyId);
void sweep(int copyId);

} // namespace bossEntry
