/*
 * Draws one floor's record in the tower's list and turns touches on it into actions. The button
 * goes to `enterTowerFloor`. The boss picture and the stars go through `openWindow`, which leaves
 * the record in the manager for the window to read.
 */
#include "races/tower/SignTowerItem.h"

#include "battle/run/battlePictures.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "races/tower/SignTowerManager.h"
#include "races/tower/floorStars.h"
#include "races/tower/towerEntry.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int floorText = 1908;

} // namespace

void SignTowerItem::onInitView() {
    // The handlers are bound once but read `data()` at the touch, so a cell that is given another
    // record acts on the new floor.
    bindTouchEvent("_L_btn__jinru", {this, [this] { enterTowerFloor(data()->a_passId.value); }});
    bindTouchEvent("_L_icon_bossicon", {this, [this] { openWindow(SignTowerEventDefine::SHOW_DROP_GOODS); }});
    bindTouchEvent("_N_canvas_touch", {this, [this] { openWindow(SignTowerEventDefine::SHOW_STAR_STATUS); }});
    ItemCell::onInitView();
}

void SignTowerItem::showItem(const SCMD5300Info& record) {
    const SignTowerVo* floor = SignTowerManager::getInstance().getSignTowerById(record.a_passId.value);
    name = "floor" + record.a_passId.toString();
    // A floor without a table row hides "known" and stops there, as all that follows needs the
    // row.
    setShown("known", floor != nullptr);
    if (!floor)
        return;
    setText("_L_label_name", LanguageConfig::substitute(floorText, floor->id));
    bitmap("_L_icon_bossicon")->load(battlePictures::monsterHead(floor->bossIcon));
    showFloorStars(*this, towerRules::starsOf(record, *floor));
    b("_L_btn__jinru")->setStyle(record.b_hasPassTimes.value > 0 ? "ButtonSea" : "Button1");
    // Unusable until today's entries are known: `enterTowerFloor` reads the price without a test,
    // and there is none before that.
    setUsable(*b("_L_btn__jinru"), SignTowerManager::getInstance().hasEnterTimes.isKnown());
}

void SignTowerItem::openWindow(std::string_view notification) {
    // Stored before the notification goes out, because the windows look up their floor through
    // `showStarInfo` when they fill.
    SignTowerManager::getInstance().showStarInfo = *data();
    GameDispatcher::sendNotify(notification);
}
