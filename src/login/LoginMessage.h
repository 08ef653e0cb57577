// The notifications of the login screens, on the game dispatcher.
// A name without a remark has no payload.
#pragma once

#include "core/notify/notifications.h"

#include <string_view>

namespace LoginMessage {

constexpr std::string_view selectServer = "selectServer";     // the player wants to see the servers
constexpr std::string_view selectServerId = "selectServerId"; // the chosen ServerEntry
constexpr std::string_view START_MOVIE_END = "startMovieEnd";
constexpr std::string_view userDataUpdate = "userDataUpdate"; // the level and experience of AccountInfo are new

using MGEvents::MAIN_SYS_NOTIC_CHANGE;

} // namespace LoginMessage
