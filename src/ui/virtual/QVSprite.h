// The container of a virtual list's cells, which says when it is moved. The list holds it and the scroller moves it.
#pragma once

#include "engine/display/Sprite.h"

class QVSprite : public Sprite {
public:
    void setY(double value) override {
        Sprite::setY(value);
        yAssigned.send();
    }

    Signal<> yAssigned; // also when the value stays the same
};
