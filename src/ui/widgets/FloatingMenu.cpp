/*
 * Shows a control and hides it at the second touch release on the stage after opening. The stage
 * listener is added in `open` and removed in `close`.
 */
#include "ui/widgets/FloatingMenu.h"

#include "core/stage/StageProxy.h"
#include "engine/display/Stage.h"
#include "ui/view/TouchEventCheck.h"

void FloatingMenu::attach(Ref<DisplayObject> control) {
    menu = std::move(control);
    close();
}

void FloatingMenu::open() {
    if (!menu)
        return;
    menu->setVisible(true);
    openingTouchSeen = false;
    StageProxy::GStage().addTouchListener({this, &FloatingMenu::onStageTouch});
}

void FloatingMenu::close() {
    if (menu)
        menu->setVisible(false);
    StageProxy::GStage().removeTouchListener({this, &FloatingMenu::onStageTouch});
}

void FloatingMenu::onStageTouch(TouchEvent& event) {
    // The first release counts as the end of the opening touch: `exchange` returns false and sets
    // the flag. The next gets true and closes.
    if (TouchEventCheck::isRelease(event) && std::exchange(openingTouchSeen, true))
        close();
}
