// The ranking race; a single page for its eight tabs. `ChongBangCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "races/race/ChongBangCell.h"
#include "ui/virtual/QVList.h"
#include "ui/widgets/Countdown.h"

class ChongBangView : public ContentView {
public:
    void showRows();

    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using ChongBangList = QVList<ChongBangVo, ChongBangCell>;

    void restartCountdown();
    void onEnded();

    Ref<ChongBangList> list;
    Countdown countdown;
};
