// What the two rune pages share: one hero, its gear, and the rune slots of one piece. Both show the same choice.
#pragma once

#include "treasures/WornItemsPage.h"

class FairyItem;
class RuneEquipItem;

class RunePage : public WornItemsPage {
protected:
    explicit RunePage(std::string_view layout);

    void onInitView() override;
    void showWork(const ItemRef& gear) override;
    int& chosenId() override;

    static std::string runeSlotName(int number);

private:
    void showSlot(int number, ItemRef item) override;

    std::vector<Ref<FairyItem>> gearCells;
    std::vector<Ref<RuneEquipItem>> runeSlots;
};
