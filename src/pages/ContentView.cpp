/*
 * Takes a page from the request to the screen and off it again. `popView` marks the request, and
 * the arrival of the data or the layout leads to the same test in `prepareWhenComplete`; whichever
 * comes last lets the page go on to its textures and then to `MainContent::changePanel`. The
 * content area in turn calls `popUp` and `popBack`.
 */
#include "pages/ContentView.h"

#include "engine/app/Engine.h"
#include "engine/loop/EventLoop.h"
#include "pages/MainContent.h"

namespace {

// A count, because one page's `announce` runs inside another's when pages replace each other.
int pagesInTransition = 0;

// A step of a switch runs code of features. One that fails is logged, and the switch still comes to its end.
void runStep(const Handler<>& step) {
    EventLoop::getInstance().runEvent(step);
}

} // namespace

bool ContentView::contentLock() {
    return pagesInTransition > 0;
}

void ContentView::init() {
    ModuleBaseView::init();
    addEventListener(COMPLETE, {this, [this] {
                                    layoutCompleted = true;
                                    prepareWhenComplete();
                                }});
}

void ContentView::setBtnStyle(int style) {
    btnStyle_ = style;
    hasReturnBtn = ContentBtnType::skinOf(style).has_value();
    dispatchEventWith(DYNAMIC_VIEW_CHANGE);
}

void ContentView::setBackgroundKey(int value) {
    if (std::exchange(backgroundKey, value) != value)
        dispatchEventWith(DYNAMIC_VIEW_CHANGE);
}

std::optional<std::string> ContentView::backgroundPath() const {
    if (backgroundKey == noBackground)
        return std::nullopt;
    return std::string(BG_DIR) + std::to_string(backgroundKey) + ".png";
}

void ContentView::popView() {
    if (contentLock())
        return;
    MainContent::getInstance().expect(share(this));
    // The request stays marked while the page is on show. Asking again therefore does not prepare
    // it a second time, which would also add another wait for textures.
    const bool askedBefore = std::exchange(requested, true);
    if (waitsForData())
        dataRequester();
    else if (!askedBefore)
        prepareWhenComplete();
}

void ContentView::onDataCompleted() {
    if (!waitsForData())
        return;
    dataCompleted = true;
    prepareWhenComplete();
}

// A page without a requester does not wait.
bool ContentView::waitsForData() const {
    return requested && dataRequester && !dataCompleted;
}

void ContentView::prepareWhenComplete() {
    if (!requested || waitsForData() || !layoutCompleted)
        return;
    if (reloadTextures())
        addEventListener(ALL_TEXTUREALTAS_RELOADED, {this, &ContentView::onTexturesReady});
    else
        onTexturesReady();
}

void ContentView::onTexturesReady() {
    removeEventListener(ALL_TEXTUREALTAS_RELOADED, {this, &ContentView::onTexturesReady});
    // The request may have been withdrawn while the textures were loading.
    if (requested)
        MainContent::getInstance().changePanel(share(this));
}

// When this page replaces another, all of this runs inside the leaving page's `announce`, so
// `onActive` still finds the lock set. For a first page the lock is already lifted by then.
void ContentView::popUp(const Handler<>& meanwhile) {
    announce(&ContentView::splitBorn, meanwhile);
    active = true;
    runStep({this, [this] { listen(listeners); }});
    listeners.resumption({this, &ContentView::askServer});
    comeIntoView();
}

void ContentView::comeIntoView() {
    runStep({this, &ContentView::onActive});
    askForContent();
}

void ContentView::askForContent() {
    runStep({this, [this] { Engine::getInstance().runUntapped({this, &ContentView::askServer}); }});
}

void ContentView::popBack(const Handler<>& meanwhile) {
    // First of all, so that the page's listeners hear nothing of its own leaving or of the page
    // that enters during `announce`.
    stopListening();
    announce(&ContentView::splitBack, meanwhile);
    removeFromParent();
    forgetRequest();
    runStep({this, &ContentView::onDeactive});
}

void ContentView::announce(void (SplitBaseView::*split)(), const Handler<>& meanwhile) {
    ++pagesInTransition;
    runStep({this, split});
    runStep(meanwhile);
    --pagesInTransition;
}

void ContentView::forgetRequest() {
    requested = dataCompleted = false;
}

void ContentView::stopListening() {
    active = false;
    listeners.clear();
}

void ContentView::onDeactive() {
    forgetRequest();
    releaseTextures();
}

void ContentView::dispose() {
    stopListening();
    forgetRequest();
    ModuleBaseView::dispose();
    dropHandlers();
}
