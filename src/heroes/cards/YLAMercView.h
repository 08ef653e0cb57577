// A hero's portrait on the advance screen, 168 x 188: its fight picture, name, level, class and advance badges.
#pragma once

#include "core/display/EffectSlot.h"
#include "heroes/roster/MercBaseInfo.h"
#include "ui/view/ModuleBaseView.h"

class YLAMercView : public ModuleBaseView {
public:
    int _exAdvance = 0; // added to the hero's advance level, for a preview

    void setInfo(const MercBaseInfo* hero); // copied; null empties the portrait
    void PlayEffect();

private:
    void init() override;
    void onInitView() override;
    void draw();
    void standPictureInCorner();

    std::optional<MercBaseInfo> shownHero;
    Point corner; // the picture's bottom right, whatever its size
    EffectSlot flash;
};
