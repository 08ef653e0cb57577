// The second page of the hero details: the combos that the hero belongs to. `YLZiliaoMain` holds it.
#pragma once

#include "heroes/detail/YLZiliaoComboItem.h"
#include "ui/lists/SimpleList.h"

using YLZiliaoComboList = SimpleList<MercComboVo, YLZiliaoComboItem>;

class YLZiliaoCombo : public Sprite {
public:
    void updateInfo(); // from `YLZiLiaoManager`

private:
    void init() override;

    Ref<YLZiliaoComboList> list;
    int mainId = 0; // of the hero whose combos these are
};
