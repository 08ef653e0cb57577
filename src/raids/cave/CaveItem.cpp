/*
 * Draws one cell from its server record and turns a tap on it into a request, a fight, a question
 * or the item panel. `cellRules` decides on the look and the tap; the code here puts the look into
 * the layout's parts. A drawing also stores the effect that is due when the cell next changes, so
 * effects depend on the order of the drawings.
 */
#include "raids/cave/CaveItem.h"

#include "battle/screen/playOnce.h"
#include "core/assets/ColorImageMgr.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "engine/base/chance.h"
#include "engine/base/fraction.h"
#include "engine/display/Image.h"
#include "raids/cave/CaveCtrl.h"
#include "raids/cave/CaveInstance.h"
#include "raids/cave/CaveMgr.h"
#include "ui/view/veil.h"

using cellRules::Effect;

namespace {

constexpr int variants = 3, floorPictures = 10, warningBand = 5;
constexpr double effectFrameRate = 21;
constexpr std::string_view ground = "_N_bitmap_1";

std::string clipOf(Effect kind) {
    const char* clip = kind == Effect::door ? "kaimen" : kind == Effect::box ? "hongxin" : "posui";
    return std::string("Assets/Ui/cave/effect/") + clip + ".atf";
}

} // namespace

void CaveItem::onInitView() {
    variant = 1 + static_cast<int>(chance::below(variants));
    // Read before a record is drawn, because `showItem` overwrites the bar's width: with a full
    // bar of 60, 50 percent gives 30.
    fullBar = q("_bar")->width();
    const Ref<Image> veil = makeVeil(ColorImageMgr::ALPHA_BLACK_CAVE);
    veil->name = "veil";
    veil->setWidth(q(ground)->width());
    veil->setHeight(q(ground)->height());
    skin()->addChild(veil);
    // The veil is already among the children here, so it too leaves the touches to the ground.
    for (const Ref<DisplayObject>& part : skin()->children())
        part->touchable = part->name == ground;
    bindTouchEvent(ground, {this, &CaveItem::onTap});
    ItemCell::onInitView();
}

// The effect is forgotten as well, so the next record doesn't play a change from the old one.
void CaveItem::clear() {
    setVisible(false);
    lastEffect = Effect::none;
}

void CaveItem::showItem(const SCMD5201Info& cell) {
    setVisible(true);
    const cellRules::Look look = cellRules::lookOf(cell, variant);
    showPicture(ground, cellRules::picture(floorPictures + variant));
    showPicture("_N_bitmap_2", look.plain);
    showPicture("_N_bitmap_3", cellRules::picture(look.hint));
    showPicture("_N_bitmap_4", cellRules::picture(look.isGuarded ? warningBand : 0));
    showPicture("_N_bitmap_icon", look.framed);
    setShown("_N_canvas_tab", look.hasFrame);
    setShown("_bar_bg", look.barPercent > 0);
    setShown("_bar", look.barPercent > 0);
    q("_bar")->setWidth(fullBar * fraction(look.barPercent, 100));
    setShown("veil", look.isVeiled);

    // A closed cell stores `opening`. When it comes back open with a box, `opening` plays and
    // `box` is stored; when the box is gone, `box` plays. A redraw with the same effect plays
    // nothing.
    const Effect before = std::exchange(lastEffect, look.effect);
    if (cell.isOpen() && before != look.effect && before != Effect::none)
        PlayEffect(before);
}

void CaveItem::showPicture(std::string_view holder, const std::string& path) {
    bitmap(holder)->loadFitted(path);
    setShown(holder, !path.empty());
}

void CaveItem::PlayEffect(Effect kind) {
    if (const Ref<EffectMovie> earlier = playing.lock())
        earlier->removeFromParent(true);
    const Point middle = localToGlobal(q(ground)->getBounds(this).center());
    playing = playOnce(*LayerMgr::TipsLayer, clipOf(kind), middle, effectFrameRate, true);
}

void CaveItem::onTap() {
    if (!data())
        return;
    const SCMD5201Info& cell = *data();
    CaveMgr& cave = CaveMgr::getInstance();
    // Set before the switch, since the key question and the item panel read the selection back
    // from the model.
    cave._curBlock = cell.a_id.value;
    switch (cellRules::tapOn(cell)) {
    case cellRules::Tap::act: return CaveCtrl::getInstance().clickBlock(cell.a_id.value, cell.d_lv.value);
    case cellRules::Tap::fight: return CaveCtrl::getInstance().fight(cell.a_id.value, cell.d_lv.value);
    case cellRules::Tap::askForKey: return GameDispatcher::sendNotify(CaveInstance::CAVE_SHOW_KEY_TIPS);
    case cellRules::Tap::showItem:
        cave._curEvent = cell.c_events.front().a_id.value;
        return GameDispatcher::sendNotify(CaveInstance::CAVE_SHOW_TIPS);
    }
}
