// The panel that offers an exploration at its price. `ExplorePanels` holds it.
#pragma once

#include "ui/view/ModuleBaseView.h"

class GemCopyAutoBegin : public ModuleBaseView {
protected:
    void init() override;
    void onInitView() override;
};
