// The page that lists every level of the fairy that `FairyMgr` names. `FairyCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class FairyItem;
class LevelPreviewList;

class FairyPreviewView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    Ref<FairyItem> card;
    Ref<LevelPreviewList> list;
};
