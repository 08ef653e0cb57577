// Texts that several welfare screens use.
#pragma once

inline constexpr int claimText = 253, notOpenText = 508;
