// The open areas as pages side by side, the newest on the left. The one that a swipe comes to rest on is the stage
// model's selected area. `CopyContentCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "stages/map/CopyFlagView.h"
#include "ui/lists/SimpleList.h"

using CopyFlagList = SimpleList<AreaVo*, CopyFlagView>;

class CopyFlagListView : public ContentView {
public:
    void setAreaVo(AreaVo* area); // to open on, and to go back to when the pages are filled again
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void fill();
    void redrawPages();
    void scrollTo(AreaVo* area);
    void onAreaOpened();
    void visitNewAreaSoon();
    void onPageSettled();
    void announceNewCopies();

    Ref<CopyFlagList> list;
    AreaVo* areaVo = nullptr;
    Timer visit;
};
