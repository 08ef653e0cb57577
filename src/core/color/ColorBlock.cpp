/*
 * Copies a label's look in the constructor, joins the label's parent in `init`, and then takes
 * text fields one by one through `addPiece`.
 */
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
    labelsParent = label->parent();
    label->setText("");
}

void ColorBlock::init() {
    Sprite::init();
    // The exchange clears the plain pointer, so the block joins once and does not keep the
    // parent's address.
    if (Sprite* holder = std::exchange(labelsParent, nullptr))
        holder->addChild(share(this));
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
    // Wrapping goes off before the text is measured. A text of 30 x 24 then gets a field of 50 x
    // 40.
    piece->setWordWrap(false);
    piece->setPosition(place.x, place.y);
    piece->setSize(piece->textWidth() + spareWidth, std::max(piece->textHeight(), leastHeight));
    addChild(piece);
}
