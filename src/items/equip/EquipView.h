// The equipment screen: a row of heroes, what the chosen one wears, and the unworn equipment or treasures to put on,
// lock or sell. It changes nothing itself but follows the bag and the roster. `EquipCtrl` holds it.
#pragma once

#include "items/bag/ItemManager.h"
#include "items/cards/SaleMenu.h"
#include "items/cards/WearButton.h"
#include "pages/ContentView.h"

class EquipDetails;
class EquipItem;
class EquipList;
class EquipMerList;
struct MercBaseInfo;

class EquipView : public ContentView {
public:
    EquipView();
    ~EquipView() override;

    void onActive() override;
    void onDeactive() override;
    void OnGetFromPool() override;
    void OnPutIntoPool() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    enum class ListType { equipment, treasures };

    Ref<EquipList> addGrid();
    void addSlots();
    void bindButtons();

    void updateAll();
    void updateMerc();
    void updateEquip();
    void keepShownItemOnScreen(const ItemManager::Slots& worn);
    void showItemInfo(const ItemManager::Slots& worn);
    void showList(ListType type);
    ItemManager::Slots wornItems() const;

    void chooseItem(int worldId);
    void clickCard(const EquipList& grid, ItemBase item);
    void touchEquip(const EquipItem& slot);
    void wearOrTakeOff();
    void toggleLock();

    int ITEM_ID = 0; // the shown item's world id
    int MER_ID = 0;
    ListType listType = ListType::equipment;

    Ref<EquipMerList> heroRow;
    Ref<EquipList> equipmentGrid, treasureGrid;
    std::vector<Ref<EquipItem>> slots;
    std::unique_ptr<EquipDetails> details; // null until the layout stands
    WearButton wearButton;
    SaleMenu sellMenu;
};
