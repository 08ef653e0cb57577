// The two tiles of a page (the fragment "set-bonus-tile") with the team's set bonus and the next one.
// A tap opens the pop-up. A member of the page.
#pragma once

#include "emblems/setBonus/SetBonusKind.h"
#include "ui/view/BaseView.h"

class SetBonusPanel : public Owner {
public:
    SetBonusPanel(BaseView& page, const SetBonusKind& kind);

    void update();

private:
    void showTile(const std::string& tile, int activeLv); // hidden for 0
    void openPopup(int activeLv) const;
    int currentLevel() const;

    BaseView& page;
    const SetBonusKind& kind;
};
