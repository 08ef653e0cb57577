// Answers the recharge tab with the storefront of this build's channel, and holds the overseas payment's pages.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class BillingPayMethodView;
class CZView;
class IngameChargeView;
class PCChargeView;
class PDovrelRechargeView;
class PriceChargeView;

class StorefrontCtrl : public Controller<StorefrontCtrl> {
public:
    StorefrontCtrl();

    static bool hasChannelButton(); // the storefront also leads to the channel's own choice of amounts

private:
    void showCZView();

    PageSlot<CZView> tiers;
    PageSlot<PDovrelRechargeView> platforms;
    PageSlot<PCChargeView> pcTopUp;
    PageSlot<IngameChargeView> cardEntry;
    PageSlot<PriceChargeView> prices;
    PageSlot<BillingPayMethodView> payMethods;
};
