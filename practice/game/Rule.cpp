/*
 * Gathers rules by command number as file-scope objects are constructed, and hands them out in the
 * order of their registration.
 */
#include "practice/game/Rule.h"

#include "engine/base/singleton.h"

namespace {

std::map<int, std::vector<Rule::Function>>& rules() {
    // Built on first use, because rules in other files register before main in no fixed order.
    static auto& byCommand = forever(new std::map<int, std::vector<Rule::Function>>);
    return byCommand;
}

} // namespace

Rule::Rule(int cmd, Function function) {
    rules()[cmd].push_back(function);
}

std::vector<Rule::Function> Rule::of(int cmd) {
    return rules()[cmd];
}
