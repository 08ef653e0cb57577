// The summon page's way to the races, 296 x 92: the time left, and a badge while the player has a prize to claim.
#pragma once

#include "ui/view/ModuleBaseView.h"
#include "ui/widgets/Countdown.h"

class YLCallActivityEntry : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "yingling/zhaohuan/rukou.ui";

    void onActive(); // reads the end and the badge again

protected:
    void init() override;
    void onInitView() override;

private:
    Countdown countdown;
};
