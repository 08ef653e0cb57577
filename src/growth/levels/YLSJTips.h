// What the last level-up has brought: levels, attributes and skills. `YLShengJiCtrl` holds it.
#pragma once

#include "ui/windows/PopWindow.h"

class YLMercView;
struct SCMD1519;

class YLSJTips : public PopWindow {
private:
    void init() override;
    void onInitView() override;
    void fill() override;

    void showHero(const SCMD1519& outcome);
    void showSkills(const SCMD1519& outcome);
    Control<DisplayObject> skillSlot(int index) const;

    Ref<YLMercView> card;
};
