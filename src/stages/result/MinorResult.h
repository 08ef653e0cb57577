// The window at the end of every run and sweep. Leaving it takes the award. It hosts what may follow a fight: a boss
// that was found, an offer of the mystery shop, and advice after a defeat. `CopyContentCtrl` holds it.
#pragma once

#include "engine/loop/Timer.h"
#include "net/records/run.h"
#include "stages/result/ResultSheet.h"
#include "ui/windows/PopWindow.h"

class BossTriggerView;
class SmShopPopView;
class StrongAwakeView;

class MinorResult : public PopWindow {
public:
    void showResult(const SCMD2003& result); // in the window that is open, if it is
    void setBossAttackInfo(const SCMD2201& boss);
    void closeResultView();

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;
    void askServer() override;
    void onClose() override;
    void onLogout() override;

private:
    void showButtons();
    void showBossOffer(bool wanted);
    void showShopOffers();
    void placeButtons();
    void showStrongAwakeView(bool wanted);

    void onConfirm();
    void slideToBoss();
    void sweepAgain();
    void goToShop();
    void takeAward();

    SCMD2003 rewardInfo;
    std::optional<ResultSheet> sheet;
    Control<Scale9Button> confirm;
    bool offersBoss = false;
    Ref<BossTriggerView> bossOffer;
    Ref<SmShopPopView> shopOffer;
    Ref<StrongAwakeView> advice;
    Timer autoClose;
};
