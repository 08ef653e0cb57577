// Who asks for the result of a run that later features have sent the player into. Each enters itself when it joins.
#pragma once

namespace runResults {

struct Request {
    void (*send)();
    int answer; // the command that brings the result
};

void setRequest(int copyType, Request request);
Request requestFor(int copyType); // throws when nobody has entered for the type

} // namespace runResults
