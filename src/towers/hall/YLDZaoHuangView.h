// The captain's call for a second player in the hero hall.
#pragma once

#include "pvp/cards/InviteWindow.h"
#include "towers/hall/HZCopyCtrl.h"

class YLDZaoHuangView : public InviteWindow {
public:
    YLDZaoHuangView() : InviteWindow("ylhouse/ylhouse_invite.ui", usualWordsText) {}

private:
    static constexpr int usualWordsText = 1904;

    void invite(int channel, const std::string& words) override { HZCopyCtrl::getInstance().toYaoqing(channel, words); }
};
