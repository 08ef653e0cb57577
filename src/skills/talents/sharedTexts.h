// Texts that several parts of the talents show.
#pragma once

inline constexpr int pickSkillText = 1632, trainingTimeText = 1650;
