// The ranking by medal points, with the player's own place apart, as last received.
#pragma once

#include "net/records/ranks.h"
#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"

class MedalRankItem;

class PvpTeamXunZhangRankView : public PopWindow {
public:
    void updateInfo(const SCMD1311& ranking);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;
    void askServer() override;

private:
    Ref<QVList<SCMD1306Node, MedalRankItem>> list;
    List<SCMD1306Node> rows;
    std::optional<SCMD1306Node> own;
};
