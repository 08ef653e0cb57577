// One of the inheritance page's two rows of heroes: four in view, 416 x 105.
#pragma once

#include "heroes/cards/EmblemMerList.h"

class YLDeliverList : public EmblemMerList {
public:
    YLDeliverList(Ref<DisplayObject> placeholder, int mode)
        : EmblemMerList(std::move(placeholder), mode, {.row = 1, .col = 4, .rowSide = 105, .colSide = 104}) {}
};
