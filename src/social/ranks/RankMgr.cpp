/*
 * Drops both kept rankings when the role changes, so the next role starts without them.
 */
#include "social/ranks/RankMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

RankMgr::RankMgr() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, &RankMgr::dispose});
}

void RankMgr::dispose() {
    rank_yl_info.reset();
    rank_fp_info.reset();
}
