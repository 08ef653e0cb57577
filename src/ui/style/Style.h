// One entry of the style sheet: which pictures of the UI atlas a widget shows and how they are cut.
// Shared and never changed. Fields that its kind lacks are empty.
#pragma once

#include "engine/base/Owner.h"
#include "engine/base/geometry.h"

#include <string>

struct TextStyle {
    std::string font = "Verdana";
    int size = 12;
    std::string color = "0x000000";
    std::string align = "left";
    bool bold = false, underline = false, italic = false;
    int leading = 0, indent = 0, leftMargin = 0, rightMargin = 0;
    std::string target, url;
};

struct Style {
    enum class Kind { textFormat, button, canvas, panel, scrollBar, tabBar };

    Kind kind = Kind::canvas;
    std::string name;

    // Canvases and panels; the grid also serves buttons and tab bars.
    std::string skin;
    Rect rect;
    bool isPlain() const { return rect.width == 0 && rect.height == 0; } // drawn whole, not as nine slices

    // Buttons and tab bars.
    std::string upSkin, downSkin, disabledSkin, selectedUpSkin;
    Ref<const Style> textFormat, filters;

    // Panels.
    std::string closeUpSkin, closeDownSkin, closeDisabledSkin;
    int titleHeight = 0, titleStyle = 0;

    // Scroll bars.
    std::string trackUpSkin, thumbUpSkin;
    int paddingLeft = 0;
    Rect trackRect, thumbRect;

    // Text formats.
    TextStyle text;
};
