/*
 * Draws a hero's row in the hero book and gives it a pressed look while a finger is down. Colour
 * and mark come from `Tujian2Mgr` at the moment of drawing, so the row has to be shown again when
 * the collection or the chosen hero changes.
 */
#include "summon/codex/heroBook/Tujian2NameItem.h"

#include "core/color/Color.h"
#include "heroes/roster/YLStartManager.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/Tujian2Mgr.h"

namespace {

constexpr double pressedScale = 0.9;
constexpr Point pressedShift{10, 4};

} // namespace

void Tujian2NameItem::onInitView() {
    addTouchListener({this, &Tujian2NameItem::onTouch});
    ItemCell::onInitView();
}

void Tujian2NameItem::showItem(const TujianVo& hero) {
    const Tujian2Mgr& book = Tujian2Mgr::getInstance();
    const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(hero.cfg);
    name = "entry" + std::to_string(hero.cfg);
    setText("_N_label_name", kind ? kind->name : "");
    // Any grade of the hero lights the name; without a template it is blank.
    t("_N_label_name")
        ->setColor(kind && book.hasAnyFormOf(hero.cfg) ? Color::StarColor(kind->star) : TuJianCmd::uncollectedColor);
    // Pads to two digits: 7 becomes "07", 12 stays "12".
    setText("_N_label_num", (hero.sort < 10 ? "0" : "") + std::to_string(hero.sort));
    setShown("_N_bitmap_tab", hero.cfg == book._cfgId);
}

void Tujian2NameItem::onTouch(TouchEvent& event) {
    if (event.getTouch(this, TouchPhase::began))
        setPressed(true);
    else if (event.getTouch(this, TouchPhase::ended))
        setPressed(false);
}

// Only the face shrinks, so that a finger at the row's edge is still on the row when it lifts.
void Tujian2NameItem::setPressed(bool pressed) {
    // Release puts the face at the origin in full size, so the layout must place it there too, or
    // it would jump after the first tap.
    const Point place = pressed ? pressedShift : Point{};
    q("_face")->setScale(pressed ? pressedScale : 1);
    q("_face")->setPosition(place.x, place.y);
}
