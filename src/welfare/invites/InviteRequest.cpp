/*
 * Sends the invitation messages and shares the player's code. Messages 107, 108 and 109 ask for
 * the state, hand in a code and claim an award. Sharing needs no message: it builds a post from
 * language texts and the stored record and passes it to the platform SDK.
 */
#include "welfare/invites/InviteRequest.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/loader/buildSettings.h"
#include "core/config/AccountInfo.h"
#include "core/config/PlatformName.h"
#include "core/stage/Global.h"
#include "core/tables/LanguageConfig.h"
#include "login/LoginProxy.h"
#include "net/CustomSocket.h"
#include "tips/warn.h"
#include "welfare/invites/InviteModel.h"
#include "welfare/sharedTexts.h"

namespace {

constexpr int titleText = 1496, captionText = 1497, descriptionText = 1498;

std::string caption() {
    const ServerEntry* server = LoginProxy::getInstance().getServer(AccountInfo::serverId);
    return server ? LanguageConfig::substitute(captionText, server->id, server->name)
                  : LanguageConfig::Get(captionText);
}

void post(const std::string& code) {
    PlatformSDK::getInstance().spicialCall(
        "facebookShare",
        {LanguageConfig::Get(titleText), caption(), LanguageConfig::substitute(descriptionText, code),
         std::string(buildSettings::storeLink), std::string(buildSettings::invitePicture), Global::REQUEST_CODE});
}

} // namespace

void InviteRequest::getInviteDataReq() {
    CustomSocket::getInstance().sendMessage(107);
}

void InviteRequest::sendInviteCodeReq(const std::string& code) {
    CustomSocket::getInstance().sendMessage(108, CCMD108{code});
}

// The meaning of `id` depends on the type: a rebate is claimed by the invited player's id, the
// other awards by the player's own account id. `order` carries the milestone's id and stays 0
// elsewhere.
void InviteRequest::lingQuReq(int type, int id, int order) {
    CustomSocket::getInstance().sendMessage(109, CCMD109{type, id, order});
}

bool InviteRequest::sharesThroughChannel() {
    const int channel = PlatformSDK::PLATFORM_NAME;
    return channel == PlatformName::PLATFORM_KESTRUNE || channel == PlatformName::PLATFORM_KESTRUNEOL;
}

void InviteRequest::webInvite() {
    const std::optional<SCMD107>& invites = InviteModel::getInstance().awardData;
    // The code to share comes from the record, so nothing can be posted before it arrives. The app
    // store build leaves here too, without the notice below.
    if (!invites || PlatformSDK::PLATFORM_NAME == PlatformName::PLATFORM_APPSTORE)
        return;
    if (sharesThroughChannel())
        post(invites->a_InviteCode);
    else
        warn(notOpenText);
}
