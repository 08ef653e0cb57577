/*
 * The hint sits in the field as ordinary text, so a player who types exactly the hint counts as
 * having typed nothing.
 */
#include "ui/widgets/HintedInput.h"

#include "engine/text/TextField.h"

Ref<HintedInput> HintedInput::over(TextField& label, std::string hint) {
    Ref<HintedInput> input = make<HintedInput>(label.width(), label.height(), std::move(hint));
    input->cover(label);
    return input;
}

void HintedInput::showHint(std::string another) {
    hint = std::move(another);
    showHint();
}

void HintedInput::init() {
    TextInput::init();
    showHint();
    // Clears a hint that is showing; real text is set to itself and stays.
    focusIn.add({this, [this] { setText(typed()); }});
    focusOut.add({this, [this] {
                      if (hintReturns && text().empty())
                          showHint();
                  }});
}
