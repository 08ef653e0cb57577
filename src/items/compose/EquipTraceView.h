// The pop-up that tells where a material comes from, and leads to a stage that drops it or to the market.
// EquipComposeCtrl opens it for `_show_id` of the compose model.
#pragma once

#include "items/cards/CardFrame.h"
#include "ui/windows/PopWindow.h"

class EquipTraceView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    void goToStage();
    void goToMarket();

    CardFrame card;
    int materialId = 0; // the one on show
};
