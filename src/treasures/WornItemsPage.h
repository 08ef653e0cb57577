// The base of the treasure and rune pages: a row of heroes, the four things that the chosen hero wears, and one of
// them under work. It follows the bag and the roster.
#pragma once

#include "heroes/cards/EquipMerList.h"
#include "heroes/cards/heroSummary.h"
#include "items/bag/ItemManager.h"
#include "pages/ContentView.h"

class WornItemsPage : public ContentView {
protected:
    static constexpr int SLOTS = 4;

    struct Setup {
        std::string_view layout, slotLayout;
        std::string_view slotName; // of the placeholders, before their number
        ItemManager::Slots (ItemManager::*wornBy)(int mercId);
        ShownHealth health = ShownHealth::present;
    };

    explicit WornItemsPage(const Setup& setup) : setup(setup) {}

    void init() override;
    void listen(Listening& on) override;
    void onActive() override;

    // Both for `onInitView`. A slot's cell takes its placeholder's place and name.
    void setHeroRow(Ref<EquipMerList> row);
    void placeSlot(int number, const Ref<DisplayObject>& cell);

    void showItems(); // the slots, and the work on the chosen item
    const MercBaseInfo* hero() const;
    ItemRef chosenItem(); // null when the hero wears nothing

    virtual int& chosenId() = 0; // a world id, kept where it outlives the page
    virtual void showSlot(int number, ItemRef item) = 0;
    virtual void showWork(const ItemRef& item) = 0;
    virtual void chooseSlot(int number, int worldId);

private:
    void showAll();
    ItemManager::Slots wornItems() const;

    Setup setup;
    Ref<EquipMerList> heroRow;
};
