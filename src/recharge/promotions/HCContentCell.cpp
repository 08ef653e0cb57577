/*
 * Fills a list cell from one entry of a gift: the item table supplies name and description for the
 * entry's id, and the entry itself supplies the count.
 */
#include "recharge/promotions/HCContentCell.h"

#include "heroes/detail/YLZiLiaoManager.h"
#include "items/bag/ItemCfg.h"
#include "recharge/cards/giftFrame.h"
#include "tips/awards/awardRules.h"

void HCContentCell::onInitView() {
    bindTouchEvent("gift", {this, &HCContentCell::openDetails});
    ItemCell::onInitView();
}

// An id without an item blanks the three texts and leaves the colour alone.
void HCContentCell::showItem(const SCMD1299Info& entry) {
    const ItemCfg* item = giftFrame::show(*this, q("gift"), entry.b_cfg.value);
    setText("_N_label_title_1", item ? item->name : "");
    setText("_N_label_title_2", item ? item->desc() : "");
    setText("_N_label_num", item ? std::to_string(entry.c_num) : "");
    if (item)
        t("_N_label_title_1")->setColor(Color::StarColor(giftFrame::gradeOf(*item)));
}

void HCContentCell::openDetails() const {
    // The type decides which details page can read the id.
    if (data()->a_type.value == AwardType::hero)
        YLZiLiaoManager::getInstance().show_cfg(data()->b_cfg.value);
    else
        giftFrame::openDetails(data()->b_cfg.value);
}
