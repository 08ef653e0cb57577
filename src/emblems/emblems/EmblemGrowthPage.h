// The frame of the three pages on which a worn emblem grows: the chosen one of the slots, and two columns that show
// it as it is and as it would be (the fragment "emblem-column").
#pragma once

#include "emblems/emblems/EmblemMgr.h"
#include "emblems/emblems/EmblemPage.h"

#include <array>

class EmblemGrowthPage : public EmblemPage {
protected:
    struct Setup {
        std::string_view layout;
        int slotMode, pickerMode;
        ForRole<int> EmblemMgr::*chosen;
        std::string_view figureLabel; // in the columns, without the side's number: the level, the rank or the grade
    };

    // As it is constructed, an empty one.
    struct Column {
        const ItemCfg* kind = nullptr; // gives the name
        std::string figure{}, value{};
    };

    explicit EmblemGrowthPage(const Setup& setup)
        : EmblemPage(setup.layout, setup.slotMode, setup.pickerMode), setup(setup) {}

    void update() override;
    void onBagChange() override;

    // Completely. Without an emblem the layout's "_nothing" shows in the place of its "_details".
    virtual void showDetails(const ItemBase& emblem, const ItemCfg& row) = 0;

    // The text to float, if the bag's change of an emblem in a slot is this page's success; else 0.
    virtual int successText(const ItemBase& /*before*/, const ItemBase& /*after*/) const { return 0; }

    ItemRef chosen() const; // or null
    void showColumns(const Column& present, const Column& next);
    static int valueOf(const ItemBase& emblem);
    static bool refuses(int tip); // shows it, unless it is 0

private:
    void touchSlot(const EmblemItem& filled) override;
    void showColumn(const std::string& side, const Column& column);
    void rememberSlots();

    const Setup setup;
    std::array<ItemRef, 3> lastWorn; // in each slot, also while it is empty
    int wearer = 0;
    int lastTouched = 0; // of his emblems: the page doesn't leave it for another that has grown
};
