// The gold alchemy's link to the server. It shows the page and its rules, and floats the crits of each result.
// The start-up makes it; it lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "net/records/alchemy.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class LianjiView;
class LianJinTipView;

class LianJiCtrl : public Controller<LianJiCtrl> {
public:
    static constexpr std::string_view EVENT_SHOW_UI_LIANJIN_TIP = "evt_show_ui_364";

    LianJiCtrl();

    void requestLianJi(int kind); // once or ten times, as in `LianJiDefine`

private:
    void onResult(const SCMD2701& result);
    void floatNextCrit();

    PageSlot<LianjiView> page;
    WindowSlot<LianJinTipView> rules;
    std::vector<SCMD2701BaoJiInfo> crits; // the last floats first
    Timer nextCrit;
};
