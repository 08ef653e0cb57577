// Something bought for a friend, in either shop.
#pragma once

#include <string>

class Session;

namespace presents {

// Takes the diamonds, and the friend thanks by mail. False, with the request refused, when that cannot be.
[[nodiscard]] bool buy(Session& session, int friendId, const std::string& name, int price);

} // namespace presents
