// The mystery shop's page. `SmShopCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "races/shops/ShopItem.h"
#include "ui/virtual/QVList.h"

class SmShopView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using SmShopList = QVList<SmShopVO, ShopItem>;

    // Runs on activation and after each change of the list.
    void showOffers();

    // Made in `onInitView`; `showOffers` uses it unchecked and must not run earlier.
    Ref<SmShopList> list;
};
