// The base of the two item pop-ups: a window on a dark veil over the main screen, which fills itself whenever it comes
// into view. The window stack holds it for the whole run.
#pragma once

#include "core/display/PopKey.h"
#include "ui/windows/PopContainer.h"

class ItemWindow : public PopContainer {
public:
    void setIsPop(bool open) override;
    void popUp(Sprite& layer) override;

protected:
    void setUp(int popKey, std::string_view layoutFile); // at the end of `init`
    void initView() override;
    void bindButton(std::string_view buttonName, int faceText, const TouchHandler& onTap);
    void close() { setIsPop(false); }

    virtual void fill() = 0; // the layout is there

private:
    void fillIfOpen();
};
