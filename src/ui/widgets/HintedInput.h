// A text input that holds a hint until the player touches it. The hint is its text meanwhile, so a screen may send it
// as a default, or ask for `typed` alone.
#pragma once

#include "engine/text/TextInput.h"

class HintedInput : public TextInput {
public:
    HintedInput(double width, double height, std::string hint) : TextInput(width, height), hint(std::move(hint)) {}

    static Ref<HintedInput> over(TextField& label, std::string hint);

    void showHint() { setText(hint); }  // in place of what was typed
    void showHint(std::string another); // from now on
    std::string typed() const { return text() == hint ? std::string() : text(); }

    bool hintReturns = false; // when the input is left empty

protected:
    void init() override;

private:
    std::string hint;
};
