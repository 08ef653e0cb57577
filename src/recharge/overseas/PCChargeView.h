// Tells how to top up on a computer, and under which account.
#pragma once

#include "pages/ContentView.h"

class PCChargeView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
};
