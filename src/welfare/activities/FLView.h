// The welfare board: the standing offers, whether the server has announced them or not. `WelfareCtrl` holds it.
#pragma once

#include "welfare/WelfareManager.h"
#include "welfare/activities/NoticeBoard.h"
#include "welfare/activities/boardRules.h"

class FLView : public NoticeBoard {
public:
    FLView() : NoticeBoard("welfare/welfare_jl.ui", 130) {}

private:
    void onInitView() override {
        NoticeBoard::onInitView();
        hide("_chargeAwards", "_targets"); // the layout serves their pages too
    }

    ActivityRegistry::Notices notices() const override {
        return boardRules::sorted(WelfareManager::getInstance().getFLNotices(), &WelfareNoticeVo::id);
    }
};
