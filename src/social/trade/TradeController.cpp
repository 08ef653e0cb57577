/*
 * Sends the trade requests and hands what comes back to TradeManager. The market and the player's
 * own listings share command 2600 and thus one listener, so setListings receives both. Details of
 * others' items come through the dispatcher instead.
 */
#include "social/trade/TradeController.h"

#include "core/notify/GameDispatcher.h"
#include "items/bag/ItemCfg.h"
#include "items/bag/ItemEvent.h"
#include "net/CustomSocket.h"
#include "social/trade/TradeManager.h"

TradeController::TradeController() {
    GameDispatcher::addNotify(
        ItemEvent::OTHERS_ITEM,
        {this, [](const Event& event) { TradeManager::getInstance().setItemInfo(event.data.get<ItemBase>()); }});
    _Socket.addCmdListener(2600, {&TradeManager::getInstance(), &TradeManager::setListings});
}

void TradeController::askMarket(const MarketQuery& query) {
    // Only equipment is asked for, whatever the query says.
    send(2600, CCMD2600{.a_type_1 = ItemType::EQUIPMENT,
                        .b_type_2 = query.category,
                        .e_quality = query.quality,
                        .g_name = query.name,
                        .h_sort = query.sort});
}

void TradeController::askOwnListings() {
    send(2600, CCMD2600{.f_account_id = 1});
}

void TradeController::sell(int worldId, int price) {
    // Braces refuse an int for an unsigned field, hence the casts. Callers must pass no negative
    // number: -1 would go out as 4294967295.
    send(2601, CCMD2601{static_cast<unsigned>(worldId), static_cast<unsigned>(price)});
}

void TradeController::buy(int tradeId) {
    send(2602, CCMD2602{static_cast<unsigned>(tradeId)});
}
