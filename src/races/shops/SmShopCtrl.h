// The mystery shop's link to the server. The controller registry makes it; it lasts for the run.
#pragma once

#include "ui/mvc/MGController.h"

struct SCMD1233;
struct SCMD1234;

class SmShopCtrl : public Controller<SmShopCtrl> {
public:
    enum class Origin { stageResult, shopList };

    SmShopCtrl();

    void toGetShopList();
    void toBuyGoods(int sid);
    void toRefreshGoods(int sid, Origin origin); // asks for another offer in its place

private:
    void onNewOffers(const SCMD1233& push);
    void onReplaced(const SCMD1234& reply);

    Origin type = Origin::stageResult; // of the last request for a replacement
};
