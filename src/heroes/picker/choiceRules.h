// How a mode's choice changes while the picker is open.
#pragma once

namespace choiceRules {

// Adds the hero or takes it out; a refusal shows its tip, and a change of the line-up goes to the server at once.
// True when the pick is all that the mode asks for.
bool toggle(int mode, int mercId);

// The line-up's choices become what the roster says, which after a refusal is not what was tapped. In the modes that
// use heroes up, a hero that has been locked since it was chosen is chosen no longer.
void followRoster(int mode);

} // namespace choiceRules
