// The discoverer's call for help, to the whole guild or to chosen members. Text, mode and choice stay from one opening
// to the next. `MysCtrl` keeps it.
#pragma once

#include "raids/hunt/MysInviteItem.h"
#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"

class HintedInput;

class MysInviteView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    using MysInviteList = QVList<SCMD1301Node, MysInviteItem>;

    void setMode(bool toChosen);
    void toggleMember(const SCMD1301Node& member);
    void send();

    Ref<MysInviteList> list;
    Ref<HintedInput> input;
    bool toChosenOnly = false;
};
