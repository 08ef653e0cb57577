// A row of the list of discovered bosses. Whether its boss can be attacked is decided when the row is filled.
#pragma once

#include "net/records/bossRaids.h"
#include "ui/lists/ItemCell.h"
#include "ui/widgets/Countdown.h"

class BossAttackItem : public ItemCell<SCMD2207Node> {
public:
    BossAttackItem() : ItemCell("bossAttack/bossAttack_bossItem.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD2207Node& boss) override;
    void showState(const SCMD2207Node& boss);

    Countdown timeLeft;
};
