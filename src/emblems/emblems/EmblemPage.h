// What the four tabs of the emblems share: a row of heroes, and the three slots of the chosen one.
// It follows the bag and the roster. Its layout has the fragment "emblem-slots".
#pragma once

#include "items/bag/ItemManager.h"
#include "pages/ContentView.h"

class EmblemItem;
class EmblemMerList;
struct MercBaseInfo;

class EmblemPage : public ContentView {
public:
    void onActive() override;

protected:
    EmblemPage(std::string_view layout, int slotMode, int pickerMode)
        : mode(slotMode), layout(layout), select_mode(pickerMode) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    virtual void onBagChange() { update(); }
    virtual void update() = 0; // all but the row of heroes
    virtual void touchSlot(const EmblemItem& filled) = 0;

    const MercBaseInfo* hero() const; // or null
    ItemManager::Slots wornEmblems() const;
    ItemList slotItems() const; // three, null for an empty slot
    void fillSlots();
    void showKindIcon(int kind, const std::string& suffix = {}); // 0 shows none

    const int mode; // of `EmblemInstance`
    std::vector<Ref<EmblemItem>> slots;

private:
    void updateAll();

    const std::string_view layout;
    const int select_mode;
    Ref<EmblemMerList> heroRow;
};
