/*
 * Builds an input box over a label of the layout, taking its size, and hands out the typed text
 * without white space.
 */
#include "pvp/cards/WordInput.h"

#include "core/tables/LanguageConfig.h"
#include "engine/text/TextField.h"
#include "engine/text/utf.h"

Ref<WordInput> WordInput::over(TextField& label, int hintText, std::size_t mostCharacters) {
    constexpr double fontSize = 25;
    constexpr std::uint32_t grey = 0xA8A8A8;
    Ref<WordInput> input = make<WordInput>(label.width(), label.height(), LanguageConfig::Get(hintText));
    input->cover(label);
    input->name = "wordInput";
    input->maxChars = mostCharacters;
    input->hintReturns = true;
    input->setFontSize(fontSize);
    input->setColor(grey);
    input->setHAlign(HAlign::center);
    return input;
}

std::string WordInput::take() {
    // While the box holds its hint, `typed` is empty and the hint is left alone. Otherwise the
    // cleaned text goes into the box first, so that what is shown and what is returned agree.
    if (!typed().empty())
        setText(utf::withoutWhiteSpace(text()));
    return typed();
}
