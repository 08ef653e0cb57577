// The form in which a player of a high VIP level may leave a messenger number and a telephone number.
#pragma once

#include "ui/windows/PopWindow.h"

class TextInput;

class VipMemberView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void onOpen() override;

private:
    Ref<TextInput> numberInputOver(std::string_view labelName);
    void send();

    Ref<TextInput> messenger, telephone;
};
