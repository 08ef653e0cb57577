/*
 * Carries the course shared by the pages that grow a worn emblem. update() settles the choice,
 * fills the slots, remembers their items and has the derived page draw the details. onBagChange()
 * compares that memory with the slots as they are now to find what has grown, then runs update()
 * again.
 */
#include "emblems/emblems/EmblemGrowthPage.h"

#include "emblems/cards/EmblemItem.h"
#include "emblems/cards/outcomeWords.h"
#include "emblems/cards/pageControls.h"
#include "heroes/roster/MercBaseInfo.h"
#include "tips/warn.h"

void EmblemGrowthPage::update() {
    EmblemMgr& model = EmblemMgr::getInstance();
    EmblemMgr::keepAmong(model.*setup.chosen, slotItems());
    // The choice is settled before fillSlots(), because an EmblemItem shows the tick as it was
    // when it was drawn.
    model.select_dic[mode] = model.*setup.chosen;
    fillSlots();
    rememberSlots();

    const ItemRef emblem = chosen();
    const ItemCfg* row = emblem ? ItemManager::getInstance().get_cfg(emblem->cfg_id) : nullptr;
    setShown("_details", row != nullptr);
    setShown("_nothing", !row);
    if (row)
        showDetails(*emblem, *row);
}

void EmblemGrowthPage::rememberSlots() {
    const int heroId = hero() ? hero()->mercId : 0;
    // Another hero's emblems must not be compared with these, or a change of hero could pass for
    // growth.
    if (std::exchange(wearer, heroId) != heroId) {
        lastWorn.fill(nullptr);
        lastTouched = 0;
    }
    const ItemList worn = slotItems();
    // An emptied slot keeps its last item, so a successor that arrives in a later push is still
    // compared with it.
    for (std::size_t slot = 0; slot < lastWorn.size(); ++slot)
        if (worn[slot])
            lastWorn[slot] = worn[slot];
}

// The server may put the grown emblem in the place of the old one, which has gone then.
void EmblemGrowthPage::onBagChange() {
    const ItemList worn = slotItems();
    for (std::size_t slot = 0; slot < lastWorn.size(); ++slot) {
        const ItemRef before = lastWorn[slot], after = worn[slot];
        if (!before || !after)
            continue;
        const bool isAnother = before->world_id != after->world_id;
        // While the old emblem is still in the bag, the two were merely exchanged.
        if (isAnother && ItemManager::getInstance().get_item_by_id(before->world_id))
            continue;
        const int text = successText(*before, *after);
        if (text == 0)
            continue;
        slots[slot]->PlayEffect(EmblemItem::SUCCESS_RING);
        outcomeWords::floatSuccess(text);
        // The choice follows the emblem to its new id: if 41 was touched and 57 has replaced it,
        // 57 is chosen. If the player last touched another emblem, the choice stays there.
        if (isAnother && (lastTouched == 0 || lastTouched == before->world_id))
            EmblemMgr::getInstance().*setup.chosen = lastTouched = after->world_id;
    }
    // Comes after the loop, because rememberSlots() overwrites the items just compared.
    update();
}

void EmblemGrowthPage::touchSlot(const EmblemItem& filled) {
    EmblemMgr::getInstance().*setup.chosen = lastTouched = filled._vo->world_id;
    update();
}

ItemRef EmblemGrowthPage::chosen() const {
    return ItemManager::getInstance().get_item_by_id(EmblemMgr::getInstance().*setup.chosen);
}

void EmblemGrowthPage::showColumns(const Column& present, const Column& next) {
    showColumn("1", present);
    showColumn("2", next);
    showKindIcon(present.kind->type_2);
    showKindIcon(next.value.empty() ? 0 : present.kind->type_2, "_2");
}

void EmblemGrowthPage::showColumn(const std::string& side, const Column& column) {
    pageControls::showName(*this, "_N_label_embelmname_" + side, column.kind);
    setShown("_N_label_jj_" + side, !column.figure.empty());
    setText(std::string(setup.figureLabel) + side, column.figure);
    setText("_N_label_atknum_" + side, column.value);
}

int EmblemGrowthPage::valueOf(const ItemBase& emblem) {
    return EmblemMgr::getInstance().get_emblem_attri(emblem).value;
}

// A tip of 0 means that nothing stands in the way; any other is shown, and the caller must stop.
bool EmblemGrowthPage::refuses(int tip) {
    if (tip != 0)
        warn(tip);
    return tip != 0;
}
