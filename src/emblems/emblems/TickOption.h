// A choice that the player ticks on and off by a touch on its row (the fragment "emblem-option"). A member of the page.
#pragma once

#include "ui/view/BaseView.h"
#include "ui/view/TouchEventCheck.h"

class TickOption : public Owner {
public:
    void attach(Ref<DisplayObject> tick, DisplayObject& row) {
        mark = std::move(tick);
        mark->setVisible(false);
        row.touchable = true;
        row.addTouchListener({this, [this](TouchEvent& event) {
                                  if (TouchEventCheck::isRelease(event))
                                      mark->setVisible(!isOn());
                              }});
    }

    bool isOn() const { return mark->visible(); }

private:
    Ref<DisplayObject> mark;
};
