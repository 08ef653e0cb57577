// The four floors of a big floor of the gem tower, the present one lit. The entry page's carousel makes and holds it.
#pragma once

#include "ui/virtual/CyclePanelCell.h"

class GemCopyMainBeforeCell : public CyclePanelCell {
public:
    static constexpr int width = 475, height = 350;

protected:
    void init() override;
    void onInitView() override;

private:
    void draw();
};
