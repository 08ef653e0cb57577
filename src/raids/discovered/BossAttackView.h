// The page of the discovered bosses. Each time that it comes on show, its list waits for the server's.
#pragma once

#include "pages/ContentView.h"
#include "raids/cards/BossCoolDown.h"
#include "raids/discovered/BossAttackItem.h"
#include "ui/virtual/QVList.h"

class BossAttackView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using BossAttackList = QVList<SCMD2207Node, BossAttackItem>;

    void showBosses();

    Ref<BossAttackList> list;
    BossCoolDown coolDown{*this, {"_N_Canvas_dk2", "_N_label_timer2", "_N_btn_btn3"}};
};
