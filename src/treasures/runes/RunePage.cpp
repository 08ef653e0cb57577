#include "treasures/runes/RunePage.h"

#include "emblems/emblems/EmblemInstance.h"
#include "emblems/emblems/EmblemMgr.h"
#include "heroes/cards/EmblemMerList.h"
#include "treasures/cards/FairyItem.h"
#include "treasures/runes/runeCells.h"
#include "treasures/runes/runeRules.h"

using EmblemInstance::EMBLEM_ITEM_RUNE;

RunePage::RunePage(std::string_view layout)
    : WornItemsPage({layout, FairyItem::LAYOUT, "_equip", &ItemManager::get_role_equipments}) {}

void RunePage::onInitView() {
    setHeroRow(make<EmblemMerList>(q("_listhead"), YLSelectInstance::MERC_SELECT_RUNE));
    for (int number = 1; number <= SLOTS; ++number)
        placeSlot(number, gearCells.emplace_back(make<FairyItem>(nullptr, EMBLEM_ITEM_RUNE, number)));
    for (int number = 1; number <= runeRules::mostSlots; ++number) {
        const auto slot = runeSlots.emplace_back(make<RuneEquipItem>());
        replaceElement(slot, q(runeSlotName(number)));
        slot->name = runeSlotName(number);
    }
    bitmap("_N_bitmap_bg_pic")->load("Assets/GoodsIcon/rune/0.png");
}

std::string RunePage::runeSlotName(int number) {
    return "_N_bitmap_kuang" + std::to_string(number);
}

int& RunePage::chosenId() {
    return EmblemMgr::getInstance().select_dic[EMBLEM_ITEM_RUNE];
}

void RunePage::showSlot(int number, ItemRef item) {
    gearCells[number - 1]->setInfo(std::move(item));
}

void RunePage::showWork(const ItemRef& gear) {
    for (std::size_t index = 0; index < runeSlots.size(); ++index)
        runeSlots[index]->setInfo(gear && index < gear->runes.size() ? std::optional(gear->runes[index])
                                                                     : std::nullopt);
}
