// Texts that several parts of the talents show.
#pragma once

inline constexpr int pickSkillText = 1632, durationText = 1650;
