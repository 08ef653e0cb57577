// The levels of the guild boss, each with its monster and its three rewards.
#pragma once

#include "raids/guild/GuildBossConfigVo.h"
#include "raids/timed/RaidListWindow.h"
#include "ui/lists/ItemCell.h"

// Into the controls of those names, each followed by its number. The frames count from `firstFrame`.
void showLevelRewards(BaseView& view, const GuildBossConfigVo& level, const std::string& frames, int firstFrame);

class GuildBossConfigCell : public ItemCell<GuildBossConfigVo> {
public:
    GuildBossConfigCell() : ItemCell("guildBoss/guildbossitem3.ui") {}

private:
    void showItem(const GuildBossConfigVo& level) override;
};

class GuildBossConfigView : public RaidListWindow<GuildBossConfigVo, GuildBossConfigCell> {
public:
    GuildBossConfigView();

protected:
    std::vector<GuildBossConfigVo> rows() const override;
};
