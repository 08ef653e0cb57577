#include "social/joinSocial.h"

#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"
#include "social/achievements/ChengJiuControl.h"
#include "social/achievements/ChengJiuProxy.h"
#include "social/chat/ChatViewCtr.h"
#include "social/chat/ChatWorldCtrl.h"
#include "social/friends/FriendControler.h"
#include "social/friends/FriendProxy.h"
#include "social/friends/FriendRequest.h"
#include "social/mail/MailSocketCtrl.h"
#include "social/mail/MailViewCtrl.h"
#include "social/ranks/RankCtrl.h"
#include "social/titles/TitleCtrl.h"
#include "social/trade/TradeCtrl.h"

void joinSocial() {
    AchievementSource::provide(&ChengJiuProxy::getInstance());

    fillSlot(ControllerSlot::TitleCtrl, [] { TitleCtrl::getInstance(); });
    fillSlot(ControllerSlot::ChatViewCtr, [] { ChatViewCtr::getInstance(); });
    fillSlot(ControllerSlot::TradeCtrl, [] { TradeCtrl::getInstance(); });
    fillSlot(ControllerSlot::ChengJiuControl, [] { ChengJiuControl::getInstance(); });
    fillSlot(ControllerSlot::FriendControler, [] { FriendControler::getInstance(); });
    fillSlot(ControllerSlot::MailViewCtrl, [] { MailViewCtrl::getInstance(); });
    fillSlot(ControllerSlot::RankCtrl, [] { RankCtrl::getInstance(); });
    fillSlot(ControllerSlot::ChatWorldCtrl, [] { ChatWorldCtrl::getInstance(); });

    fillSlot(ResetSlot::ChengJiuProxy, [] { ChengJiuProxy::getInstance().dispose(); });
    fillSlot(ResetSlot::FriendProxy, [] { FriendProxy::getInstance().dispose(); });

    fillSlot(BatchSlot::Mail, [] { MailSocketCtrl::getInstance().init(); });
    fillSlot(BatchSlot::Achievements, [] { ChengJiuControl::getInstance().requestInitData(); });
    fillSlot(BatchSlot::Friends, &FriendRequest::requestFriendList);
    fillSlot(BatchSlot::Titles, [] { TitleCtrl::getInstance().toGetUserTitle(); });
    fillSlot(BatchSlot::TitleRanks, [] { TitleCtrl::getInstance().toGetTitleRank(); });
    ReconnectRefresh::getInstance().fill(ReconnectRefresh::EnergyGifts, &FriendRequest::requestGiftStates);
}
