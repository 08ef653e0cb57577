/*
 * Turns notifications into the pages and windows of the stages. For a copies or info page it takes
 * the view, hands it the area or copy from MSSceneManger and only then shows it; without that data
 * nothing opens. Copies that open collect in justOpened until takeNewsOf() asks for them or the
 * role logs out. The result window follows events too: one fills it, one adds the boss's attack
 * info and one closes it.
 */
#include "stages/CopyContentCtrl.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "login/session/whenLoggedOut.h"
#include "pages/ViewPool.h"
#include "stages/info/CopyInfoView.h"
#include "stages/info/MinorHideView.h"
#include "stages/info/YSCopyInfoView.h"
#include "stages/map/CopyChapterView.h"
#include "stages/map/CopyFlagListView.h"
#include "stages/result/MinorResult.h"
#include "tips/warn.h"

namespace {

constexpr int oldKeyMazeText = 778;

} // namespace

CopyContentCtrl::CopyContentCtrl()
    : areas(PopKey::COPY_CHAPTER), copies(PopKey::COPY_FLAG, {.answersTab = false}),
      info(PopKey::COPY_INFO, {.answersTab = false}),
      keyMaze(PopKey::COPY_YS_INFO, {.life = PageLife::kept, .answersTab = false}) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::COPY_FLAG), {this, &CopyContentCtrl::showCopies});
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::COPY_INFO), {this, &CopyContentCtrl::showInfo});
    GameDispatcher::addNotify(SceneEvent::BOSS_FOUND, {this, &CopyContentCtrl::onBossFound});
    GameDispatcher::addNotify(SceneEvent::COPY_RESULT,
                              {this, [this](Event& event) { result->showResult(event.data.get<SCMD2003>()); }});
    GameDispatcher::addNotify(SceneEvent::RESULT_COVERED, {&result, &WindowSlotBase::close});
    MinorDispatcher::getInstance().addEventListener(
        SceneEvent::COPY_OPEN,
        {this, [this](Event& event) { justOpened.insert(event.data.get<const CopyVo*>()->id); }});
    whenLoggedOut({this, &CopyContentCtrl::disposeWhenLogout});
}

// keyMaze is left out here, as it is made with PageLife::kept.
void CopyContentCtrl::disposeViewResource() {
    areas.dispose();
    copies.dispose();
    info.dispose();
}

// The copies page remembers areas, which the next role may not have.
void CopyContentCtrl::disposeWhenLogout() {
    // News of copies the last role opened must not reach the next one.
    justOpened.clear();
    copies.dispose();
    // The pool is asked as well, since it may hold a copies view under this key.
    if (const Ref<ContentView> pooled = ViewPool::getInstance().GetView(PopKey::COPY_FLAG))
        pooled->dispose();
}

void CopyContentCtrl::showCopies() {
    if (AreaVo* area = MSSceneManger::getInstance().areaVo()) {
        copies.take().setAreaVo(area);
        copies.show();
    }
}

void CopyContentCtrl::showInfo() {
    const CopyVo* copy = MSSceneManger::getInstance().copyVo;
    if (!copy)
        return;
    // Key copies have a page of their own, which opens only while the copy is a fresh one of its
    // area; otherwise the player gets a warning.
    if (copy->type != SceneType::YAOSHI) {
        info.take().setCopyVo(*copy);
        info.show();
    } else if (MSSceneManger::getInstance().isFreshAreaCopy(*copy)) {
        keyMaze.take().setCopyVo(*copy);
        keyMaze.show(PopKey::COPY_INFO); // under the key of its tab, by which the history finds back to it
    } else {
        warn(oldKeyMazeText);
    }
}

void CopyContentCtrl::onBossFound(Event& event) {
    // The news goes to a result window that already exists; without one it is dropped.
    if (MinorResult* window = result.get())
        window->setBossAttackInfo(event.data.get<SCMD2201>());
}
