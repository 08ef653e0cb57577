/*
 * Fills the drop window and the star window for the floor whose record was last put in
 * `showStarInfo`. `chosenFloor` finds its table row, which may be missing, and each `fill` deals
 * with that in its own way. The star window sets the row against the record through `starsOf` and
 * uses the one result for both pictures and texts.
 */
#include "races/tower/towerWindows.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "races/tower/SignTowerManager.h"
#include "races/tower/floorStars.h"

namespace {

constexpr int firstConditionText = 1909;

PopSetup windowOf(std::string layout) {
    return {.layout = std::move(layout), .layer = PopLayer::tips, .veil = Veil::dark, .closeButton = "_N_btn_close"};
}

const SignTowerVo* chosenFloor() {
    SignTowerManager& tower = SignTowerManager::getInstance();
    return tower.getSignTowerById(tower.showStarInfo.a_passId.value);
}

} // namespace

void SignTowerDropView::init() {
    PopWindow::init();
    setUp(windowOf("signTower/rune_diaoluo.ui"));
}

void SignTowerDropView::fill() {
    const SignTowerVo* floor = chosenFloor();
    // Without a row, an empty one stands in and its four drops are 0, which means no item.
    // `drops()` returns its array by value, so the loop may go on after the temporary row is gone.
    for (int slot = 1; const int itemId : (floor ? *floor : SignTowerVo()).drops()) {
        const std::string number = std::to_string(slot++);
        const std::string frame = "_N_icon_bg_" + number, icon = "_N_icon_item_" + number,
                          label = "_N_lbl_name" + number;
        const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
        // Set in both cases, not just hidden for a missing item, so that a slot left empty by one
        // floor comes back for the next.
        for (const std::string& part : {frame, icon, label})
            setShown(part, item != nullptr);
        if (!item)
            continue;
        CardFrame(*this, {frame, icon}).showItem(*item);
        setText(label, item->name);
    }
}

void SignTowerStarShowView::init() {
    PopWindow::init();
    setUp(windowOf("signTower/rune_star.ui"));
}

void SignTowerStarShowView::fill() {
    const SignTowerVo* floor = chosenFloor();
    setShown("conditions", floor != nullptr);
    if (!floor)
        return;
    const auto stars = towerRules::starsOf(SignTowerManager::getInstance().showStarInfo, *floor);
    showFloorStars(*this, stars);
    for (int index = 0; const towerRules::Star& star : stars) {
        const std::string number = std::to_string(index + 1);
        // The four texts have consecutive ids, 1909 to 1912, in the order of `starsOf`; changing
        // either order would put a condition beside the wrong star. `index` moves on only here,
        // after `number` was made from it.
        setText("_N_lbl_condition" + number, LanguageConfig::substitute(firstConditionText + index++, star.goal));
        TextField& value = *t("_N_lbl_value" + number);
        value.setText(std::to_string(star.reached) + "/" + std::to_string(star.goal));
        // The colour follows `isEarned`, not the two numbers, because less is better for the last
        // three stars: on a cleared floor 45/60 seconds is green and 75/60 red.
        value.setColor(star.isEarned ? Color::COLOR_GREEN : Color::COLOR_RED);
    }
}
