// The table of what a timed boss pays.
#pragma once

#include "raids/timed/BossRaidManager.h"
#include "raids/timed/RaidListWindow.h"
#include "ui/lists/ItemCell.h"

class BossAwardCell : public ItemCell<BossAwardVo> {
public:
    BossAwardCell() : ItemCell("worldboss/worldbossitem1.ui") {}

private:
    void showItem(const BossAwardVo& award) override;
};

// The constructor is protected, so each raid derives its own window and passes in its model and
// shape.
class BossAwardView : public RaidListWindow<BossAwardVo, BossAwardCell> {
protected:
    BossAwardView(BossRaidManager& raid, const RaidListSetup& shape) : RaidListWindow(shape), raid(raid) {}

    std::vector<BossAwardVo> rows() const override { return raid.awards(); }

private:
    // Held by reference, so the model must outlive the window.
    BossRaidManager& raid;
};
