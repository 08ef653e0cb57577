// One part of a sign-in day's reward, 100 x 110. In the calendar it is the day's third part, with the day's mark; as a
// detail it has its amount, and a tap tells more about it.
#pragma once

#include "items/cards/CardFrame.h"
#include "ui/lists/ItemCell.h"
#include "ui/view/ModuleBaseView.h"
#include "welfare/cards/HighlightRing.h"
#include "welfare/signIn/LoginAwardVo.h"

class DAItem : public ItemCell<DWItemVo, ModuleBaseView> {
public:
    static constexpr std::string_view LAYOUT = "qd/qd_item.ui";
    static constexpr int itemPosition = 3;

    DAItem() : ItemCell(LAYOUT) {}
    explicit DAItem(int detailPosition) : ItemCell(LAYOUT), position(detailPosition), isDetail(true) {}

private:
    void onInitView() override;
    void showItem(const DWItemVo& day) override;
    const ItemCfg* itemOf(const DWItemVo& day) const;
    void openDetails() const;

    int position = itemPosition;
    bool isDetail = false;
    CardFrame card;
    HighlightRing ring;
};
