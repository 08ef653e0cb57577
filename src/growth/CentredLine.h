// Coloured text in the middle of a label's box; what is too long for that shrinks.
// A member of the view that has the label, whose name it takes.
#pragma once

#include "core/color/ColorTxt.h"
#include "engine/text/TextField.h"

#include <algorithm>
#include <cmath>

class CentredLine {
public:
    CentredLine() = default;
    explicit CentredLine(TextField& label) : left(label.x()), room(label.width()), line(make<ColorTxt>(&label)) {
        line->name = std::exchange(label.name, {});
        line->_maxWidth = unwrappedWidth;
    }

    void show(const std::vector<TextSegment>& segments) {
        line->setTxtArr(segments);
        line->setScale(room / std::max(room, line->_width));
        line->setX(std::round(left + std::max(0.0, room - line->_width) / 2));
    }

private:
    static constexpr double unwrappedWidth = 641;

    double left = 0, room = 0;
    Ref<ColorTxt> line;
};
