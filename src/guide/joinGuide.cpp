/*
 * Creates the tutorial's controller at once, and gives the start-up slots functions that create
 * the other two.
 */
#include "guide/joinGuide.h"

#include "guide/handbook/RaidersCtrl.h"
#include "guide/story/StoryCtrl.h"
#include "guide/tutorial/NewerGuideController.h"
#include "pages/startup/startUpSlots.h"

void joinGuide() {
    NewerGuideController::getInstance();
    fillSlot(ControllerSlot::StoryCtrl, [] { StoryCtrl::getInstance(); });
    fillSlot(ControllerSlot::RaidersCtrl, [] { RaidersCtrl::getInstance(); });
}
