// The days of the sign-in as a list in a window, which opens on the first claimable day. It claims nothing.
// `DailyAwardCtr` holds it.
#pragma once

#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"
#include "welfare/signIn/DailyawardItemView.h"

class DailyAwardView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void onClose() override;

private:
    using DailyAwardList = SimpleList<DWItemVo, DailyawardItemView>;

    void showDays();

    Ref<DailyAwardList> list;
};
