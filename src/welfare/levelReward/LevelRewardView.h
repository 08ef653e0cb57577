// The diamonds for the level just reached, on the tips layer. With a full luck bar its button summons.
// `LevelRewardController` keeps it from its first use on.
#pragma once

#include "ui/windows/PopWindow.h"

class LevelRewardView : public PopWindow {
private:
    void init() override;
    void onInitView() override;
    void fill() override;
    void onButton();
};
