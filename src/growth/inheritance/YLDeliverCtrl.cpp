/*
 * Takes an inheritance from the page's ticks to the server and reports its success. `inherit` has
 * the order made by the rules, `send` puts the request on its way, starts the rings on an open
 * page and clears both choices without waiting for the answer. A success brings the tip after
 * `ringTime`; otherwise the pages are told to read the heroes again.
 */
#include "growth/inheritance/YLDeliverCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "growth/inheritance/YLDeliverView.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLCommonEvent.h"
#include "net/CustomSocket.h"
#include "net/records/training.h"
#include "tips/warn.h"

namespace {

constexpr int inheritedText = 1230;
constexpr Millis ringTime = 800;

} // namespace

YLDeliverCtrl::YLDeliverCtrl() : page(PopKey::YINGLING_DELIVER) {}

void YLDeliverCtrl::inherit(InheritedParts ticked, bool autoBuy) {
    placeOrder([=] { return inheritanceRules::order(inheritanceRules::plan(ticked), autoBuy); },
               {this, [this, ticked, autoBuy](const GrowthOrder& order) {
                    // The rules put the heir first and the giver last. The parts come from a new
                    // plan and not from `ticked`, which may hold parts that this pair is not
                    // offered.
                    send(order.heroes.front().mercId, order.heroes.back().mercId, inheritanceRules::plan(ticked).parts,
                         autoBuy);
                }});
}

Asked YLDeliverCtrl::req_deliver(int heirId, int giverId, InheritedParts parts, bool autoBuy) {
    const auto flag = [&](std::size_t part) { return Int8(parts.test(part)); };
    using namespace InheritedPart;
    return _Socket.sendMessage(1541, CCMD1541{heirId, giverId, flag(ultimate), flag(leaderSkill), flag(talents),
                                              flag(advance), flag(awakening), flag(level), Int8(autoBuy)});
}

void YLDeliverCtrl::send(int heirId, int giverId, InheritedParts parts, bool autoBuy) {
    req_deliver(heirId, giverId, parts, autoBuy)
        .then({this,
               [this] {
                   outcome.start(ringTime, {this, [] { warn(inheritedText); }});
               }})
        .otherwise({this, [] { GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE); }}); // chosen no more
    if (YLDeliverView* open = page.get())
        open->playPassage(heirId, giverId);
    // With both choices empty, a further touch on the button yields a hint for refusal instead of
    // a second request.
    for (const int mode : {YLSelectInstance::MERC_SELECT_DELIVER_MAIN, YLSelectInstance::MERC_SELECT_DELIVER_SUB})
        YLSelectManager::getInstance().setSelectArr(mode, {});
}
