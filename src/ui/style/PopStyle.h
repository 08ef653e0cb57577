// The styles of pop-up windows. Only the numbers count: above 1 a window covers those below it,
// above 2 it gets the frame of the layout "PopContainer" + style + ".ui".
#pragma once

namespace PopStyle {

constexpr int STYLE_MAINVIEW = -1;
constexpr int STYLE_NONE = 0;
constexpr int STYLE_NORMAL = 1;
constexpr int STYLE_FULL_NONE = 2;

} // namespace PopStyle
