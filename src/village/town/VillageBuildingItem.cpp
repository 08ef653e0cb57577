/*
 * Draws one plot from its own copy of the building's record. A record that comes before the skin
 * is only kept, and onInitView draws it once the layout's controls are there. Each redraw sets the
 * picture, name and marks first and the timer last, for an empty plot too, so that nothing of an
 * earlier building stays.
 */
#include "village/town/VillageBuildingItem.h"

#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "engine/base/fraction.h"
#include "engine/base/numbers.h"
#include "village/VillageMgr.h"
#include "village/town/VillageBuildingEffect.h"
#include "village/town/buildActions.h"
#include "village/villageDisplay.h"

namespace {

constexpr Point pictureFoot{40, 80}, highlightPlace{-13, 55};

} // namespace

void VillageBuildingItem::init() {
    ModuleBaseView::init();
    // The frame is a child of its own and not a control of the layout, so setHighlighted needs no
    // skin, only that init has run.
    highlight = add<VillageBuildingEffect>(VillageBuildingEffect::Kind::highlight);
    highlight->setPosition(highlightPlace.x, highlightPlace.y);
    setUiRPath(LAYOUT);
}

void VillageBuildingItem::onInitView() {
    picture = StandingPicture(bitmap("_pic"), pictureFoot);
    villageDisplay::keepTouches(*q("_N_btn_speedbg"));
    // Reads the record at the time of the touch, so it follows a later setInfo.
    bindTouchEvent("_N_btn_speedbg", {this, [this] {
                                          if (_vo)
                                              buildActions::askToFinish(_vo->a_id);
                                      }});
    showBuilding();
}

void VillageBuildingItem::setInfo(const SCMD5020Info* building) {
    // Kept as a copy: a later change to the caller's record shows only after another setInfo.
    _vo = building ? std::optional(*building) : std::nullopt;
    if (skin())
        showBuilding();
}

void VillageBuildingItem::setHighlighted(bool wanted) {
    highlight->setPlaying(wanted);
}

void VillageBuildingItem::showBuilding() {
    const VillageBuildCfg* row = _vo ? &VillageMgr::getInstance().rowOf(*_vo) : nullptr;
    const bool hasTimer = _vo && villageRules::hasTimer(*_vo);
    picture.show(row);
    setText("_name", row ? row->title() : "");
    setShown("lvbg", row != nullptr);
    setShown("_N_btn_add", !row);
    setShown("_N_btn_addbg", !row);
    setShown("_new", _vo && !hasTimer && _vo->e_new.value > 0);
    showTimer(hasTimer ? &*_vo : nullptr);
}

// Draws the timer as of this moment; the bar and the text move on when showBuilding runs again.
void VillageBuildingItem::showTimer(const SCMD5020Info* running) {
    for (const char* part : {"_bar", "_bar_bg", "_des", "_N_btn_speedbg", "_N_label_speedup"})
        setShown(part, running != nullptr);
    if (!running)
        return;
    const double now = TimeMgr::getInstance().serverTimeSec();
    const double start = running->f_start_time, end = running->g_finish_time;
    c("_bar")->setStyle(villageRules::isBuilt(*running) ? "Canvas11" : "Canvas12");
    // A timer from 100 to 200 fills half the bar at 150; from 200 on the bar is full.
    c("_bar")->setScaleX(now < end ? fraction(now - start, end - start) : 1);
    setText("_des", TimeUtil::secondToTimeStr(toInt32(end - now)));
}
