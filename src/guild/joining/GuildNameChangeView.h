// The window in which an officer renames the guild, for diamonds. `GuildContentCtrl` holds it.
#pragma once

#include "ui/windows/PopWindow.h"

class HintedInput;

class GuildNameChangeView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void onOpen() override;

private:
    void askThePrice();
    void rename(const std::string& newName);

    Ref<HintedInput> nameInput;
};
