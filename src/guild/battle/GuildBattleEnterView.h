// The rules of the guild battle, and the way on into its hall. `GuildBattleCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class GuildBattleEnterView : public ContentView {
protected:
    void init() override;
    void onInitView() override;
};
