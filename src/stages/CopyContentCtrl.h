// Shows the way into a stage and out of it: the areas, an area's copies, a copy's info, the hidden copies and the
// result. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

#include <set>

class CopyChapterView;
class CopyFlagListView;
class CopyInfoView;
class MinorHideView;
class MinorResult;
class YSCopyInfoView;

class CopyContentCtrl : public Controller<CopyContentCtrl> {
public:
    CopyContentCtrl();

    void openHiddenCopies() { hideView.open(); }
    bool takeNewsOf(int copyId) { return justOpened.erase(copyId) > 0; } // true once after the copy has opened

    void disposeViewResource() override;
    void disposeWhenLogout();

private:
    void showCopies();
    void showInfo();
    void onBossFound(Event& event);

    PageSlot<CopyChapterView> areas;
    PageSlot<CopyFlagListView> copies;
    PageSlot<CopyInfoView> info;
    PageSlot<YSCopyInfoView> keyMaze;
    WindowSlot<MinorHideView> hideView;
    WindowSlot<MinorResult> result;
    std::set<int> justOpened;
};
