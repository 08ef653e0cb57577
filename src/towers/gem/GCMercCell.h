// A hero of the battle team on the gem tower's fight page, marked when it is chosen or used up. Its name is "hero" and
// the id. Its list holds it.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "ui/lists/ItemCell.h"

class GCMercCell : public ItemCell<MercBaseInfo> {
public:
    GCMercCell() : ItemCell("copy/copy_gem_merc.ui") {}

private:
    void showItem(const MercBaseInfo& hero) override;
};
