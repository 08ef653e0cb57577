// The page on which the player lends one hero to the mate whose call he answers. `GuildContentCtrl` holds it.
#pragma once

#include "guild/lending/lendingCells.h"
#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

class GuildPCYB : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using GuildPCYBList = QVList<HeroToLend, GuildPCYBItem>;

    void updateView();
    void showHeroes();
    void toggle(const HeroToLend& row);
    void lend();

    Ref<GuildPCYBList> list;
    int accountId = 0; // the caller's; 0 without one
    std::optional<int> selected;
};
