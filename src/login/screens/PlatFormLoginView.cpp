/*
 * Leads the player through the login's screens, from the intro over the start panel and server
 * choice to the movie and the hero pick. Each showing tears down the old set and builds a new one.
 * A set `intro` means that the set is built, and the calls and message handlers check it before
 * they touch a panel. The movie stops the engine, so whoever takes it off here also starts the
 * engine again.
 */
#include "login/screens/PlatFormLoginView.h"

#include "core/notify/GameDispatcher.h"
#include "core/sound/SoundMgr.h"
#include "core/stage/StageProxy.h"
#include "core/tables/EntryMgr.h"
#include "engine/app/Engine.h"
#include "engine/base/singleton.h"
#include "login/LoginMessage.h"
#include "login/screens/host/LoginIntro.h"
#include "login/screens/host/LoginPanel.h"
#include "login/screens/movie/StartMovieView.h"
#include "login/screens/role/SelectRole.h"
#include "login/screens/role/SelectRole5.h"
#include "login/screens/servers/SelectServerPanel.h"

namespace {

constexpr int loginMusic = 1;
constexpr int playsMovieValue = 126, startingHeroesValue = 127;

} // namespace

PlatFormLoginView& PlatFormLoginView::getInstance() {
    static auto& instance = forever(new Ref<PlatFormLoginView>(make<PlatFormLoginView>()));
    return *instance;
}

void PlatFormLoginView::setIsPop(bool shown) {
    PopContainer::setIsPop(shown);
    // Runs for showing as well as hiding, so a second showing in a row replaces the set instead of
    // adding another. With nothing built it returns at once.
    tearDown();
    if (!shown)
        return;
    build();
    SoundMgr::getInstance().playBgMusic(loginMusic);
}

// Just the intro goes on the stage here; the two panels wait for `openLogin` and
// `showServerChoice`.
void PlatFormLoginView::build() {
    startPanel = make<LoginPanel>();
    serverPanel = make<SelectServerPanel>();
    intro = add<LoginIntro>();
    GameDispatcher::addNotify(LoginMessage::selectServer, {this, &PlatFormLoginView::showServerChoice});
    GameDispatcher::addNotify(LoginMessage::START_MOVIE_END, {this, &PlatFormLoginView::showHeroPick});
}

void PlatFormLoginView::tearDown() {
    if (!intro)
        return;
    // This window outlives the set, so the handlers must come off with the same pairs that `build`
    // gave.
    GameDispatcher::removeNotify(LoginMessage::selectServer, {this, &PlatFormLoginView::showServerChoice});
    GameDispatcher::removeNotify(LoginMessage::START_MOVIE_END, {this, &PlatFormLoginView::showHeroPick});
    // Needs `movie` still set, or the engine would stay stopped after the window closes in
    // mid-movie.
    takeMovieOff();
    movie = nullptr;
    if (heroPick)
        std::exchange(heroPick, nullptr)->removeFromStage();
    std::exchange(startPanel, nullptr)->removeFromStage();
    // `removeFromStage` leaves this panel fit to be added again, as `hideLoginPanel` relies on, so
    // the end of a showing disposes it.
    std::exchange(serverPanel, nullptr)->dispose();
    std::exchange(intro, nullptr)->removeFromParent(true);
}

void PlatFormLoginView::showLoginPanel() {
    if (!intro)
        return;
    // Must come before `refresh`, which does nothing on a hidden panel.
    startPanel->show();
    startPanel->refresh();
    intro->hidePrompt();
}

void PlatFormLoginView::hideLoginPanel() {
    if (!intro)
        return;
    startPanel->hide();
    serverPanel->removeFromStage();
}

void PlatFormLoginView::openLogin() {
    if (!intro)
        return;
    // Comes first so that neither a tap nor the end of the fade calls the channel's login again.
    intro->stopWaiting();
    startPanel->addToStage(*this);
}

void PlatFormLoginView::showServerChoice() {
    if (intro)
        serverPanel->addToStage(*this);
}

void PlatFormLoginView::onCreateRole() {
    if (!intro)
        return;
    serverPanel->removeFromStage();
    intro->hideLogo();
    // A value other than 1 skips the movie. Once `movie` is set, another call in the same showing
    // starts neither a second movie nor the pick; that waits for the movie's end message.
    if (EntryMgr::getInstance().getSysInt(playsMovieValue) != 1)
        showHeroPick();
    else if (!movie)
        movie = StageProxy::NativeStage().add<StartMovieView>();
}

void PlatFormLoginView::showHeroPick() {
    // The end message and a repeated `onCreateRole` can both lead here; the first to arrive makes
    // the pick.
    if (!intro || heroPick)
        return;
    takeMovieOff();
    if (EntryMgr::getInstance().getSysInt(startingHeroesValue) == SelectRole5::slotCount)
        heroPick = make<SelectRole5>();
    else
        heroPick = make<SelectRole>();
    heroPick->addToStage(*this);
}

// Without a movie on the screen, an engine that stands still was stopped by someone else.
void PlatFormLoginView::takeMovieOff() {
    if (!movie || !movie->parent())
        return;
    movie->removeFromParent(true);
    StageProxy::engine().start();
}
