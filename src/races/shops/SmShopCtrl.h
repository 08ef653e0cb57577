// The mystery shop's link to the server, and its page. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

struct SCMD1233;
struct SCMD1234;
struct SCMD1249;
class SmShopView;

class SmShopCtrl : public Controller<SmShopCtrl> {
public:
    enum class Origin { stageResult, shopList };

    SmShopCtrl();

    void toGetShopList() { send(1231); }
    void toBuyGoods(int sid);
    void toRefreshGoods(int sid, Origin origin); // asks for another offer in its place

private:
    void onNewOffers(const SCMD1233& push);
    void onReplaced(const SCMD1234& reply);
    void buyForFriend();
    void onGiftPaid(const SCMD1249& bill);

    PageSlot<SmShopView> page;
    Origin type = Origin::stageResult; // of the last request for a replacement
};
