/*
 * Waits for the news that a hero was accepted, then sets the upgrade mode to `LEVEL_UP`, shows the
 * window and lets the news line make way for it.
 */
#include "heroes/detail/YLZiLiaoCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "heroes/detail/YLZiliaoMain.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "tips/News.h"

YLZiLiaoCtrl::YLZiLiaoCtrl() {
    GameDispatcher::addNotify(YLCommonEvent::MERC_SHOW_ZILIAO, {this, &YLZiLiaoCtrl::showDetails});
}

void YLZiLiaoCtrl::showDetails() {
    YLShengJiMrg::getInstance().TYPE = YLShengJiMrg::LEVEL_UP;
    window->showHero();
    News::getInstance().makeWayFor(*window);
}
