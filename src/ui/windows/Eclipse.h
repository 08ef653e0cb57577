// A member of a window that fills the stage and lets nothing through. While that window lies on the window layer, those
// beneath it are not drawn; during its fades, when it lies elsewhere, they are.
#pragma once

#include "engine/display/DisplayObject.h"

#include <vector>

class Eclipse : public Owner {
public:
    explicit Eclipse(DisplayObject& window);

private:
    void onAdded(Event& event);
    void onRemoved(Event& event);

    DisplayObject& window;
    std::vector<Ref<DisplayObject>> hidden;
};
