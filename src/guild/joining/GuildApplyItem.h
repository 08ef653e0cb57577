// One guild of the join screen, named "guild" and its id.
#pragma once

#include "net/records/guild.h"
#include "ui/lists/ItemCell.h"

struct GuildChoice {
    SCMD1120Info guild;
    bool selected = false;
};

class GuildApplyItem : public ItemCell<GuildChoice> {
public:
    GuildApplyItem() : ItemCell("guild/guild_searchitem.ui") {}

private:
    void showItem(const GuildChoice& choice) override;
};
