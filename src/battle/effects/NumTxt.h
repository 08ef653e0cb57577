// The number of a hit, set in the digit pictures of the copy screen's atlas. It keeps its pictures from use to use.
#pragma once

#include "battle/run/CopyScreen.h"
#include "ui/widgets/BitmapEx.h"

class NumTxt : public Sprite {
public:
    using Style = CopyScreen::Fight::NumberStyle;

    // A loss has a minus and plain digits, a heal a plus and green ones; a dodge shows its picture alone.
    void show(int number, Style style);

private:
    Ref<BitmapEx> addPicture(const std::string& pictureName);

    std::vector<Ref<BitmapEx>> pictures; // those in use first
};
