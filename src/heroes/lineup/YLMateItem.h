// One place of a line-up: a hero, or the level that opens the place. The page holds it and hears its touches.
// Its layout must have been loaded before it is made.
#pragma once

#include "heroes/cards/EquipMer.h"

class YLMateItem : public EquipMer {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_mate_item.ui";

    YLMateItem();

    void setInfo(std::optional<MercBaseInfo> hero);
    void set_choose(double strength); // of the highlight, 0 to 1

    int heroId() const { return _vo ? _vo->mercId : 0; }
    Point centre() const; // in its parent

    int _pos = 0; // the mate slot whose opening level it shows while it is empty; 0 for none

private:
    void onInitView() override;

    Control<DisplayObject> highlight;
};
