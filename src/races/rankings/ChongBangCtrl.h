// The ranking races: so far only what their button on the rankings needs.
#pragma once

#include "ui/mvc/MGController.h"

struct SCMD4601;

class ChongBangCtrl : public Controller<ChongBangCtrl> {
public:
    static constexpr std::string_view PRIZED_NUM_CHANGE = "chongbangPrizedNumChange";

    ChongBangCtrl();

    static int getDefaultPopKey(); // the tab of the first race that is open, or 0
    void request4601();            // asks for `PrizedNum`

    int PrizedNum = 0; // the prizes that can be claimed

private:
    void onPrizeCount(const SCMD4601& reply);
};
