// One hero of the compare pop-up: the head, what the piece would change, and the red square of one who cannot wear it.
// The pop-up holds five, over controls of its layout.
#pragma once

#include "items/cards/CardFrame.h"
#include "items/compose/compareRules.h"

class Image;
class VerdictArrow;

class CompareSlot {
public:
    CompareSlot(BaseView& view, const Ref<Sprite>& container);

    void showHero(const MercBaseInfo* hero); // null: an empty place
    void showComparison(const compareRules::Comparison& comparison);

private:
    CardFrame card;
    Ref<TextField> value;
    Ref<Image> redSquare;
    Ref<VerdictArrow> arrow;
};
