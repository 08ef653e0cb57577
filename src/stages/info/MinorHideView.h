// The window of the hidden copies: those still to be searched, or all. `CopyContentCtrl` holds it.
#pragma once

#include "stages/info/MinorHideItem.h"
#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"

using MinorHideList = SimpleList<HideVo, MinorHideItem>;

class MinorHideView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;
    void askServer() override;

private:
    void onTab(Event& event);
    void askToEnter(const HideVo& hidden);

    Ref<MinorHideList> list;
    int shownState = HideVo::STATE_NOT_SEARCH;
};
