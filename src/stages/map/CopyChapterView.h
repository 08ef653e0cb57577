// The adventure's first page: the open areas, the newest on top. `CopyContentCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "stages/map/CopyChapterItem.h"
#include "ui/virtual/QVList.h"

using CopyChapterList = QVList<AreaVo*, CopyChapterItem>;

class CopyChapterView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void updateAreaList();
    void showLevelHint();

    Ref<CopyChapterList> list;
    std::string hintTemplate;
};
