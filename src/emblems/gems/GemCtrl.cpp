/*
 * Carries out a gem's move on the local data first and then sends the matching request. Both
 * directions copy the hero's record, change its list of stones and pass it to `storeWithGems`,
 * which corrects the attributes and stores the record. Wearing also takes the gem from the bag,
 * while taking out leaves the bag alone. The constructor also subscribes to the notification that
 * opens the set bonus pop-up.
 */
#include "emblems/gems/GemCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "emblems/gems/GemCpView.h"
#include "emblems/gems/GemView.h"
#include "emblems/setBonus/SetBonusPopup.h"
#include "engine/base/saturated.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "net/records/emblems.h"

#include <algorithm>

namespace {

// `gained` is 1 or -1. Being 64 bits wide, it keeps the products and sums from overflowing before
// `saturated` gets them.
void storeWithGems(SCMD1501Info hero, const ItemCfg& gem, std::int64_t gained) {
    hero.h_att = saturated(hero.h_att + gained * gem.att);
    hero.i_def = saturated(hero.i_def + gained * gem.def);
    hero.e_maxHp = saturated(hero.e_maxHp + gained * gem.hp);
    YLStartController::getInstance().setMercEx({hero});
}

} // namespace

GemCtrl::GemCtrl() : wearPage(PopKey::UI_GEM), composePage(PopKey::UI_GEM_CP), popup(0) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::UI_GEM_POPUP), {this, &GemCtrl::showSetBonus});
}

void GemCtrl::disposeViewResource() {
    wearPage.dispose();
    composePage.dispose();
}

void GemCtrl::wear(int id, int stoneId) {
    ItemManager& bag = ItemManager::getInstance();
    const SCMD1501Info* held = YLStartManager::getInstance().getExInfoByMercId(id);
    const ItemCfg* gem = bag.get_cfg(stoneId);
    // These checks come before any change, so a refused call alters neither hero nor bag and sends
    // nothing.
    if (!held || !gem || bag.get_num_by_cfg_id(stoneId) < 1)
        return;
    SCMD1501Info hero = *held;
    hero.q_stone.push_back({stoneId});
    storeWithGems(std::move(hero), *gem, 1);
    ItemController::getInstance().deleteItemByNum(stoneId, 1);
    sendAnyway(1524, CCMD1524{id, stoneId});
}

void GemCtrl::takeoff(int id, int stoneId) {
    const SCMD1501Info* held = YLStartManager::getInstance().getExInfoByMercId(id);
    const ItemCfg* gem = ItemManager::getInstance().get_cfg(stoneId);
    if (!held || !gem)
        return;
    SCMD1501Info hero = *held;
    const auto worn =
        std::ranges::find(hero.q_stone, stoneId, [](const SCMD1501Stone& stone) { return stone.a_stoneId.value; });
    if (worn == hero.q_stone.end())
        return;
    // Removes one match only, so a second gem of the same id stays in. The gems behind it move up
    // a hole.
    hero.q_stone.erase(worn);
    storeWithGems(std::move(hero), *gem, -1);
    sendAnyway(1525, CCMD1525{id, stoneId});
}

void GemCtrl::showSetBonus(Event& event) {
    const auto [level, num] = event.data.get<SetBonusProgress>();
    // The payload has the level first, but `showTip` takes the number of pieces first.
    popup->showTip(num, level);
}
