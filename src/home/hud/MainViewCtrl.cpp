/*
 * The login content is reached in two ways: a first opening makes the view and waits for its
 * COMPLETE, while a later login request shows the content at once if the layout is there. Either
 * way showDefaultContent() asks for the data, sends for the home page and lets the event center
 * fill in the figures, which reads the HUD back through view().
 */
#include "home/hud/MainViewCtrl.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "home/hud/MainView.h"
#include "pages/ContentType.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "pages/startup/MainEssentialProxy.h"
#include "pages/startup/StartUp.h"
#include "ui/modules/ModuleFactory.h"

namespace {

constexpr int bulletinLevel = 7;

} // namespace

// The HUD's listeners come before the features'.
MainViewCtrl::MainViewCtrl() {
    eventCenter.startListeners();
    runSteps(startUp().controllers);
}

Ref<MainView> MainViewCtrl::view() {
    return existing() ? existing()->mainView : nullptr;
}

void MainViewCtrl::openView(const Event* request) {
    if (!mainView)
        return createView();
    // A layout that is still on its way will show the login's content when it comes.
    if (request && request->data.toText() == "onLogin" && mainView->skin())
        showDefaultContent();
    mainView->setIsPop(true);
}

void MainViewCtrl::createView() {
    mainView = make<MainView>();
    mainView->addEventListener(MainView::COMPLETE, {this, &MainViewCtrl::showDefaultContent});
    mainView->setIsPop(true);
    mainView->load();
}

void MainViewCtrl::showDefaultContent() {
    MainEssentialProxy::getInstance().requestEssentialData();
    ShowContentEvent::send(ContentType::TYPE_1, PopKey::UI_MAIN_PAGE);
    // The level is read at this moment: at 6 no notice is sent, at 7 it is.
    if (AccountInfo::level >= bulletinLevel)
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::ENTER_GAME_NOTICE));
    eventCenter.showDefaultMainInfo();
}

void MainViewCtrl::disposeViewResource() {
    // The member is emptied before the HUD is disposed, so view() already gives null to whatever
    // runs during dispose().
    if (const Ref<MainView> hud = std::exchange(mainView, nullptr))
        hud->dispose();
}

void MainViewCtrl::dispose() {
    MainContent::disposeStatic();
    disposeViewResource();
    ModuleFactory::getInstance().SetModuleController(PopKey::MAINVIEW, nullptr);
}
