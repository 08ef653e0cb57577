// One of the two pages of a `CycleScrollPanel`, which makes and holds it. It chooses what it shows by its slot.
#pragma once

#include "ui/view/BaseView.h"

class CyclePanelCell : public BaseView {
public:
    int index() const { return index_; } // its slot, 0 or 1
    virtual void setIndex(int slot) { index_ = slot; }
    virtual void setData(const Payload&) {}

    virtual bool dataActive() const { return false; } // it shows what must be in view
    virtual void removeEvent() {}

private:
    int index_ = 0;
};
