// Texts that several ways of growing use.
#pragma once

inline constexpr int lentText = 111, tooFewDiamondsText = 244;
