// Starts the tutorial's steps at the events of the game, and those that follow them. It sleeps from a logout to the
// next completed login and while the account's tutorial is finished, but keeps its place among the listeners: it hears
// of a window before the steps on screen do.
#pragma once

#include "engine/loop/Timer.h"
#include "guide/tutorial/NewerGuideModel.h"
#include "ui/mvc/MGController.h"

class SingleGuide;

class NewerGuideController : public Controller<NewerGuideController> {
public:
    NewerGuideController();

    const std::vector<Ref<SingleGuide>>& steps() const { return running; } // oldest first

private:
    void whileAwake(EventDispatcher& sender, std::string_view name, const EventHandler& handler);
    void sleep();

    void onEnterCopy();
    void resumeRun();

    void launchIfDue(const GuideConfigVo* row, std::string_view otherwise);
    void launchFollower(const GuideConfigVo* row);
    void launch(const GuideConfigVo& row);
    void onStarted(const GuideConfigVo& row);
    void onEnded(const SingleGuide& step);
    void onStuck(SingleGuide& step);
    void release(const SingleGuide& step);

    NewerGuideModel model;
    std::vector<Ref<SingleGuide>> running;
    Timer resumeCheck;
    bool loggedIn = false;
    bool holdsRun = false;
};
