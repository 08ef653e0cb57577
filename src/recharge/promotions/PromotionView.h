// The page of the recharge promotion and of the spending promotion: the tiers that are not claimed yet, what the
// chosen one holds, and the way to the next.
#pragma once

#include "pages/ContentView.h"
#include "recharge/promotions/HCContentCell.h"
#include "recharge/promotions/HappyChargeMgr.h"
#include "recharge/promotions/promotionRules.h"
#include "ui/virtual/QVList.h"
#include "ui/widgets/Countdown.h"

class PackStrip;

class PromotionView : public ContentView {
public:
    void showGift(const SCMD1298& gift); // if its tier is the chosen one

    void onActive() override;
    void onDeactive() override;

protected:
    explicit PromotionView(const Promotion& promotion) : promotion(promotion) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using HCContentList = QVList<SCMD1299Info, HCContentCell>;

    void onProgress();
    void updateView();
    void updateContentList(const List<SCMD1299Info>& entries);
    void showTimeLeft();
    void select(const HappyChargeMgr::Tier& tier);
    void askForContents() const;
    void showTiers();
    void showChoice();
    void showProgress();
    void claim();

    const Promotion& promotion;
    Ref<PackStrip> strip;
    Ref<HCContentList> contents;
    HappyChargeMgr::Tier selected;
    Countdown countdown;
    double barWidth = 0;
};

class RunningChargeView : public PromotionView {
public:
    RunningChargeView() : PromotionView(promotionRules::recharge()) {}
};

class RunningConsumptionView : public PromotionView {
public:
    RunningConsumptionView() : PromotionView(promotionRules::spending()) {}
};
