#include "growth/inheritance/YLDeliverCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "growth/inheritance/YLDeliverView.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLCommonEvent.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "net/records/heroes.h"
#include "net/records/notices.h"
#include "net/records/training.h"
#include "tips/warn.h"

namespace {

constexpr int inheritedText = 1230;
constexpr Millis ringTime = 800;

} // namespace

YLDeliverCtrl::YLDeliverCtrl() : page(PopKey::YINGLING_DELIVER) {
    _Socket.addCmdListener(1500, {this, [this](const SCMD1500&) { onHeroesUpdated(); }});
    _Socket.addCmdListener(1501, {this, [this](const SCMD1501&) { onHeroesUpdated(); }});
    _Socket.addCmdListener(9002, {this, [this](const SCMD9002&) { giveUp(); }});
    _Socket.addCmdListener(9003, {this, [this](const SCMD9003&) { giveUp(); }});
    _Socket.addEventListener(CustomSocket::CONNECT, {this, &YLDeliverCtrl::giveUp});
    whenLoggedOut({this, [this] {
                       progress = Progress::none;
                       outcome.end();
                   }});
}

void YLDeliverCtrl::inherit(InheritedParts ticked, bool autoBuy) {
    placeOrder([=] { return inheritanceRules::order(inheritanceRules::plan(ticked), autoBuy); },
               {this, [this, ticked, autoBuy](const GrowthOrder& order) {
                    send(order.heroes.front().mercId, order.heroes.back().mercId, inheritanceRules::plan(ticked).parts,
                         autoBuy);
                }});
}

void YLDeliverCtrl::req_deliver(int heirId, int giverId, InheritedParts parts, bool autoBuy) {
    const auto flag = [&](std::size_t part) { return Int8(parts.test(part)); };
    using namespace InheritedPart;
    _Socket.sendMessage(1541, CCMD1541{heirId, giverId, flag(ultimate), flag(leaderSkill), flag(talents), flag(advance),
                                       flag(awakening), flag(level), Int8(autoBuy)});
}

void YLDeliverCtrl::send(int heirId, int giverId, InheritedParts parts, bool autoBuy) {
    req_deliver(heirId, giverId, parts, autoBuy);
    progress = Progress::asked;
    outcome.await();
    earliestTip.start(ringTime, {this, &YLDeliverCtrl::tellSuccessWhenDue});
    if (YLDeliverView* open = page.get())
        open->playPassage(heirId, giverId);
    for (const int mode : {YLSelectInstance::MERC_SELECT_DELIVER_MAIN, YLSelectInstance::MERC_SELECT_DELIVER_SUB})
        YLSelectManager::getInstance().setSelectArr(mode, {});
}

void YLDeliverCtrl::onHeroesUpdated() {
    if (progress == Progress::asked)
        progress = Progress::done;
    outcome.end();
    tellSuccessWhenDue();
}

// The page still shows the pair, which is chosen no more.
void YLDeliverCtrl::giveUp() {
    if (progress != Progress::asked)
        return;
    progress = Progress::none;
    outcome.end();
    GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
}

void YLDeliverCtrl::tellSuccessWhenDue() {
    if (progress != Progress::done || earliestTip.running())
        return;
    progress = Progress::none;
    warn(inheritedText);
}
