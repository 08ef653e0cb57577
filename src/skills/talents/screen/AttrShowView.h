// The talent screen's first page: a hero's six attributes, with a light on the one that trains next.
#pragma once

#include "skills/talents/screen/TalentPage.h"

class AttrShowView : public TalentPage {
public:
    AttrShowView();

    void clearAllEffect() { highlight.stop(); }

private:
    void showHero(const MercBaseInfo& hero, const Talents& talents) override;
    void onSlotTapped(int index) override;

    EffectSlot highlight;
};
