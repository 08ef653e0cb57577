/*
 * Draws a wishing pool cell from its own copy of the prize and opens the prize's details on a tap.
 * The prize may be set before the skin is there: `setInfo` then only stores it, and `onInitView`
 * draws it. Two card frames share the same tab and icon, one for the prize's amount and one for
 * the hit count.
 */
#include "welfare/wishing/NewQFItem.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"
#include "welfare/WelfareManager.h"
#include "welfare/wishing/wishingRules.h"

namespace {

constexpr int emptyGrade = 4;

// The type decides the window: gear opens the comparison, a consumable with a hero opens the hero,
// and other consumables ask for bag information. Further types open nothing.
void openItem(const ItemCfg& item) {
    if (item.type_1 == ItemType::EQUIPMENT || item.type_1 == ItemType::GEM || item.type_1 == ItemType::EMBLEM)
        EquipComposeMrg::getInstance().showComparison(item.id);
    else if (item.type_1 == ItemType::CONSUMABLE && item.role_cfg > 0)
        YLZiLiaoManager::getInstance().show_cfg(item.role_cfg);
    else if (item.type_1 == ItemType::CONSUMABLE)
        ItemController::getInstance().request_bagInfo(item.id);
}

} // namespace

void NewQFItem::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void NewQFItem::onInitView() {
    card = {*this, {"_N_canvas_tab", "_N_bitmap_icon", "_N_canvas_numbg", "_N_label_num"}};
    hitBadge = {*this, {"_N_canvas_tab", "_N_bitmap_icon", "_N_canvas_gotbg", "_N_label_got_num"}};
    bindTouchEvent("_N_canvas_tab", {this, &NewQFItem::openDetails});
    showPrize();
}

void NewQFItem::setInfo(const QFCfg* cell) {
    prize = cell ? std::optional(*cell) : std::nullopt;
    if (skin())
        showPrize();
}

void NewQFItem::showPrize() {
    const auto look = prize ? wishingRules::lookOf(*prize) : std::nullopt;
    // A prize for which the rules have no look is drawn as an empty cell, just like no prize.
    if (look) {
        card.showPicture(look->picture, look->grade);
        card.showBadge(std::to_string(prize->num));
    } else {
        card.showPicture("", emptyGrade);
        card.hideBadge();
    }
    ring.show(*container("ring"), prize ? prize->blick : 0, q("_N_canvas_tab")->bounds().center());
}

// Unlike the prize, a count given before the skin exists is not kept, so the caller must set it
// again.
void NewQFItem::setGotNum(int times) {
    if (!skin())
        return;
    if (times > 0)
        hitBadge.showBadge(LanguageConfig::phrase("x{0}", times));
    else
        hitBadge.hideBadge();
}

void NewQFItem::openDetails() const {
    // While a wish is under way taps are ignored, so no details window opens over the moving
    // light.
    if (!prize || WelfareManager::getInstance()._isQFing)
        return;
    if (prize->type == wishingRules::hero)
        YLZiLiaoManager::getInstance().show_cfg(prize->value);
    else if (prize->type == wishingRules::item)
        if (const ItemCfg* item = ItemManager::getInstance().get_cfg(prize->value))
            openItem(*item);
}
