// What an account has done today, counted under names of the features' own choosing. A new day starts all at 0.
#pragma once

#include <string_view>

class Session;

namespace daily {

int count(Session& session, std::string_view name);
void add(Session& session, std::string_view name, int times = 1);

// Counts one more, unless the day's allowance is used up.
[[nodiscard]] bool use(Session& session, std::string_view name, int allowance);

} // namespace daily
