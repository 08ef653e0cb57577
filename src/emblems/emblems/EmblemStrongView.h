// The page on which gold raises an emblem's level. It also shows the team's set bonus. `EmblemCtrl` holds it.
#pragma once

#include "emblems/emblems/EmblemGrowthPage.h"
#include "emblems/setBonus/SetBonusPanel.h"

class EmblemStrongView : public EmblemGrowthPage {
public:
    EmblemStrongView();

private:
    void onInitView() override;
    void listen(Listening& on) override;
    void update() override;
    void showDetails(const ItemBase& emblem, const ItemCfg& row) override;
    int successText(const ItemBase& before, const ItemBase& after) const override;

    void showLimit(const ItemBase& emblem);
    void strengthen();

    std::optional<SetBonusPanel> setBonus;
};
