// The menu that sells all items of a common quality: "_sell", with the buttons "_btn1" to "_btn3". A member of the
// page.
#pragma once

#include "items/equip/equipSales.h"
#include "ui/widgets/FloatingMenu.h"

class BaseView;

class SaleMenu : public Owner {
public:
    void attach(BaseView& page, const equipSales::Wares& wares);

    void open() { menu.open(); }
    void close() { menu.close(); }

private:
    FloatingMenu menu;
};
