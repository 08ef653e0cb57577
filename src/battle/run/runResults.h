// Who asks for the result of a run that later features have sent the player into. Each enters itself when it joins.
#pragma once

#include "net/Asked.h"

namespace runResults {

using Request = Asked (*)();

void setRequest(int copyType, Request request);
Request requestFor(int copyType); // throws when nobody has entered for the type

} // namespace runResults
