// Coloured text in the middle of a label's box. A member of the view that has the label, whose name it takes.
#pragma once

#include "core/color/ColorTxt.h"
#include "engine/text/TextField.h"

#include <cmath>

class CentredLine {
public:
    CentredLine() = default;
    explicit CentredLine(TextField& label) : middle(label.x() + label.width() / 2), line(make<ColorTxt>(&label)) {
        line->name = std::exchange(label.name, {});
        line->_maxWidth = unwrappedWidth;
    }

    void show(const std::vector<TextSegment>& segments) {
        line->setTxtArr(segments);
        line->setX(std::round(middle - line->_width / 2));
    }

private:
    static constexpr double unwrappedWidth = 641;

    double middle = 0;
    Ref<ColorTxt> line;
};
