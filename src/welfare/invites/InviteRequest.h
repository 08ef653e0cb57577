// What the player can ask about invitations. Only the first has a reply: the others show in the next state record.
#pragma once

#include <string>

namespace InviteRequest {

void getInviteDataReq();
void sendInviteCodeReq(const std::string& code); // as it was typed
void lingQuReq(int type, int id, int order = 0); // claims an `InviteAward`

bool sharesThroughChannel();
void webInvite(); // posts the player's code, on a channel that can

} // namespace InviteRequest
