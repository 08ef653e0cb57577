// Draws one material of a star-up into a slot of the page's layout. A member of the page.
#pragma once

#include "core/display/EffectSlot.h"
#include "growth/stars/starRules.h"
#include "items/cards/CardFrame.h"

class MaterialSlot {
public:
    void attach(BaseView& page, std::string_view slotName);
    void show(const std::optional<StarMaterial>& wanted);
    void playConsumed();
    void explain() const; // an item's sources, or a hero's details

private:
    std::optional<StarMaterial> material;
    Control<Sprite> slot;
    Control<DisplayObject> picture;
    Control<TextField> count, shortfall;
    CardFrame card;
    EffectSlot effect;
};
