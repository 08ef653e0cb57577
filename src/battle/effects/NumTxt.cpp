/*
 * Sets a hit's number as a row of digit pictures, taken from a pool that grows when needed and is
 * reused.
 */
#include "battle/effects/NumTxt.h"

#include <cmath>

namespace {

constexpr double lineHeight = 35;

double half(double length) {
    return std::floor(length / 2);
}

} // namespace

void NumTxt::show(int number, Style style) {
    removeChildren();
    if (style == Style::dodged)
        return addPicture("wz_miss")->setPosition(0, 0);

    const bool isHeal = number > 0;
    double lineWidth = 0;
    // A heal of 45 asks for fight_icon_+, fight_icon_4g and fight_icon_5g; a loss gets its minus
    // from to_string.
    for (const char character : (isHeal ? "+" : "") + std::to_string(number)) {
        const auto picture =
            addPicture(std::string("fight_icon_") + character + (isHeal && character != '+' ? "g" : ""));
        picture->setPosition(lineWidth, half(lineHeight - picture->height()));
        lineWidth += picture->width();
    }
    if (style == Style::critical) {
        // The burst is centred on the finished line, so it is added last and then moved behind the
        // digits.
        const auto burst = addPicture("fight_icon_bj");
        burst->setPosition(half(lineWidth - burst->width()), half(lineHeight - burst->height()));
        setChildIndex(burst.get(), 0);
    }
}

Ref<BitmapEx> NumTxt::addPicture(const std::string& pictureName) {
    // The child count is the index of the next free picture, because show removes the children
    // first.
    if (numChildren() == std::ssize(pictures)) {
        pictures.push_back(make<BitmapEx>());
        pictures.back()->setAutoSize(true);
    }
    const Ref<BitmapEx> picture = pictures[std::size_t(numChildren())];
    picture->autoSearchTexture(pictureName, "minorFight");
    addChild(picture);
    return picture;
}
