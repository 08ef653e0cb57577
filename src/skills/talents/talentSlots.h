// Draws an attribute or a skill into a slot of a layout, for the talent screen and the preview alike.
#pragma once

#include "ui/view/BaseView.h"

struct BaseSkillMainVo;
struct TalentAttr;

// A slot without a row is hidden.
void showAttributeSlot(BaseView& view, std::string_view slotName, const TalentAttr* attribute, int level);
void showSkillSlot(BaseView& view, std::string_view slotName, const BaseSkillMainVo* skill, int level);
