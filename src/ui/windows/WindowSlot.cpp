/*
 * Only `take` makes the window; `close`, `refresh` and `dispose` pass over an empty slot.
 */
#include "ui/windows/WindowSlot.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

WindowSlotBase::WindowSlotBase(int key, Make makeWindow) : makeWindow(makeWindow) {
    if (key != 0)
        GameDispatcher::addNotify(MGUIEvent::getUIEvent(key), {this, &WindowSlotBase::open});
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, &WindowSlotBase::dispose});
}

PopWindow& WindowSlotBase::take() {
    if (!window)
        window = makeWindow();
    return *window;
}

void WindowSlotBase::close() {
    if (window)
        window->close();
}

void WindowSlotBase::refresh() {
    if (window)
        window->refresh();
}

void WindowSlotBase::dispose() {
    // The slot is emptied before the window is disposed of, so code that uses the slot meanwhile
    // does not get the window that is going.
    if (const Ref<PopWindow> held = std::exchange(window, nullptr))
        held->dispose();
}
