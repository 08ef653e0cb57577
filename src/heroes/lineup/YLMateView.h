// The player's own line-up. A tap on a hero opens its details; held, it can be dragged onto another to change places.
// `YLMateCtrl` holds it.
#pragma once

#include "heroes/lineup/LineUpView.h"
#include "ui/widgets/LongPress.h"

class YLMateView : public LineUpView {
public:
    void onDeactive() override;

private:
    void onInitView() override;
    void listen(Listening& on) override;

    const HeroSet& heroes() const override;
    void showFigures() override;
    void onCellTouch(YLMateItem& cell, const Touch& touch) override;

    void pickUp(const YLMateItem& cell, int finger);
    void follow(const Touch& touch);
    void letGo(const Touch& touch);
    void drop();
    void endPress();

    Ref<YLMateItem> dragCopy; // has the pressed hero, and shows once the press is a hold
    LongPress press;
    std::optional<int> pressingFinger;
};
