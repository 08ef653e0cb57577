// A small board of buttons, one below the other. It sends `SELECTED` with the index of the one that is tapped.
#pragma once

#include "engine/display/Sprite.h"

class Canvas;
class Scale9Button;

class BtnListMenu : public Sprite {
public:
    static constexpr std::string_view SELECTED = "SELECTED";

    void setBtnLabels(const std::vector<std::string>& labels); // builds the buttons anew: "option0" and so on

    // They count from the next labels on.
    std::string btnStyle = "Button1";
    double h_margin = 20, v_margin = 10, v_grap = 5;
    double btnWidth = 110, btnHeight = 50, btnFontSize = 27;
    std::uint32_t btnFontColor = 0xFFFFFF;

protected:
    void init() override;

private:
    Ref<Canvas> background;
    std::vector<Ref<Scale9Button>> buttons;
};
