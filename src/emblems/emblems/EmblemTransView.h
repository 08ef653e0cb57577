// The page for passing one emblem's growth on to another. The server has no command for that, so it shows two empty
// frames and no tab leads to it. `EmblemCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class EmblemTransView : public ContentView {
private:
    void init() override;
    void onInitView() override;
};
