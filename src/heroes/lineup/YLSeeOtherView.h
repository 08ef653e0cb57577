// The line-up of the player in `YLSeeOtherMgr`, to look at only: any touch of a hero opens its details.
// `YLSeeOtherCtrl` holds it.
#pragma once

#include "heroes/lineup/LineUpView.h"

class YLSeeOtherView : public LineUpView {
private:
    void onInitView() override;

    const HeroSet& heroes() const override;
    void showFigures() override;
    void onCellTouch(YLMateItem& cell, const Touch& touch) override;
};
