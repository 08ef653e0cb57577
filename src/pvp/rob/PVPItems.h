// The rows of the rob page, 595 x 116.
#pragma once

#include "net/records/rob.h"
#include "ui/lists/ItemCell.h"

// A target and what a win brings, named "target" and its player's id.
class PVPRobItem : public ItemCell<SCMD1900Node> {
public:
    PVPRobItem() : ItemCell("rob/rob_mainenemy.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD1900Node& target) override;
    void rob(TouchEvent& event);
};

// An attack of mine, or a defence that I may avenge, named "report" and its id.
class PVPReportItem : public ItemCell<SCMD1904Node> {
public:
    PVPReportItem() : ItemCell("rob/rob_defencereportenemy.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD1904Node& report) override;
};
