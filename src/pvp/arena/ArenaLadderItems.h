// The cells of the ladder's page.
#pragma once

#include "net/records/arena.h"
#include "ui/lists/ItemCell.h"

// A player to challenge, 144 x 330, named "rank8" and so on.
class ArenaHeadItem : public ItemCell<SCMD5101Node> {
public:
    ArenaHeadItem() : ItemCell("arena/arena_main_headitem.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD5101Node& player) override;
};

// One line about a challenge, green when I won it.
class ArenaRecordItem : public ItemCell<SCMD5104Node> {
public:
    static constexpr std::string_view WIN_PATH = "Assets/GoodsIcon/arena/win.png";
    static constexpr std::string_view LOSE_PATH = "Assets/GoodsIcon/arena/lose.png";

    ArenaRecordItem() : ItemCell("arena/arena_main_resultlist.ui") {}

private:
    void showItem(const SCMD5104Node& record) override;
};
