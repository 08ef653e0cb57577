// The text field of labels and coloured text. The device font runs larger than the game's own,
// so a field that is switched to it shows a smaller size than it was asked for.
#pragma once

#include "engine/text/TextField.h"

class TextFieldC : public TextField {
public:
    using TextField::TextField;

    void setFontName(std::string_view value) override;
    void setFontSize(double value) override; // shown as it is, in any font

private:
    double askedSize = fontSize();
};
