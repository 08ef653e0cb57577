// What the paid and the free cell share: the picture of a kind of summon, and its two lines of description.
#pragma once

#include "heroes/roster/heroRows.h"
#include "ui/lists/ItemCell.h"

class SummonCell : public ItemCell<const MercZhaoHuanCfgVo*> {
protected:
    using ItemCell::ItemCell;

    void showKind(const MercZhaoHuanCfgVo& kind);

private:
    void showMarkup(std::string_view labelName, std::string_view markup);
};
