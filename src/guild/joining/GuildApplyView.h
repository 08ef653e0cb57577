// The join screen: the guilds to search and to apply to, and the way to found one. `GuildContentCtrl` holds it.
#pragma once

#include "guild/joining/GuildApplyItem.h"
#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

class HintedInput;

class GuildApplyView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using GuildApplyList = QVList<GuildChoice, GuildApplyItem>;

    void select(std::optional<int> guildId);
    void search();
    void apply();

    Ref<HintedInput> searchInput;
    Ref<GuildApplyList> list;
    std::optional<int> selected;
    std::string searched; // the list is of these names; he may be typing another
};
