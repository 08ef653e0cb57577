// The guild's two shops, which take the player's devotion. `GuildContentCtrl` holds it.
#pragma once

#include "guild/shop/GuildShowItem.h"
#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

class GuildShopView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using GuildShopList = QVList<SCMD1151Info, GuildShowItem>;

    void showDevotion();
    void showShop(int wanted);

    Ref<GuildShopList> list;
    int shop = SCMD1151Info::NORMAL;
};
