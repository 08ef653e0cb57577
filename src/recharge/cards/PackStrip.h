// A row of gift packs to choose from, five in view: those of the VIP levels, or of a promotion's tiers.
// Its screen holds the choice and hears of taps through `onSelect`.
#pragma once

#include "ui/lists/ItemCell.h"
#include "ui/lists/SimpleList.h"

struct StripPack {
    int level = 0;
    int itemId = 0;
    std::string caption;
    bool isReached = true; // else it is drawn plain and grey
    bool isChosen = false;
};

struct PackStripLook {
    std::string_view cellLayout, captionLabel, chosenMark;
    int height = 0;
};

class PackCell : public ItemCell<StripPack> {
public:
    explicit PackCell(const PackStripLook& look) : ItemCell(look.cellLayout), look(look) {}

private:
    void showItem(const StripPack& pack) override;

    PackStripLook look;
};

class PackStrip : public SimpleList<StripPack, PackCell> {
public:
    PackStrip(const PackStripLook& look, Ref<DisplayObject> placeholder);

    void setPacks(const std::vector<StripPack>& packs) { data().update(packs, &StripPack::level); }

private:
    Ref<PackCell> fillCell(const StripPack& pack) override;

    PackStripLook look;
};
