// The rows of the arena's rankings, 597 x 118, named "rank1" and so on. Each shows the daily reward of its rank.
#pragma once

#include "net/records/arena.h"
#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVLayout.h"

inline constexpr QVLayout arenaRankRows{.ItemWidth = 597, .ItemHeight = 118, .PageSize = 4, .RowSpace = 2};

// What the two rows of a player share.
class ArenaPlayerItem : public ItemCell<SCMD5102Node> {
protected:
    using ItemCell::ItemCell;

    void onInitView() override;
    void showItem(const SCMD5102Node& player) override;
    virtual void onButton(const SCMD5102Node& player) = 0;
};

class ArenaSupportItem : public ArenaPlayerItem {
public:
    ArenaSupportItem() : ArenaPlayerItem("arena/arena_zan_item.ui") {}

private:
    void onButton(const SCMD5102Node& player) override;
};

class ArenaPersonRankItem : public ArenaPlayerItem {
public:
    ArenaPersonRankItem() : ArenaPlayerItem("arena/arena_selfrank_item.ui") {}

private:
    void showItem(const SCMD5102Node& player) override;
    void onButton(const SCMD5102Node& player) override;
};

class ArenaServerRankItem : public ItemCell<SCMD5103Node> {
public:
    ArenaServerRankItem() : ItemCell("arena/arena_serverrank_item.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD5103Node& group) override;
};
