// The window that lists the champions of the emblem tower and their prizes.
// `EmblemTowerCtrl` keeps it from its first use on.
#pragma once

#include "towers/emblem/LeiZhuRewardCell.h"
#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"

using LeiZhuRewardList = SimpleList<HZLeiZhuVo, LeiZhuRewardCell>;

class LeiZhuRewardView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    Ref<LeiZhuRewardList> list;
};
