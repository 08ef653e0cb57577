// The page on which an emblem becomes the next of its chain, keeping level and rank. `EmblemCtrl` holds it.
#pragma once

#include "emblems/emblems/EmblemGrowthPage.h"
#include "emblems/emblems/MaterialLine.h"

class EmblemUpstarView : public EmblemGrowthPage {
public:
    EmblemUpstarView();

private:
    void onInitView() override;
    void showDetails(const ItemBase& emblem, const ItemCfg& row) override;
    int successText(const ItemBase& before, const ItemBase& after) const override;

    void starUp();

    std::optional<MaterialLine> material;
};
