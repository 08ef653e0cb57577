#include "growth/materials/YLStuffItem.h"

#include "core/assets/heroPictures.h"
#include "growth/materials/materialRules.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/compose/EquipComposeMrg.h"
#include "tips/tipDisplay.h"

void YLStuffItem::onInitView() {
    shrinkLongTexts(*this);
    bindTouchEvent("picture", {this, &YLStuffItem::showMore});
    ItemCell::onInitView();
}

void YLStuffItem::showItem(const MercStuff2Vo* const& row) {
    name = "material" + std::to_string(row->id);
    const bool isItem = row->type == MercStuff2Vo::ITEM;
    CardFrame card(*this, {"_L_tab", "_L_icon", "countTag", "_L_num"});
    if (const ItemCfg* item = isItem ? ItemManager::getInstance().get_cfg(row->id) : nullptr)
        card.showItem(*item);
    else if (const MercInitCfgVo* kind = isItem ? nullptr : YLStartManager::getInstance().getMercInitCfgVo(row->id))
        card.showPicture(heroPictures::head(kind->resId), kind->star);
    else
        card.showPicture({}, CardFrame::plainGrade);
    card.showBadge(std::to_string(materialRules::ownedOf(*row)));
    setText("_L_des", row->des);
}

void YLStuffItem::showMore() {
    const MercStuff2Vo& row = *data().value();
    if (row.type == MercStuff2Vo::ITEM)
        EquipComposeMrg::getInstance().showSource(row.id);
    else if (row.type == MercStuff2Vo::HERO)
        YLZiLiaoManager::getInstance().show_cfg(row.id);
}
