// The offer to attack a boss that a run has discovered, as large as the stage. The stage result holds it.
#pragma once

#include "net/records/run.h"
#include "raids/cards/BossCoolDown.h"
#include "ui/view/ModuleBaseView.h"

class BossTriggerView : public ModuleBaseView {
public:
    static constexpr std::string_view RETURN = "RETURN"; // on the view, for both of its buttons

    void offer(int bossId); // of which nothing is shown until its `setInfo`
    void setInfo(const SCMD2201& boss);

protected:
    void init() override;
    void onInitView() override;

private:
    void showBoss();
    void attack();

    int offered = 0; // the boss's id
    std::optional<SCMD2201> info;
    Countdown timeLeft;
    BossCoolDown coolDown{*this, {"_L_canvas_dk1", "_L_label_timer", "_L_btn_btn1"}};
};
