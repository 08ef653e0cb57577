/*
 * Draws one sign-in day as a row of up to three parts, with a button that reflects the day's
 * state. The parts share one naming scheme, through which `showPart` fills a place and a tap finds
 * its hero. The button has no touch handler here.
 */
#include "welfare/signIn/DailyawardItemView.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/materials/YLCailiaoMgr.h"
#include "ui/widgets/usable.h"
#include "welfare/sharedTexts.h"

namespace {

constexpr int partCount = 3;
constexpr int beforeDayText = 1099, afterDayText = 1100;

std::string partName(int position) {
    return "_B_item_" + std::to_string(position);
}

} // namespace

void DailyawardItemView::onInitView() {
    setText("_B_btn", LanguageConfig::Get(claimText));
    // The position is captured by value, so each handler keeps its own number after the loop has
    // moved on.
    for (int position = 1; position <= partCount; ++position) {
        bindTouchEvent(partName(position), {this, [this, position] { openHero(position); }});
    }
    ItemCell::onInitView();
}

void DailyawardItemView::showItem(const DWItemVo& day) {
    name = "row" + std::to_string(day.dayTh);
    setText("_B_label_cishu",
            LanguageConfig::Get(beforeDayText) + std::to_string(day.dayTh) + LanguageConfig::Get(afterDayText));
    for (int position = 1; position <= partCount; ++position)
        showPart(position, day.partAt(position));
    setShown("_B_got", day.isGone);
    // A claimed day swaps the button for the mark. A day still to come keeps the button, but it
    // cannot be used.
    setShown("_B_btn", !day.isGone);
    setUsable(*b("_B_btn"), day.canGet);
}

void DailyawardItemView::showPart(int position, const DayPart* part) {
    const auto place = q(partName(position));
    const ItemCfg* item = part ? ItemManager::getInstance().get_cfg(part->id) : nullptr;
    // A part that the day lacks and an item without a row both hide the whole place, which also
    // clears what an earlier day left there.
    place->setVisible(item != nullptr);
    if (!item)
        return;
    CardFrame card(*this, {"frame", "_itemPic", "amountBadge", "_num"}, place);
    card.showItem(*item);
    card.showBadge(std::to_string(part->num));
    t("_name", place)->setText(item->name);
}

void DailyawardItemView::openHero(int position) const {
    const DayPart* part = data() ? data()->partAt(position) : nullptr;
    // Only fragments lead to a hero; a tap on gold or another item ends here without effect.
    if (const auto* fragment = part ? YLCailiaoMgr::getInstance().fragmentOf(part->id) : nullptr)
        YLZiLiaoManager::getInstance().show_cfg(fragment->merc_id);
}
