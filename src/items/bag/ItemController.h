// The bag's link to the server, from the first login to the end of the run. A change is made and announced here first
// and sent afterwards; if the server refuses it, the bag is asked for.
#pragma once

#include "items/bag/ItemBase.h"
#include "items/bag/ItemEvent.h"
#include "net/RollCall.h"
#include "net/ShownFirst.h"
#include "ui/mvc/MGController.h"

class ItemManager;
struct ItemCfg;

class ItemController : public Controller<ItemController> {
public:
    // Who asks for a gift bag's contents.
    static constexpr int GIFT_POPUP = 0, GIFT_CHARGE = 2, GIFT_CONSUMPTION = 3, GIFT_INVITE = 4;

    ItemController();

    void initItem(); // the bag and the market's stock
    void askForBag() { send(1200, CCMD1200{}); }

    void put_on(int mercId, int worldId);
    void take_off(int mercId, int worldId);
    void sell_item(std::vector<int> worldIds);
    void set_state(int worldId, int state);
    // The player has seen a new item; the server takes the mark off.
    void set_tip(int worldId) { send(1214, CCMD1214{static_cast<unsigned>(worldId), ItemState::PLAIN}); }

    void buy(std::string_view marketVersion, int offerId, int count);
    void charge(int index) { send(1212, CCMD1212{index}); }
    void get_other_info(int type, int accountId, int worldId);
    void compose(int composeId) { send(1216, CCMD1216{composeId}); }
    void request_bagInfo(int id, int type = GIFT_POPUP) { send(1298, CCMD1298{id, type}); }
    void change_point(int kind, int offerId, int count) { send(1230, CCMD1230{kind, offerId, count}); }

    // These only change the bag and announce it. The server is yet to agree.
    void setItemBase(std::vector<ItemBase> items);
    void deleteItemBase(const std::vector<int>& worldIds);
    void deleteItemByNum(int cfgId, int count);

private:
    ItemRef wornInPlaceOf(int mercId, const ItemCfg& row);
    void store(ItemBase item);
    void announcePush();
    void dropWhatHasGone();

    void onItems(const SCMD1200& record);
    void onItemsGone(const SCMD1202& record);
    void onMarketStock(const SCMD1210& record);
    void onOthersItem(const SCMD1213& record);
    void onComposed(const SCMD1216& record);
    void onGiftContents(const SCMD1298& record);
    void onRewards(const SCMD1299& record);

    ItemManager& bag;
    RollCall rollCall{{this, &ItemController::dropWhatHasGone}};
    ShownFirst shownFirst{{this, &ItemController::askForBag}};
};
