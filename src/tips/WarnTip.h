// One message in the middle of the stage, until the player taps: `TipsManager::show("WarnTip", text)`.
// The tips manager owns it. An owner may also make one, put it on the tips layer and take it off again.
#pragma once

#include "ui/view/ModuleBaseView.h"

class WarnTip : public ModuleBaseView {
public:
    // The text. It shows green when it tells of a success, red when it tells of a failure, else white.
    void setData(const Payload& text);

    void setColor(std::uint32_t value); // in place of the present text's own colour
    void setClick(bool hintShown);      // the hint that a tap closes the tip

protected:
    void init() override;
    void onInitView() override;

private:
    void showText();

    std::string message;
    std::optional<std::uint32_t> color_;
    bool click_ = true;
};
