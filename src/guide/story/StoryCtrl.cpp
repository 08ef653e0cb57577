/*
 * Opens the story window on two kinds of request: the notification for STORY_ENTRY tells the
 * current story, while a run's STORY step first makes its own story the current one. Both pass
 * through tell, which has the three layouts loaded before the window opens.
 */
#include "guide/story/StoryCtrl.h"

#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepEventInfo.h"
#include "core/config/ConfigManager.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "guide/story/StoryMgr.h"
#include "guide/story/StoryView.h"
#include "login/session/whenLoggedOut.h"
#include "ui/view/ClassLayouts.h"

StoryCtrl::StoryCtrl() {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::STORY_ENTRY), {this, &StoryCtrl::tell});
    MinorDispatcher::getInstance().addEventListener(StepEvent::STORY, {this, &StoryCtrl::onStoryStep});
    whenLoggedOut({this, [this] { wanted = false; }});
}

void StoryCtrl::onStoryStep(Event& event) {
    StoryMgr::getInstance().StoryID = static_cast<int>(event.data.get<StepEventInfo>().eventKey);
    tell();
}

void StoryCtrl::tell() {
    wanted = true;
    const std::string folder(ConfigManager::UI_FILE_PATH);
    ClassLayouts::getInstance().load(
        {folder + StoryView::LAYOUT, folder + StoryItem::left.layout, folder + StoryItem::right.layout},
        {this, &StoryCtrl::onLoaded}, {this, &StoryCtrl::onLoadFailed});
}

void StoryCtrl::onLoaded() {
    // Reads and clears the flag in one step, so two requests in a row open the window once, and a
    // load that ends after a logout opens nothing.
    if (std::exchange(wanted, false))
        view.open();
}

// The run must not wait for a story that can't be shown.
void StoryCtrl::onLoadFailed() {
    if (std::exchange(wanted, false))
        MinorDispatcher::simpleDispatch(StepEvent::STEP_COMPLETE);
}
