// The notice box of the login screens: two lines and one button over a dimmed stage, on the top layer.
// It lives for the whole run.
#pragma once

#include "ui/windows/PopWindow.h"

class SysNotic1 : public PopWindow {
public:
    static SysNotic1& getInstance();

    // A box that is open only changes its lines.
    void showNotic(std::string_view first, std::string_view second);

protected:
    void init() override;
    void fill() override;

private:
    std::string firstLine, secondLine;
};
