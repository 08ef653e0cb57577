// Texts that several social screens use.
#pragma once

inline constexpr int okText = 1410;
