// An account's achievements. Most follow its state by themselves; these deeds leave no other trace.
#pragma once

class Session;

namespace achievements {

void countGift(Session& session);
void countSale(Session& session);

} // namespace achievements
