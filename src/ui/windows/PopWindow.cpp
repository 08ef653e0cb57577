/*
 * Brings together two things that come in either order: the request to open and the finished
 * layout. `initView` sets `built` when the content is there, and both it and the opening paths
 * call `comeIntoView`, which acts only when the window is built and open. `begun` then marks the
 * time from `onOpen` on, so `end` and `takeOff` finish an opening no more than once. On the window
 * layer the stack places the window; on the others `showOverWindows` does.
 */
#include "ui/windows/PopWindow.h"

#include "core/display/LayerMgr.h"
#include "core/display/PopKey.h"
#include "core/display/overlays.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Engine.h"
#include "engine/display/Image.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/view/centring.h"

const int PopSetup::mainView = PopKey::MAINVIEW;

void PopWindow::setUp(PopSetup wanted) {
    setup = std::move(wanted);
    parentKeys = setup.parents;
    setStyle(setup.style);
    // Key 0 leaves the window unregistered, so it cannot be found by key.
    if (setup.key != 0)
        setKey(setup.key);
    // `popBackAll` works on the window stack, which does not have these pop-ups, so they are taken
    // off by this event instead.
    if (setup.layer != PopLayer::windows)
        addEventListener(overlays::DISMISSED, {this, &PopWindow::takeOff});

    const Handler<> loadLayout{this, [this] { setup.layout.empty() ? initView() : setUiRPath(setup.layout); }};
    if (setup.classes.empty())
        loadLayout();
    else
        loadClass(setup.classes, loadLayout);
}

void PopWindow::initView() {
    if (skinBg())
        addChild(skinBg()); // with its return button, in front of the layout
    if (setup.centred)
        centreOnStage(*skin());
    layVeil();
    if (setup.closeText != 0)
        setText(setup.closeButton, LanguageConfig::Get(setup.closeText));
    if (!setup.closeButton.empty())
        bindTouchEvent(setup.closeButton, {this, &PopWindow::close});
    PopContainer::initView();
    // Set only once the content is complete. The call after it catches up on an `open` that came
    // while the layout was loading.
    built = true;
    comeIntoView();
}

// Only with the layout: a veil without a way to close it would lock the player out.
void PopWindow::layVeil() {
    if (setup.veil == Veil::none)
        return;
    const Ref<Image> veil = makeVeil(setup.veil);
    addChildAt(veil, 0);
    if (setup.closesOnVeil)
        veil->addTouchListener({this, [this](TouchEvent& event) {
                                    if (TouchEventCheck::isRelease(event))
                                        close();
                                }});
}

void PopWindow::bindButton(std::string_view buttonName, int faceText, const TouchHandler& onTap) {
    setText(buttonName, LanguageConfig::Get(faceText));
    bindTouchEvent(buttonName, onTap);
}

void PopWindow::setIsPop(bool wanted) {
    // Callbacks on the way may drop the last other reference to the window.
    const Ref<PopWindow> held = share(this);
    if (setup.layer == PopLayer::windows)
        PopContainer::setIsPop(wanted);
    else
        showOverWindows(wanted);

    if (wanted)
        comeIntoView();
    else if (!isPop())
        end();
}

void PopWindow::showOverWindows(bool wanted) {
    LayerMgr::getInstance();
    Sprite& layer = *(setup.layer == PopLayer::tips ? LayerMgr::TipsLayer : LayerMgr::TopLayer);
    // Opening an open pop-up places it again but dispatches no event; closing a closed one does
    // neither.
    const bool changes = wanted != isPop();
    if (wanted)
        PopContainer::popUp(layer);
    else if (changes)
        PopContainer::popBack(layer);
    if (changes)
        dispatchEventWith(wanted ? OPEN_CONTAINER : CLOSE_CONTAINER);
}

// The window stack also places and removes windows of which `setIsPop` hears nothing.
void PopWindow::popUp(Sprite& layer) {
    // After a fade-in the window already counts as open and has been filled, so only one that the
    // stack shows by itself is filled here.
    const bool wasHidden = !isPop();
    PopContainer::popUp(layer);
    if (wasHidden)
        comeIntoView();
}

void PopWindow::popBack(Sprite& layer) {
    PopContainer::popBack(layer);
    if (!PopManager::getInstance().isStacked(*this))
        end();
}

void PopWindow::takeOff() {
    // With this cleared first, the `popBack` that follows finds nothing to end, and `onClose` does
    // not run.
    begun = false;
    listeners.clear();
    if (setup.layer != PopLayer::windows)
        showOverWindows(false);
    PopContainer::takeOff();
}

void PopWindow::dispose() {
    close();
    PopManager::getInstance().forget(*this);
    PopContainer::dispose();
}

void PopWindow::refresh() {
    if (begun && isPop())
        fill();
}

void PopWindow::comeIntoView() {
    if (!built || !isPop())
        return;
    // The flag is set before the callbacks, so an `open` from inside `onOpen` does not begin
    // again. A window that is uncovered has it set already and skips this block.
    if (!std::exchange(begun, true)) {
        listen(listeners);
        listeners.resumption({this, &PopWindow::askServer});
        onOpen();
    }
    refresh();
    Engine::getInstance().runUntapped({this, &PopWindow::askServer});
}

void PopWindow::end() {
    if (!std::exchange(begun, false))
        return;
    // Cleared first, so the window does not hear what `onClose` sends.
    listeners.clear();
    onClose();
}
