// Fills labels with what other players and the server have chosen: a text that is too long for its box is set smaller.
#pragma once

#include "ui/view/BaseView.h"

inline void setFittedTexts(BaseView& view, std::initializer_list<std::pair<std::string_view, std::string>> texts) {
    for (const auto& [labelName, text] : texts) {
        TextField& label = *view.t(labelName);
        label.setAutoScale(true);
        label.setText(text);
    }
}
