// Tells the story that a run's step names, or the current one again for the task line.
#pragma once

#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class StoryView;

class StoryCtrl : public Controller<StoryCtrl> {
public:
    StoryCtrl();

private:
    void onStoryStep(Event& event);
    void tell();
    void onLoaded();
    void onLoadFailed();

    WindowSlot<StoryView> view;
    bool wanted = false; // from the request until the layouts have come or failed
};
