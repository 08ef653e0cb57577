// The window in which the player writes a report to the game's makers, with two ways to be reached.
// SettingViewCtrl keeps it for the run; the two numbers stay from one opening to the next, for the same role.
#pragma once

#include "ui/windows/PopWindow.h"

class HintedInput;
class TextInput;

class BugReportView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void onOpen() override;

private:
    Ref<TextInput> numberInputOver(std::string_view label, std::string_view inputName);
    void _N_btn_fsTouchHandler();

    Ref<HintedInput> content;
    Ref<TextInput> phone, messenger;
};
