// Draws a member of a combo into the controls of the fragment "codex-member".
#pragma once

#include "ui/view/BaseView.h"

struct MercInitCfgVo;

struct CodexMember {
    const MercInitCfgVo* kind = nullptr; // null leaves the frame empty
    int grade = 1;                       // of the frame
    bool isCollected = false;            // else it is grey and marked
};

void showCodexMember(BaseView& view, std::string_view slotName, const CodexMember& member);
