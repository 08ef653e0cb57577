/*
 * Leads a player of the App Store build from an invitation to a rating, and reports it to the
 * server. The rating state is asked for first; its answer sets hasCommented and may open the
 * dialog. Agreeing there only marks a report as due, which goes out when the program is next
 * invoked with the player logged in. ActiveRewardMgr reads hasCommented to list or drop the rating
 * mission.
 */
#include "welfare/activeness/RatingMgr.h"

#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/log/Log.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "login/LoginController.h"
#include "net/CustomSocket.h"
#include "net/records/rating.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int invitationText = 1479, rateText = 1264, laterText = 1265, thanksText = 1268;
constexpr int invitationWidth = 470, invitationHeight = 250;

bool isAppStoreBuild() {
    return ChannelFolders::PLATFORM_NAME == PlatformName::PLATFORM_APPSTORE;
}

bool isLoggedIn() {
    return LoginController::LoginProgress() == LoginController::LOGIN_STAT_MAIN_UI;
}

} // namespace

RatingMgr::RatingMgr() {
    // In other builds neither handler is added, so no answer is taken and no report is sent.
    if (!isAppStoreBuild())
        return;
    CustomSocket::getInstance().addCmdListener(4206, {this, &RatingMgr::onCommentStateHandle});
    Application::getInstance().invoked.add({this, &RatingMgr::onInvoked});
}

void RatingMgr::inviteAfter(int oldLevel, int newLevel) {
    if (!isAppStoreBuild())
        return;
    showCommentAlert = true;
    // Counts a level only when this very step crosses it. For 30, going from 29 to 31 counts, but
    // from 30 to 31 does not. Crossing both levels at once still sends one request.
    const auto hasReached = [&](int levelValue) {
        const int level = EntryMgr::getInstance().getSysInt(levelValue);
        return oldLevel < level && level <= newLevel;
    };
    if (hasReached(ACCOUNT_LEVEL) || hasReached(ACCOUNT_NEXT_LEVEL))
        getCommentState();
}

// The answer comes later to onCommentStateHandle, which looks at showCommentAlert as it stands
// then.
void RatingMgr::getCommentState() {
    CustomSocket::getInstance().sendMessage(4206, CCMD4206{});
}

void RatingMgr::onCommentStateHandle(const SCMD4206& answer) {
    Log::Add("onCommentStateHandle : " + answer.ret.toString());
    hasCommented = answer.ret.value != SCMD4206::NOT_RATED;
    Log::Add(hasCommented ? "onCommentStateHandle : 不是第一次评论" : "onCommentStateHandle : 该账号第一次评论");
    // A request made only to learn the state ends here, with hasCommented updated and no dialog.
    if (hasCommented || !showCommentAlert)
        return;
    Alert::show(LanguageConfig::Get(invitationText),
                {.flags = Alert::OK | Alert::CANCEL,
                 .modal = true,
                 .width = invitationWidth,
                 .height = invitationHeight,
                 .para = {.OKLabel = LanguageConfig::Get(rateText), .CancelLabel = LanguageConfig::Get(laterText)},
                 .closeHandler = {this, &RatingMgr::rateUs}});
}

void RatingMgr::rateUs(const CloseEvent& answer) {
    Log::Add("rate us ...");
    // Any other answer leaves the mark as it was and sends nothing.
    if (answer.detail == Alert::OK)
        reportIsDue = true;
}

// A channel's own login invokes the program too, when there is no server to tell: the report then waits.
void RatingMgr::onInvoked() {
    Log::Add(reportIsDue ? "testFlag():true" : "testFlag():false");
    if (!reportIsDue || !isLoggedIn())
        return;
    // Cleared so that the next invocation does not report the same rating again.
    reportIsDue = false;
    CustomSocket::getInstance().sendMessage(4205, CCMD4205{CCMD4205::RATED});
    warn(thanksText);
    // Set at once, without asking the server again, so that isListed drops the rating mission from
    // now on.
    hasCommented = true;
    Log::Add(LanguageConfig::Get(thanksText));
}
