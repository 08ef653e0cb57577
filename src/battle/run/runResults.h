// Who asks for the result of a run that later features have sent the player into. Each enters itself when it joins.
#pragma once

namespace runResults {

void setRequest(int copyType, void (*request)());
void request(int copyType); // throws when nobody has entered for the type

} // namespace runResults
