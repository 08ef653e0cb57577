// The notice box of the login screens: two lines and one button over a dimmed stage, on the top layer.
// It lives for the whole run.
#pragma once

#include "ui/view/ModuleBaseView.h"

class SysNotic1 : public ModuleBaseView {
public:
    static SysNotic1& getInstance();

    // A box that is open only changes its lines.
    void showNotic(std::string_view first, std::string_view second);

protected:
    void init() override;
    void onInitView() override;

private:
    void appear();
    void onButtonTouch(TouchEvent& event);

    std::string firstLine, secondLine;
};
