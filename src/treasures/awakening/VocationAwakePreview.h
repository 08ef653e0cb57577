// The page that lists every level of the awakening skill that `VocationAwakeMgr` names. `VocationAwakeCtr` holds it.
#pragma once

#include "pages/ContentView.h"

class LevelPreviewList;

class VocationAwakePreview : public ContentView {
public:
    void onActive() override;
    void OnPutIntoPool() override;

protected:
    void init() override;
    void onInitView() override;

private:
    Ref<LevelPreviewList> list;
};
