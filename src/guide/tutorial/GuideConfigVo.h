// A row of the tutorial's table: one step, with what starts it, what it shows, what ends it and what its end changes.
#pragma once

#include "engine/base/geometry.h"

#include <string>
#include <vector>

namespace NewerGuideDefine {

constexpr int GUIDE_TYPE_BTN = 1, GUIDE_TYPE_DIALOG = 2;
constexpr int FORCE_TYPE_OPTIONAL = 0, FORCE_TYPE_FORCE = 1;

constexpr std::string_view DIE_TRIGGER_TYPE_CLICK = "click";
constexpr std::string_view DIE_TRIGGER_TYPE_PANEL_OPEN = "PanelOpen";
constexpr std::string_view DIE_TRIGGER_TYPE_PANEL_CLOSE = "PanelClose";
constexpr std::string_view DIE_TRIGGER_VALUE_SCREEN = "screen";
constexpr std::string_view DIE_TRIGGER_VALUE_TARGET = "target";

} // namespace NewerGuideDefine

struct GuideConfigVo {
    static constexpr const char* table = "newer_guide.xml";
    static std::vector<GuideConfigVo> readAll(); // by rising id; throws when the table can't be read

    bool hasTarget() const { return TargetRect.width > 1 && TargetRect.height > 1; }
    bool hasPointer() const { return !CursorName.empty() && CursorName != "0"; }
    bool endsAtOnce() const { return dieTrigger.empty() || dieTrigger == "0"; }

    int id = 0;
    int type = 0;
    bool isValid = false;     // it is awake from the start
    std::string birthTrigger; // a `GUIDE_TRIGGER_` of `MGEvents`
    int birthTriggerV = 0;
    int lastId = 0; // the row whose start or end it follows
    std::string dieTrigger, dieTriggerV;
    Rect TargetRect{0, 0, 1, 1};
    double MaskAlpha = 0;
    std::string Reserved1;                 // a dialogue's line
    std::vector<int> InvalidWho, ValidWho; // the rows that its end kills, and those that it wakes
    std::string CursorName;

    // Nothing depends on these.
    int HandDir = 6, HandX = 0, HandY = 0;
    int ForceType = 0;
};
