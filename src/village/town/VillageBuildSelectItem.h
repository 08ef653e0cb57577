// One kind of building in the choice for an empty plot, with the button that builds it.
#pragma once

#include "ui/lists/ItemCell.h"
#include "village/town/StandingPicture.h"

class VillageBuildSelectItem : public ItemCell<const VillageBuildCfg*> {
public:
    static constexpr std::string_view LAYOUT = "village/village_lv0_list.ui";

    VillageBuildSelectItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const VillageBuildCfg* const& kind) override;

    StandingPicture picture;
};
