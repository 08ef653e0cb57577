// The window in which the player writes a report to the game's makers, with two ways to be reached.
// SettingViewCtrl keeps it for the run; the two numbers stay from one opening to the next, for the same account.
#pragma once

#include "ui/windows/PopContainer.h"

class HintedInput;
class TextInput;

class BugReportView : public PopContainer {
public:
    BugReportView() : PopContainer(PopManager::WIN_TYPE_PART_SCREEN1) {}

    void setIsPop(bool open) override;

protected:
    void init() override;
    void onInitView() override;

private:
    Ref<TextInput> numberInputOver(std::string_view label, std::string_view inputName);
    void _N_btn_fsTouchHandler();
    void _N_btn_gbTouchHandler() { setIsPop(false); }

    Ref<HintedInput> content;
    Ref<TextInput> phone, messenger;
    int writerId = 0; // the account that typed the numbers
};
