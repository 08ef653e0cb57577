// The one-line box of a room search or an invitation. What is typed into it counts without its white space.
#pragma once

#include "ui/widgets/HintedInput.h"

class WordInput : public HintedInput {
public:
    using HintedInput::HintedInput;

    static Ref<WordInput> over(TextField& label, int hintText, std::size_t mostCharacters);

    std::string take(); // the box shows the same from then on; empty while it holds the hint
};
