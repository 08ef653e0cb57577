// The gift codes: a field and a button for the newbie card and for the media card. The fields keep what was typed.
// `WelfareCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class HintedInput;

class DHView : public ContentView {
public:
    void onActive() override;

private:
    struct CodeForm;

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    void setUpForm(const CodeForm& form);
    void showNewbieButton();
    void setInput(bool shown);

    std::vector<Ref<HintedInput>> inputs;
};
