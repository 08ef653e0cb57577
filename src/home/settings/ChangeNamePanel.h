// The settings page's rename panel: it tests the new name, has the price confirmed and hands the name to the
// controller. The page holds it; it stays as it is whatever the server answers.
#pragma once

#include "ui/view/ModuleBaseView.h"

class TextInput;

class ChangeNamePanel : public ModuleBaseView {
protected:
    void init() override;
    void onInitView() override;

private:
    void buildInput();
    void onFocusOut();
    void clearInput();
    void toggleAnnouncement();
    void confirm();

    Ref<TextInput> input;
};
