// An account's heroes, for every rule that changes what they can do.
// Their values are never stored: they follow from template, level and gear.
#pragma once

class Session;

namespace heroes {

void pushRoster(Session& session);
void pushValues(Session& session); // every hero's, and the battle team's fight point

} // namespace heroes
