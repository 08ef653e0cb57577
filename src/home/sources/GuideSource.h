// What the main screen tells the tutorial. The tutorial derives from it and provides itself at start;
// until then no step of it is waiting for a tap.
#pragma once

class GuideSource {
public:
    static void setInteractiveEnable(bool enabled); // while false, the running step ignores taps
    static void provide(GuideSource* source);       // not owned; it withdraws itself when it ends

protected:
    virtual ~GuideSource();
    virtual void takeTaps(bool enabled) = 0;
};
