/*
 * Asks for the ranking that a page's key stands for and stores two of the answers. Commands 1304
 * and 1305 land in RankMgr, each replacing the ranking before it, and a notification follows; the
 * other requests go through GuildController.
 */
#include "social/ranks/RankCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "net/CustomSocket.h"
#include "social/ranks/RankMgr.h"
#include "social/ranks/RankView.h"

RankCtrl::RankCtrl() : page(RankView::keys()) {
    _Socket.addCmdListener(1304, {this, &RankCtrl::onHeroes});
    _Socket.addCmdListener(1305, {this, &RankCtrl::onFightPoints});
}

void RankCtrl::request(int key) {
    GuildController& guild = GuildController::getInstance();
    // A key without a case sends nothing, and UI_RANK_GUILD_INTER sends nothing either while there
    // is no helpInfo.
    switch (key) {
    case PopKey::UI_RANK_FP: return guild.requestFightPointRanking();
    case PopKey::UI_RANK_PERSON: return guild.requestPlayerRanking();
    case PopKey::UI_RANK_YL: sendAnyway(1304, Int16(0)); break;
    case PopKey::UI_RANK_GUILD: return guild.requestGuildRanking();
    case PopKey::UI_RANK_GUILD_INTER:
        if (GuildManager::getInstance().helpInfo())
            guild.requestMembers();
    }
}

void RankCtrl::onHeroes(const SCMD1304& ranking) {
    // Stored before the notification, so that a listener finds the new ranking in RankMgr.
    RankMgr::getInstance().rank_yl_info = ranking;
    GameDispatcher::sendNotify(RankEvent::RANK_YL_CHANGE);
}

void RankCtrl::onFightPoints(const SCMD1305& ranking) {
    RankMgr::getInstance().rank_fp_info = ranking;
    GameDispatcher::sendNotify(RankEvent::RANK_FP_CHANGE);
}
