/*
 * Passes offers and trades between the server and the exchange page. A refresh or the first
 * question about the free count is answered by 1549, which onOffer stores before it redraws an
 * open page. A trade goes out as 1550, and onTraded keeps the new hero's id in received until the
 * roster knows him. Only then does showReceived tell the page, so that it can look up his
 * template.
 */
#include "summon/exchange/YLExchangeConroller.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "net/CustomSocket.h"
#include "summon/exchange/YLExchangeView.h"

namespace {

constexpr int gate = 23;
constexpr int done = 1;

} // namespace

YLExchangeConroller::YLExchangeConroller() : page(PopKey::YL_EXCHANGE, {.answersTab = false}) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::YL_EXCHANGE), {this, &YLExchangeConroller::openPage});
    GameDispatcher::addNotify(YLCommonEvent::MERC_INFO_CHANGE, {this, &YLExchangeConroller::showReceived});
    _Socket.addCmdListener(1549, {this, &YLExchangeConroller::onOffer});
    _Socket.addCmdListener(1550, {this, &YLExchangeConroller::onTraded});
}

void YLExchangeConroller::refresh() {
    send(1549, CCMD1549{CCMD1549::REFRESH}).then({this, [this] { _isNowFresh = true; }});
    leftFreeTime.askAnew();
}

void YLExchangeConroller::toExchange(const std::vector<int>& mercIds) {
    CCMD1550 trade;
    // The trade names the template on offer at the moment of sending, along with the heroes given
    // for it.
    trade.a_merCfgId = int{_currentFreshId};
    for (const int mercId : mercIds)
        trade.b_merIds.push_back(mercId);
    send(1550, trade);
}

void YLExchangeConroller::openPage() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(gate))
        page.show();
}

void YLExchangeConroller::onOffer(const SCMD1549& offer) {
    if (offer.a_type.value != done)
        return;
    _currentFreshId = offer.b_merId.value;
    leftFreeTime.tell(offer.c_freeTime.value);
    // The flag is read and cleared in one step, so that one refresh plays the renewal effect once
    // and a later plain answer does not repeat it.
    if (YLExchangeView* open = page.get())
        open->updateViewInfo(std::exchange<bool>(_isNowFresh, false) ? YLExchangeView::News::refreshed
                                                                     : YLExchangeView::News::none);
}

void YLExchangeConroller::onTraded(const SCMD1550& trade) {
    if (trade.a_type.value != done || trade.b_merId.value == 0)
        return;
    // With no offer left, the page falls back to the hero received last. The choice is emptied as
    // well, since the heroes in it have been given away.
    _currentFreshId = 0;
    YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_YL_EXCHANGE, {});
    received = trade.b_merId.value;
    showReceived();
}

// The trade may be told before its hero.
void YLExchangeConroller::showReceived() {
    // Both onTraded and each MERC_INFO_CHANGE lead here, so the order of the two messages does not
    // matter. While the roster lacks the hero, received stays set and the next change tries again.
    const MercBaseInfo* hero = YLStartManager::getInstance().getBaseInfoByMercId(received);
    if (!hero)
        return;
    // Cleared before the page is told, so that later roster changes do not play the same arrival
    // again.
    received = 0;
    if (YLExchangeView* open = page.get()) {
        _getMerId = hero->mercCfgId;
        open->updateViewInfo(YLExchangeView::News::received);
    }
}
