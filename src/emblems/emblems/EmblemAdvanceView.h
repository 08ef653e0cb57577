// The page on which stones raise an emblem's rank, if luck allows. `EmblemCtrl` holds it.
#pragma once

#include "emblems/emblems/EmblemGrowthPage.h"
#include "emblems/emblems/MaterialLine.h"

class EmblemAdvanceView : public EmblemGrowthPage {
public:
    EmblemAdvanceView();

private:
    void onInitView() override;
    void listen(Listening& on) override;
    void showDetails(const ItemBase& emblem, const ItemCfg& row) override;

    void advance();
    void showResult(Event& event);

    std::optional<MaterialLine> stones;
    TickOption protection;
};
