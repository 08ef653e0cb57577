// Texts that several lists of guilds show.
#pragma once

inline constexpr int honourText = 1346;
