// The activity board: what the server has announced, below the device's clock. `WelfareCtrl` holds it.
#pragma once

#include "welfare/activities/NoticeBoard.h"

class HDView : public NoticeBoard {
public:
    HDView() : NoticeBoard("welfare/welfare_gg.ui", 120) {}

    void onActive() override;

private:
    void listen(Listening& on) override;
    ActivityRegistry::Notices notices() const override;
    void showClock();

    std::optional<Millis> shownSecond;
};
