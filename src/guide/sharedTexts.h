// Texts that the story and the tutorial both show.
#pragma once

inline constexpr int tapHintText = 316;
