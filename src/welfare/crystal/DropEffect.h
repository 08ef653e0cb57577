// One diamond of the magic crystal's shower. After a delay of its own it falls through the page again and again,
// until it is told to stop and has reached the bottom once more. Its layer holds it.
#pragma once

#include "ui/widgets/Canvas.h"

class DropEffect : public Canvas {
public:
    void Drop(); // one frame
    void stop() { stopped = true; }
    bool isOver() const { return dropOver; }

protected:
    void init() override;

private:
    void takeAnyColumn();

    int speed = 0;
    double delay = 0; // in frames
    bool stopped = false, dropOver = false;
};
