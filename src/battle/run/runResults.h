// Who asks for the result of a run that later features have sent the player into. Each enters itself when it joins.
#pragma once

namespace runResults {

struct Request {
    void (*send)();
    int answer = 0; // the command that brings the result, unless the feature awaits it by itself
};

void setRequest(int copyType, Request request);
Request requestFor(int copyType); // throws when nobody has entered for the type

} // namespace runResults
