#include "core/color/ColorBlock.h"

#include "engine/base/numbers.h"
#include "engine/text/TextField.h"

#include <algorithm>

ColorBlock::ColorBlock(TextField* label, double hightGap) : _hightGap(hightGap) {
    if (!label)
        return;
    setPosition(label->x(), label->y());
    size = toInt32(label->fontSize());
    defColor = label->color();
    _maxWidth = label->width();
    _maxHeight = label->height();
    labelsParent = label->parent();
    label->setText("");
}

void ColorBlock::init() {
    Sprite::init();
    if (Sprite* holder = std::exchange(labelsParent, nullptr))
        holder->addChild(share(this));
}

void ColorBlock::setTxtArr(const std::vector<TextSegment>& segments) {
    constexpr int smallestPercent = 50;
    for (int percent = 100; percent >= smallestPercent; percent -= 5) {
        shrinking = percent / 100.0;
        lay(segments);
        if (fits())
            break;
    }
}

// Without the leading below its last line, a block may fill its height.
bool ColorBlock::fits() const {
    return std::ranges::all_of(children(), [this](const Ref<DisplayObject>& child) {
        const auto* piece = dynamic_cast<const TextField*>(child.get());
        const double leading = piece ? piece->layout().lineHeight - piece->layout().size : 0;
        return !piece || piece->y() + piece->textHeight() - leading <= _maxHeight;
    });
}

std::string ColorBlock::text() const {
    std::string shown;
    for (const Ref<DisplayObject>& child : children())
        if (const auto* piece = dynamic_cast<const TextField*>(child.get()))
            shown += piece->text();
    return shown;
}

void ColorBlock::addPiece(const Ref<TextField>& piece, Point place) {
    constexpr double spareWidth = 20, leastHeight = 40;
    piece->setHAlign(HAlign::left);
    piece->setWordWrap(false);
    piece->setPosition(place.x, place.y);
    piece->setSize(piece->textWidth() + spareWidth, std::max(piece->textHeight(), leastHeight));
    addChild(piece);
}
