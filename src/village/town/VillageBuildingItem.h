// One plot of the town grid, or a building on its way between two: its picture, name, timer and marks.
// Its layout must have been loaded as a class.
#pragma once

#include "net/records/village.h"
#include "ui/view/ModuleBaseView.h"
#include "village/town/StandingPicture.h"

class VillageBuildingEffect;

class VillageBuildingItem : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "village/village_building.ui";
    static constexpr Point CENTRE{100, 76};

    void setInfo(const SCMD5020Info* building); // null: an empty plot
    void setHighlighted(bool wanted);

protected:
    void init() override;
    void onInitView() override;

private:
    void showBuilding();
    void showTimer(const SCMD5020Info* running);

    std::optional<SCMD5020Info> _vo;
    StandingPicture picture;
    Ref<VillageBuildingEffect> highlight;
};
