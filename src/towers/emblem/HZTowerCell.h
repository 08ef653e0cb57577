// One page of the emblem tower's strip: the lower or the upper five floors of the big level, the present one lit.
// The page's carousel makes and holds two.
#pragma once

#include "ui/virtual/CyclePanelCell.h"

class HZTowerCell : public CyclePanelCell {
public:
    static constexpr int width = 400, height = 345;

    void setIndex(int half) override;
    bool dataActive() const override;

protected:
    void init() override;
    void onInitView() override;

private:
    void draw();
};
