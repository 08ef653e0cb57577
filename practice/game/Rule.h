// What a command does beyond its answers. A rule stands at file scope in rules/<feature>.cpp and lasts for the run:
// `const Rule wear(1203, [](Session& session, const Request& request) { ... });`. It runs before the answers go out.
#pragma once

#include "practice/game/Kept.h"
#include "practice/game/Session.h"
#include "practice/game/hooks.h"
#include "practice/game/recordValues.h"
#include "practice/game/worldClock.h"

class Rule {
public:
    using Function = void (*)(Session&, const Request&);

    Rule(int cmd, Function function);

    static std::vector<Function> of(int cmd);
};
