/*
 * Carries the daily activeness between the server and ActiveRewardMgr. Answers 601 and 602 go into
 * the model first, and then the badges and the page are told, as both depend on the new numbers.
 * Mission links pass through here as well, because one of them asks for a rating instead of
 * opening a page.
 */
#include "welfare/activeness/ActiveRewardCtr.h"

#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"
#include "tips/warn.h"
#include "welfare/WelfareManager.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/activeness/ActiveRewardView.h"
#include "welfare/activeness/RatingMgr.h"
#include "welfare/sharedTexts.h"

namespace {

constexpr int rateFromLevelText = 1266, rateFromLevelEndText = 1267;

void announceActiveness() {
    WelfareManager::getInstance().refreshHDTips();
    GameDispatcher::sendNotify(ActiveRewardMgr::CHANGE);
}

void onProgress(const SCMD601& record) {
    ActiveRewardMgr::getInstance().updateProgress(record.b_activeList);
    announceActiveness();
}

void onBags(const SCMD602& record) {
    ActiveRewardMgr::getInstance().updateBagstatus(record.bagList);
    announceActiveness();
}

void inviteToRate() {
    if (ChannelFolders::PLATFORM_NAME != PlatformName::PLATFORM_APPSTORE) {
        warn(notOpenText);
        return;
    }
    RatingMgr& rating = RatingMgr::getInstance();
    if (rating.hasCommented)
        return;
    // This must be set before the request: opening the activeness page clears it, and RatingMgr
    // opens its dialog only if it is set when the answer comes.
    rating.showCommentAlert = true;
    const EntryMgr& values = EntryMgr::getInstance();
    const int firstLevel = values.getSysInt(RatingMgr::ACCOUNT_LEVEL);
    // Both constants are keys into the value table, not levels. With the values 30 and 40, level
    // 30 asks the server, while level 29 gets a warning that names 30.
    if (AccountInfo::level >= firstLevel || AccountInfo::level > values.getSysInt(RatingMgr::ACCOUNT_NEXT_LEVEL))
        rating.getCommentState();
    else
        warn(LanguageConfig::Get(rateFromLevelText) + std::to_string(firstLevel) +
             LanguageConfig::Get(rateFromLevelEndText));
}

} // namespace

ActiveRewardCtr::ActiveRewardCtr() : page(PopKey::ACTIVE_REWARD) {
    _Socket.addCmdListener(601, &onProgress);
    _Socket.addCmdListener(602, &onBags);
}

// The points a bag needs stand for the bag itself in the request, just as updateBagstatus matches
// bags by them.
void ActiveRewardCtr::toGetReward(int needPoints) {
    send(603, CCMD603{needPoints});
}

void ActiveRewardCtr::followLink(int link) {
    if (link == PopKey::APPSTORE)
        inviteToRate();
    else
        ShowContentEvent::sendForKey(link);
}
