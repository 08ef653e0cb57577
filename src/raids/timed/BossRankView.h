// The merit ranking of a timed boss. It asks the server at each opening.
#pragma once

#include "net/records/bossRaids.h"
#include "raids/timed/RaidListWindow.h"
#include "ui/lists/ItemCell.h"

class BossRaidCtrl;

struct BossRankLine {
    SCMD2405Rank player;
    std::string place; // in words
};

class BossRankCell : public ItemCell<BossRankLine> {
public:
    BossRankCell() : ItemCell("worldboss/worldbossitem2.ui") {}

private:
    void showItem(const BossRankLine& line) override;
};

class BossRankView : public RaidListWindow<BossRankLine, BossRankCell> {
protected:
    BossRankView(BossRaidCtrl& controller, const RaidListSetup& shape)
        : RaidListWindow(shape), controller(controller) {}

    void listen(Listening& on) override;
    void askServer() override;
    std::vector<BossRankLine> rows() const override;

private:
    BossRaidCtrl& controller;
};
