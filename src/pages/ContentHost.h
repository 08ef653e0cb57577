// Whoever has the content area on screen: the HUD derives from it and provides itself when it is made.
// Until then content notifications change nothing.
#pragma once

#include "core/Source.h"

class ContentHost : public Source<ContentHost> {
public:
    // Puts the content area on screen if it is not there yet, and calls its `setType`.
    virtual void setContentType(int type, int panelKey) = 0;
};
