// Takes a prepaid card's number and password. They stay between openings, until another role logs in.
#pragma once

#include "pages/ContentView.h"

class HintedInput;

class IngameChargeView : public ContentView {
protected:
    void init() override;
    void onInitView() override;

private:
    Ref<HintedInput> inputOver(std::string_view labelName, int promptText, std::size_t longest);

    Ref<HintedInput> number, password;
};
