// The level-up panel: who rose, from where to where, and what it brought.
// One for the run, inside `UpgradeView`.
#pragma once

#include "home/role/LevelRise.h"
#include "ui/view/ModuleBaseView.h"

class UpgradeTip : public ModuleBaseView {
public:
    static UpgradeTip& getInstance();

    void setData(const LevelRise& value); // it may come before the layout
    Signal<> confirmed;

protected:
    void init() override;
    void onInitView() override;

private:
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);
    UpgradeTip() = default;

    void showRise();
    void onOk(TouchEvent& event);

    std::optional<LevelRise> rise;
    Control<BitmapEx> head; // null until the layout is built
};
