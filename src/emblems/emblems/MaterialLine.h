// The material that an advance or a star takes (the fragment "emblem-material"), with the tick and the price for
// buying what is missing. A member of the page, whose layout has both in its "_details".
#pragma once

#include "emblems/emblems/TickOption.h"
#include "emblems/emblems/emblemRules.h"

class ColorTxt;

class MaterialLine {
public:
    MaterialLine(BaseView& page, std::string_view tickName);

    void show(const emblemRules::Material& material);
    bool buysMissing() const { return purchase.isOn(); }

private:
    BaseView& page;
    Control<DisplayObject> details; // the slots have controls of the same names
    Ref<ColorTxt> cost;
    TickOption purchase;
};
