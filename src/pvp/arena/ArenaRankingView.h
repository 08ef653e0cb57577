// The whole ladder with a search box, as two pages under one tab: a ranked player challenges for diamonds, any other
// supports. `ArenaCtl` holds both.
#pragma once

#include "pages/ContentView.h"
#include "pvp/arena/ArenaRankItems.h"
#include "pvp/arena/RewardClock.h"
#include "ui/virtual/QVList.h"

class HintedInput;

class ArenaRankingView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    using PlayerList = QVList<SCMD5102Node, ArenaPlayerItem>;

    explicit ArenaRankingView(std::string_view layout) : layout(layout) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

    virtual Ref<PlayerList> makeList() const = 0;
    virtual void showOwnFigure(const SCMD5100& mine) = 0;

private:
    void showStanding();
    void showPoints();
    void search(std::string text); // from the top
    void redrawPlayers();          // where the list stands

    std::string_view layout;
    Ref<PlayerList> players;
    Ref<HintedInput> searchBox;
    std::string searched;
    RewardClock rewardClock;
};

class ArenaSupportView : public ArenaRankingView {
public:
    ArenaSupportView() : ArenaRankingView("arena/arena_zan.ui") {}

private:
    Ref<PlayerList> makeList() const override;
    void showOwnFigure(const SCMD5100& mine) override;
};

class ArenaPersonRankView : public ArenaRankingView {
public:
    ArenaPersonRankView() : ArenaRankingView("arena/arena_selfrank.ui") {}

private:
    Ref<PlayerList> makeList() const override;
    void showOwnFigure(const SCMD5100& mine) override;
};
