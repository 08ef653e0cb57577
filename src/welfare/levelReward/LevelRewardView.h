// The diamonds for a level that was reached, on the tips layer. With a full luck bar its button summons.
// `LevelRewardController` keeps it from its first use on.
#pragma once

#include "ui/windows/PopWindow.h"
#include "welfare/levelReward/LevelRewardManager.h"

class LevelRewardView : public PopWindow {
public:
    void showReward(const LevelRewardVo& told);

private:
    void init() override;
    void onInitView() override;
    void fill() override;
    void onButton();

    LevelRewardVo reward;
};
