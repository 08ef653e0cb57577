// All VIP gift packs that are on sale, with their contents, in a list over the VIP screen.
#pragma once

#include "net/records/vip.h"
#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"

class VipAwardCell : public ItemCell<SCMDVIPAWARD> {
public:
    VipAwardCell() : ItemCell("vip/viplibaoitem.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMDVIPAWARD& pack) override;
    void showLevel(int level);
    void showContent(int slot, const SCMD501PageGoods* content);
    void openHero(int slot) const;
};

class VipRewardListView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    using VipAwardList = QVList<SCMDVIPAWARD, VipAwardCell>;

    Ref<VipAwardList> list;
};
