// Greys out what cannot be used or is not owned yet, with everything inside it. Null is ignored.
#pragma once

#include "ui/view/Control.h"

namespace FilterUtils {

inline void setGray(AnyControl display, bool gray = true) {
    if (display.object)
        display.object->setGrey(gray);
}

inline void clearFilter(AnyControl display) {
    setGray(display, false);
}

} // namespace FilterUtils
