// The offer to attack a boss that a run has discovered, as large as the stage. The stage result holds it.
#pragma once

#include "net/records/run.h"
#include "ui/view/ModuleBaseView.h"
#include "ui/widgets/Countdown.h"

class BossTriggerView : public ModuleBaseView {
public:
    static constexpr std::string_view RETURN = "RETURN"; // on the view, for both of its buttons

    void setInfo(const SCMD2201& boss);

protected:
    void init() override;
    void onInitView() override;

private:
    void showBoss();
    void attack();

    std::optional<SCMD2201> info;
    Countdown timeLeft;
};
