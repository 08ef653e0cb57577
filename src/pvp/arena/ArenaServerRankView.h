// The ranking of the server groups. `ArenaCtl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "pvp/arena/ArenaRankItems.h"
#include "ui/virtual/QVList.h"

using ArenaServerRankList = QVList<SCMD5103Node, ArenaServerRankItem>;

// Draws the groups and my own standing through separate methods, each reading `ArenaManager`
// afresh, so that a change of my figures alone needn't refill the list.
class ArenaServerRankView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showGroups();
    void showStanding();

    Ref<ArenaServerRankList> groups;
};
