// The treasures that the fragments in the bag make, or will make one day.
// `TreasureCtrl` keeps it.
#pragma once

#include "pages/ContentView.h"
#include "treasures/treasures/TComposeItem.h"
#include "ui/virtual/QVList.h"

using TComposeList = QVList<const TreasureCpCfg*, TComposeItem>;

class TComposeView : public ContentView {
private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onActive() override;

    void fill();

    Ref<TComposeList> list;
};
