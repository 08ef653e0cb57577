/*
 * Draws one part of a sign-in day, either as a calendar cell or as a detail, by the constructor
 * that made it. `itemOf` picks the item for both drawing and tapping, so a tap opens what the cell
 * shows. A day without that part, or with an unknown item, gives an empty card with no badge,
 * marks or ring.
 */
#include "welfare/signIn/DAItem.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr int contentsTip = 0;

// From 10,000 on the amount is cut to whole ten-thousands: 25,000 becomes "x2w", while 9,999 stays
// "x9999".
std::string amountText(int amount) {
    constexpr int tenThousand = 10'000;
    return LanguageConfig::phrase("x{0}", amount >= tenThousand ? LanguageConfig::phrase("{0}w", amount / tenThousand)
                                                                : std::to_string(amount));
}

} // namespace

void DAItem::onInitView() {
    card = {*this, {"_N_cav_lframe", "_N_bit_bg", "amountBadge", "_N_lbl_100"}};
    if (isDetail)
        bindTouchEvent("_N_bit_bg", {this, &DAItem::openDetails});
    ItemCell::onInitView();
}

const ItemCfg* DAItem::itemOf(const DWItemVo& day) const {
    ItemManager& items = ItemManager::getInstance();
    const DayPart* part = day.partAt(position);
    const ItemCfg* item = part ? items.get_cfg(part->id) : nullptr;
    // Diamonds replace the picture in the calendar only; the detail keeps the real item, and a
    // missing item stays missing.
    return item && day.showDiamond && !isDetail ? items.get_cfg(LoginAwardVo::diamondItem) : item;
}

void DAItem::showItem(const DWItemVo& day) {
    name = isDetail ? "part" + std::to_string(position) : "day" + std::to_string(day.dayTh);
    const ItemCfg* item = itemOf(day);
    if (item)
        card.showItem(*item);
    else
        card.showPicture("", CardFrame::plainGrade);
    if (item && isDetail)
        card.showBadge(amountText(day.partAt(position)->num));
    else
        card.hideBadge();

    setShown("_N_bt9_yqd", item && !isDetail && day.isGone);
    setShown("_N_bt9_whd", item && !isDetail && day.canGet);
    setText("_N_label_day", item ? LanguageConfig::phrase("{0}天", day.dayTh) : "");
    setShown("_N_bitmap_daybg", item != nullptr);

    heroMarks::showElite(*c("_N_cav_jing"), item ? awardLook(AwardType::item, item->id).rank : 0);
    ring.show(*container("ring"), item && position == itemPosition ? day.blick : 0,
              q("_N_cav_lframe")->bounds().center());
}

// An item tied to a hero opens that hero from any position. Of the others only the third part asks
// for item information, so a tap on plain gold does nothing.
void DAItem::openDetails() const {
    const ItemCfg* item = data() ? itemOf(*data()) : nullptr;
    if (item && item->role_cfg > 0)
        YLZiLiaoManager::getInstance().show_cfg(item->role_cfg);
    else if (item && position == itemPosition)
        ItemController::getInstance().request_bagInfo(item->id, contentsTip);
}
