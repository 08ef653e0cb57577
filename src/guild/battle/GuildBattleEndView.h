// The final rankings of the guild battle. Once it has been opened, the home page drops the battle's icon.
// `GuildBattleCtrl` holds it.
#pragma once

#include "guild/battle/GuildBattleList.h"
#include "ui/windows/PopWindow.h"

class GuildBattleEndView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void onOpen() override;
    void fill() override;

private:
    Ref<GuildBattleList> guilds, players;
};
