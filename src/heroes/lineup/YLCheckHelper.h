// The team rules: the cost cap, one hero of an identity, and the mates' slots.
#pragma once

#include <optional>
#include <string>

namespace YLCheckHelper {

// Why the hero can't become captain, member or mate, as the picker's `mode` would make it. Other modes refuse nobody.
std::optional<std::string> refusal(int mode, int mercId);

// False, with the refusal as a warning tip, when the hero is being added (`select`) against the rules.
bool check(int mode, int mercId, bool select);

} // namespace YLCheckHelper
