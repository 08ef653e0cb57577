/*
 * Turns touches on the player's own line-up into taps and drags. `pickUp` remembers the finger and
 * prepares a hidden copy of the hero, `press` shows the copy once the touch is a hold, `follow`
 * moves it, and `letGo` either opens the details or lets `drop` ask for a swap. One finger is
 * followed at a time: a new press on a hero ends the one before.
 */
#include "heroes/lineup/YLMateView.h"

#include "core/config/AccountInfo.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectInstance.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

constexpr int chooseMatesText = 135, dragHintText = 1554, fightPointText = 1555;
constexpr Point liftedBy{-10, 10};
constexpr double dropBoxFrom = 8, dropBoxTo = 96; // from the copy's corner, both ways

// The cell's centre must lie within a box inside the copy, edges excluded. With the copy at x 100,
// a cell at x 60 has its centre at 112, an offset of 12, and counts; one at x 50 has an offset of
// 2 and doesn't.
bool covers(const YLMateItem& copy, Point centre) {
    const auto isInside = [](double offset) { return offset > dropBoxFrom && offset < dropBoxTo; };
    return isInside(centre.x - copy.x()) && isInside(centre.y - copy.y());
}

} // namespace

void YLMateView::onInitView() {
    LineUpView::onInitView();
    // Cells 5 to 9 hold the mates and get slots 1 to 5, so that they can show an opening level
    // while empty; the battle team's cells keep `_pos` 0.
    for (int slot = 1; slot <= cellsInGroup; ++slot)
        cells[cellsInGroup + slot - 1]->_pos = slot;
    setText("_N_label_info", LanguageConfig::Get(dragHintText));
    setText("_N_lable_zl", LanguageConfig::Get(fightPointText));
    setText("_N_btn_select", LanguageConfig::Get(chooseMatesText));
    bindTouchEvent("_N_btn_select", {this, [] { YLSelectCtrl::openPicker(YLSelectInstance::MERC_SELECT_MATE); }});

    dragCopy = skin()->add<YLMateItem>();
    dragCopy->touchable = false;
    dragCopy->hide();
}

void YLMateView::listen(Listening& on) {
    LineUpView::listen(on);
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &YLMateView::refresh});
    on.notification(MGEvents::EVENT_VIP_CHANGE, {this, &YLMateView::showFigures}); // it raises the cost limit
}

void YLMateView::onDeactive() {
    // Without this, a press cut short by leaving the page would keep its finger and could leave
    // the copy visible.
    endPress();
    LineUpView::onDeactive();
}

const HeroSet& YLMateView::heroes() const {
    return YLStartManager::getInstance();
}

void YLMateView::showFigures() {
    showCost(YLStartManager::getInstance().get_now_cost(),
             YLChuzhanManager::getInstance().get_cost_by_lv(AccountInfo::level));
    showPoint(YLStartController::getInstance()._point);
}

void YLMateView::onCellTouch(YLMateItem& cell, const Touch& touch) {
    if (touch.phase == TouchPhase::began && cell._vo)
        pickUp(cell, touch.id);
    else if (touch.phase == TouchPhase::moved && touch.id == pressingFinger)
        follow(touch);
    else if (touch.phase == TouchPhase::ended && touch.id == pressingFinger)
        letGo(touch);
}

void YLMateView::pickUp(const YLMateItem& cell, int finger) {
    endPress();
    pressingFinger = finger;
    dragCopy->setInfo(cell._vo);
    dragCopy->setPosition(cell.x() + liftedBy.x, cell.y() + liftedBy.y);
    press.begin({this, [this] { dragCopy->show(); }});
}

void YLMateView::follow(const Touch& touch) {
    const Point step = touch.getMovement(this);
    dragCopy->setPosition(dragCopy->x() + step.x, dragCopy->y() + step.y);
}

void YLMateView::letGo(const Touch& touch) {
    // The kind is read first, because `endPress` cancels the press. The copy is hidden by then,
    // but its hero and position remain for the tap and for `drop` to read.
    const LongPress::Kind kind = press.end(touch);
    endPress();
    if (kind == LongPress::hold)
        drop();
    else if (kind == LongPress::tap)
        YLZiLiaoManager::getInstance().setCurMecrId(dragCopy->heroId());
}

// The dragged hero is looked for anew, since a push may have moved it meanwhile or taken it out of the line-up.
void YLMateView::drop() {
    const auto from = std::ranges::find(cells, dragCopy->heroId(), &YLMateItem::heroId);
    const auto onto = std::ranges::find_if(cells, [&](const auto& cell) { return covers(*dragCopy, cell->centre()); });
    // Nothing happens when the copy is let go outside the cells, over its own place or over an
    // empty one: a swap needs two heroes.
    if (from == cells.end() || onto == cells.end() || onto == from || !(*onto)->_vo)
        return;
    YLStartController::getInstance().swapPlaces((*from)->heroId(), (*onto)->heroId());
}

void YLMateView::endPress() {
    press.cancel();
    pressingFinger.reset();
    dragCopy->hide();
}
