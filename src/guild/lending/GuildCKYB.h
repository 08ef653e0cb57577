// The page of the heroes that mates have lent or offered to the player. `GuildContentCtrl` holds it.
#pragma once

#include "guild/lending/lendingCells.h"
#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

class GuildCKYB : public ContentView {
public:
    void onActive() override { updateView(); }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using GuildCKYBList = QVList<GuildMercVo, GuildCKYBItem>;

    void updateView();

    Ref<GuildCKYBList> list;
};
