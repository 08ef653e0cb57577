// Shows a control from the tap that opens it until the next finger is lifted, anywhere; that touch still acts on what
// it hits. A member of the view that owns the control.
#pragma once

#include "engine/display/DisplayObject.h"

class FloatingMenu : public Owner {
public:
    void attach(Ref<DisplayObject> control); // hides it

    void open(); // from the handler of a lifted finger
    void close();

private:
    void onStageTouch(TouchEvent& event);

    Ref<DisplayObject> menu;
    bool openingTouchSeen = false;
};
