// The last twelve catches of the hunt, oldest first, in the cells "catch1" to "catch12". A member of the hunt's page.
#pragma once

#include "ui/view/BaseView.h"

#include <deque>

class FairyCfgItem;
struct ItemCfg;

class CatchStrip : public Owner {
public:
    void attach(BaseView& page, const Handler<const ItemCfg&>& tapped);

    void add(const ItemCfg* caught); // ticked, with a light that flies off; null takes up an empty cell
    void clear();
    void beginAnew() { catches.clear(); } // the old catches stay in view until the next one comes

private:
    void draw();

    std::vector<Ref<FairyCfgItem>> cells;
    std::deque<const ItemCfg*> catches;
};
