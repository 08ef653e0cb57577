// The row of heroes of the growth screens: an `EquipMerList` of `EmblemMer` cells, 520 x 110.
//
//     row = make<EmblemMerList>(q("_N_listhead"), MERC_SELECT_YL_ADVANCE);
//     row->onChoice({this, &AdvancePage::showAll});
//     row->showCandidates(); // again after each choice, for the tick
#pragma once

#include "heroes/cards/EmblemMer.h"
#include "heroes/cards/EquipMerList.h"

class EmblemMerList : public EquipMerList {
public:
    static constexpr GridArgs fiveInView{.row = 1, .col = 5, .rowSide = 110, .colSide = 104};

    explicit EmblemMerList(Ref<DisplayObject> placeholder = nullptr, int mode = 0, const GridArgs& grid = fiveInView)
        : EquipMerList(std::move(placeholder), mode, grid) {}

private:
    Ref<EquipMer> fillCell(const MercBaseInfo& hero) override { return make<EmblemMer>(hero, selection); }
};
