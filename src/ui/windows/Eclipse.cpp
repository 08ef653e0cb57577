/*
 * Hides the visible windows beneath its own when that one lands on the window layer, and shows the
 * same ones again when it is removed.
 */
#include "ui/windows/Eclipse.h"

#include "engine/display/Sprite.h"
#include "ui/windows/PopManager.h"

Eclipse::Eclipse(DisplayObject& window) : window(window) {
    window.addEventListener(DisplayEvent::added, {this, &Eclipse::onAdded});
    window.addEventListener(DisplayEvent::removed, {this, &Eclipse::onRemoved});
}

void Eclipse::onAdded(Event& event) {
    if (event.target != &window || window.parent() != &PopManager::getInstance().layer)
        return;
    for (const Ref<DisplayObject>& other : window.parent()->children()) {
        // Later children lie on top, so the walk ends at the window itself.
        if (other.get() == &window)
            break;
        if (other->visible()) {
            other->setVisible(false);
            // Only what was hidden here is noted, so windows already invisible stay so.
            hidden.push_back(other);
        }
    }
}

void Eclipse::onRemoved(Event& event) {
    if (event.target == &window)
        for (const Ref<DisplayObject>& other : std::exchange(hidden, {}))
            other->setVisible(true);
}
