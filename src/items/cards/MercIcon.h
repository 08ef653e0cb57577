// One hero template as a reward, as large as a `RewardCard`: its head in the frame of its grade, with its cost, class
// and elite rank. A tap opens its details. It may be given its hero before its layout is there.
#pragma once

#include "items/cards/IconEntry.h"
#include "ui/view/ModuleBaseView.h"

class MercIcon : public ModuleBaseView {
public:
    const IconEntry& merc() const { return entry; }
    void setMerc(const IconEntry& hero); // an unknown one leaves the frame empty

protected:
    void init() override;
    void onInitView() override;

private:
    void showHero();

    IconEntry entry;
};
