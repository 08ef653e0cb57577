// One reward, 98 x 98: an item, a hero or a currency in the frame of its grade, with its elite rank and its count
// unless that is 0. A tap opens the item's or the hero's details. It may be given its reward before its layout is
// there.
//
//     add<RewardCard>()->setReward({.a_type = AwardType::gold, .c_num = 500});
#pragma once

#include "net/records/items.h"
#include "tips/awards/awardRules.h"
#include "ui/view/ModuleBaseView.h"

class RewardCard : public ModuleBaseView {
public:
    static constexpr int side = 98;

    const SCMD1299Info& reward() const { return reward_; }
    void setReward(const SCMD1299Info& value); // an unknown one leaves the frame empty

    bool showsContents = false; // a tap on an item asks the server what is in it, as for a gift pack

protected:
    void init() override;
    void onInitView() override;

private:
    void showReward();
    void showCount();
    void openDetails() const;

    SCMD1299Info reward_;
};
