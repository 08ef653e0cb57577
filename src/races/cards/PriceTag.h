// A price, and right after it the former one, struck out, which ends no later than its label did in the layout.
// A member of the view that has the two labels.
#pragma once

#include "engine/text/TextField.h"

#include <cstdint>

class PriceTag {
public:
    PriceTag(Ref<TextField> priceLabel, Ref<TextField> oldPriceLabel);

    void show(std::int64_t price, int oldPrice);

private:
    Ref<TextField> priceLabel, oldPriceLabel;
    double end;
    Ref<DisplayObject> strike;
};
