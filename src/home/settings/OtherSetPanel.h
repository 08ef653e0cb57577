// The settings page's first panel: the five switches, the channel's user centre, the bug report and the log-out.
// The page holds it; the switches' values are SettingManager's.
#pragma once

#include "ui/view/ModuleBaseView.h"

class OtherSetPanel : public ModuleBaseView {
protected:
    void init() override;
    void onInitView() override;

private:
    void bindSwitch(std::string_view key, std::string_view tick, std::string_view box);
};
