// Texts that treasures and fairies both use.
#pragma once

inline constexpr int notYetText = 52, topLevelText = 761;
