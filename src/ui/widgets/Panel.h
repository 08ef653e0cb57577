// A canvas with a close button at its top right corner, which it owns. It only says "close"; its owner closes it.
#pragma once

#include "ui/widgets/Canvas.h"

class ButtonEx;

class Panel : public Canvas {
public:
    static constexpr std::string_view CLOSE = "close";

    bool hasCloseBtn() const; // true at first
    void setHasCloseBtn(bool value);

    void dispose() override; // also takes the panel off its parent

protected:
    void init() override;
    Ref<const Style> defaultStyle() const override;
    void onBackgroundChanged() override;

private:
    void onCloseTouched(TouchEvent& event);

    Ref<ButtonEx> closeBtn;
};
