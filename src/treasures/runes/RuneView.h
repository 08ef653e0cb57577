// The page of a piece of gear's rune word, or of its appraisal while it has no slots.
// `RuneCtrl` holds it.
#pragma once

#include "treasures/runes/RunePage.h"

class ColorTxt;
class ColorTxt2;

class RuneView : public RunePage {
public:
    RuneView() : RunePage("item/item_rune.ui") {}

private:
    void onInitView() override;
    void showWork(const ItemRef& gear) override;
    void showWord(const ItemBase& gear);
    void showAppraisalCost();

    bool buysAutomatically() const { return q("_N_canvas_gou")->visible(); }

    Ref<ColorTxt2> effects, progress;
    Ref<ColorTxt> itemCost, diamondCost;
};
