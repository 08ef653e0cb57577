// The rows of the two lending pages. Each is named "hero" and the hero's id, and counts its loan down.
#pragma once

#include "guild/GuildMercVo.h"
#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVLayout.h"
#include "ui/widgets/Countdown.h"

inline constexpr QVLayout lendingRows{.ItemWidth = 595, .ItemHeight = 116, .PageSize = 3, .RowSpace = 5};

struct HeroToLend {
    GuildMercVo hero;
    bool selected = false;
};

class GuildPCYBItem : public ItemCell<HeroToLend> { // one of the player's own
public:
    GuildPCYBItem() : ItemCell("guild/guild_senditem.ui") {}

private:
    void onInitView() override;
    void showItem(const HeroToLend& row) override;

    Countdown loanTime;
};

class GuildCKYBItem : public ItemCell<GuildMercVo> { // one that is lent or offered to him
public:
    GuildCKYBItem() : ItemCell("guild/guild_yuanbingviewitem.ui") {}

private:
    void onInitView() override;
    void showItem(const GuildMercVo& hero) override;
    void answer(int acceptOrRefuse);

    Countdown loanTime;
};
