/*
 * Sends a material to the items' tables or the heroes' by isItem, for its picture as for a tap.
 */
#include "growth/MaterialId.h"

#include "core/assets/heroPictures.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/compose/EquipComposeMrg.h"

void MaterialId::showIn(CardFrame& card) const {
    // Each table is searched only for its own kind, so an unknown item gets the bare frame and
    // never a hero with the same number.
    if (const ItemCfg* item = isItem ? ItemManager::getInstance().get_cfg(id) : nullptr)
        card.showItem(*item);
    else if (const MercInitCfgVo* kind = isItem ? nullptr : YLStartManager::getInstance().getMercInitCfgVo(id))
        card.showPicture(heroPictures::head(kind->resId), kind->star);
    else
        card.showPicture({}, CardFrame::plainGrade);
}

void MaterialId::explain() const {
    if (isItem)
        EquipComposeMrg::getInstance().showSource(id);
    else
        YLZiLiaoManager::getInstance().show_cfg(id);
}
